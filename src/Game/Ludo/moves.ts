import { PlayType } from '../client/global/enum/game/Game';

// The rules of Ludo, over plain data. A token's index counts the cells of its owner's way.

export const YARD = 0;
export const START = 1;
/** The last cell that other colours also pass. */
const LAST_SHARED = 51;
export const GOAL = 57;

/** The cells round the board; each colour starts a quarter further on. */
const RING = 52;
const QUARTER = RING / 4;
/** In each quarter of the board, the first cell and the one with the star are safe. */
const SAFE = [0, 8];

const SIX = 6;

export const pieces = ['A', 'B', 'C', 'D'] as const;
export type Piece = (typeof pieces)[number];
export const isPiece = (value: unknown): value is Piece => pieces.some((piece) => piece === value);
export type Tokens = Readonly<Record<Piece, number>>;
const inYard: Tokens = { A: YARD, B: YARD, C: YARD, D: YARD };
/** The tokens by colour, in the order in which the players joined; undefined for a free place. */
export type Board = readonly (Tokens | undefined)[];

/** What sets the two games apart. */
export interface Course {
  readonly start: Tokens;
  /** How many tokens a player has to bring home to win. */
  readonly home: number;
}
export const classic: Course = { start: inYard, home: pieces.length };
export const fast: Course = { start: { ...inYard, A: START, B: START }, home: 1 };
export const courseOf = (cls: unknown): Course => (cls === PlayType.LUDO_GAME_FAST ? fast : classic);

export const hasWon = (tokens: Tokens, { home }: Course): boolean =>
  pieces.filter((piece) => tokens[piece] === GOAL).length >= home;

/** The highest roll begins; of equal ones the first. */
export const beginner = (rolls: readonly (readonly [player: number, point: number])[]): number | undefined =>
  rolls.toSorted(([, a], [, b]) => b - a)[0]?.[0];

/** The cells that a token passes, in order. At the goal it turns back. It moves by six cells at most. */
export function walk(from: number, steps: number, goal = GOAL): number[] {
  return Array.from({ length: Math.min(steps, SIX) }, (_, step) => {
    const index = from + step + 1;
    return index > goal ? 2 * goal - index : index;
  });
}

/** Where a roll takes a token; it leaves the yard with a six only. */
export function destination(from: number, point: number): number {
  if (from === YARD) return point === SIX ? START : YARD;
  return walk(from, point).at(-1) ?? from;
}

export const canMove = (from: number, point: number): boolean =>
  from === YARD ? point === SIX : from < GOAL;
export const movable = (tokens: Tokens, point: number): Piece[] =>
  pieces.filter((piece) => canMove(tokens[piece], point));

/** The cell on the board's ring; undefined in the yard and on the way home. */
export function ringCell(colour: number, index: number): number | undefined {
  if (index < START || index > LAST_SHARED) return undefined;
  return (colour * QUARTER + index - START) % RING;
}

export const isSafe = (cell: number): boolean => SAFE.includes(cell % QUARTER);

interface Hit {
  readonly colour: number;
  readonly piece: Piece;
}

/** The tokens of other colours that are sent home when a token of this colour ends its move there. */
export function hits(board: Board, colour: number, index: number): Hit[] {
  const cell = ringCell(colour, index);
  if (cell === undefined || isSafe(cell)) return [];
  return board.flatMap((tokens, other) =>
    tokens && other !== colour
      ? pieces
          .filter((piece) => ringCell(other, tokens[piece]) === cell)
          .map((piece) => ({ colour: other, piece }))
      : [],
  );
}

interface Move {
  readonly from: number;
  readonly to: number;
  readonly victims: readonly Hit[];
  /** A six and a hit give another roll. */
  readonly rollsAgain: boolean;
  /** The board after the move. */
  readonly board: Board;
}

export function play(board: Board, colour: number, piece: Piece, point: number): Move {
  const from = board[colour]?.[piece] ?? YARD;
  const to = destination(from, point);
  const victims = hits(board, colour, to);
  const after = victims.reduce((rest, hit) => put(rest, hit, YARD), put(board, { colour, piece }, to));
  return { from, to, victims, rollsAgain: point === SIX || victims.length > 0, board: after };
}

const put = (board: Board, { colour, piece }: Hit, index: number): Board =>
  board.map((tokens, other) => (tokens && other === colour ? { ...tokens, [piece]: index } : tokens));
