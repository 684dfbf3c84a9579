import {
  type Board,
  destination,
  GOAL,
  hits,
  isSafe,
  movable,
  type Piece,
  ringCell,
  YARD,
} from '#src/Game/Ludo/moves';

/** The token that a computer moves, or none. It likes to hit, to bring tokens home or out, and to be safe. */
export function choose(board: Board, colour: number, point: number): Piece | undefined {
  const tokens = board[colour];
  if (!tokens) return undefined;
  const worth = (piece: Piece): number => {
    const from = tokens[piece];
    const to = destination(from, point);
    return (
      100 * hits(board, colour, to).length +
      (to === GOAL ? 80 : 0) +
      (from === YARD ? 60 : 0) +
      (isSheltered(colour, to) ? 20 : 0) -
      (isSheltered(colour, from) ? 15 : 0) +
      (to - from)
    );
  };
  return movable(tokens, point).sort((a, b) => worth(b) - worth(a))[0];
}

function isSheltered(colour: number, index: number): boolean {
  const cell = ringCell(colour, index);
  return index !== YARD && (cell === undefined || isSafe(cell));
}
