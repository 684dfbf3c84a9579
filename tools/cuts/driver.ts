import { Scene } from '#src/Game/client/global/enum/game/Const';
import type { Player } from '../../standin/players';
import type { Service } from '../../standin/service';

/** The client with a player at it, in a browser or without one, and the service that it plays against. */
export interface Hands {
  readonly service: Service;
  readonly player: Player;
  /** Told of each request before the service handles it. */
  onRequest: (name: string) => void;
  /** By what is to be seen: a text, a picture, 'card 17' or the name of a node. Waits for it. */
  press(what: string): Promise<void>;
  /** Scrolls to the node of this name. */
  reveal(name: string): Promise<void>;
  /** What is on the screen, line by line. */
  look(): Promise<readonly string[]>;
  /** Lets client and service run. */
  pass(seconds: number): Promise<void>;
  until(holds: () => boolean): Promise<void>;
  /** Out of the app for so long, or until then: service and line go on, the client draws nothing. */
  leave(seconds: number, until?: () => boolean): Promise<void>;
  /** From now on only the client runs. */
  hold(): void;
  /** As if the app had been closed: the player comes back to the table, or to the lobby. */
  restart(): Promise<void>;
  close(): Promise<void>;
}

export type Step = (hands: Hands) => Promise<void>;

export const press =
  (...whats: readonly string[]): Step =>
  async (hands) => {
    for (const what of whats) await hands.press(what);
  };
export const inTurn =
  (...steps: readonly Step[]): Step =>
  async (hands) => {
    for (const step of steps) await step(hands);
  };

/**
 * At a game that has a bundle of its own: unless the lobby has fetched it already, the first tap only does that. `enter`:
 * what to press then.
 */
export const sit = (tile: string, enter: readonly string[] = [tile]): Step =>
  inTurn(
    (hands) => hands.reveal(tile),
    press(tile),
    (hands) => hands.pass(2),
    async (hands) => {
      if (hands.player.rooms.size === 0) await press(...enter)(hands);
    },
    (hands) => hands.until(() => hands.player.rooms.size > 0),
  );

/** A moment of a game. */
export interface Moment {
  /** Leads from the lobby to it. */
  readonly reach: Step;
  /** To a moment at which nothing moves by itself, for games that have few. */
  readonly rest?: Step;
  /** Opens the game's window again after a restart, which ends in the lobby. */
  readonly open?: Step;
  /** The game may end meanwhile: this text then tells of it, which nobody sees who comes in anew. */
  readonly ends?: string;
  /** Whether it is the player's turn, where that comes by itself from here on. */
  readonly isOwnTurn?: (hands: Hands) => boolean;
}

/** A move of the player's own. */
export interface Move extends Moment {
  readonly make: Step;
  /** How it cannot be tried. */
  readonly without?: Cut;
}

/**
 * When the line is cut. `unheard`: the request is lost; `unanswered`: it is followed, but nobody hears of it; `back`: the
 * player moves as the line comes back, before the table has been brought up to date.
 */
export const CUTS = ['before', 'unheard', 'unanswered', 'after', 'back'] as const;
export type Cut = (typeof CUTS)[number];

/** Out of the app: a glance at something else, a call, a meal. In seconds. */
export const ABSENCES = [5, 70, 360] as const;

/** By then the player's turn has come. */
const LONGEST_WAIT = 120;
/** Until the client has a new connection. */
const RETURN = 8;
/**
 * Nothing has moved for so long, longer than winnings are on their way; and how long it may take to get there: a table
 * that hears nothing asks for its room once more, and may deal anew.
 */
const REST = 6;
const UNREST = 36;
/**
 * What never looks the same: times, what moves for ever, marks of the moment, coins, the sky, and what only those know
 * who saw it: dice, the order in which others have betted, and that a result isn't in the history yet. And the veil,
 * which lies under the topmost window only.
 */
export const UNLIKE = [
  'Time',
  'lab_time',
  'NetworkDelay',
  'Light',
  'CountDown',
  'OperationTips',
  'kuang',
  'jiantou',
  'homeFg',
  'chess_arrow',
  'daojishi',
  'shaizi',
  'Coins',
  'WinLight',
  'Bones',
  'Space',
  'flame',
  'Ground',
  'Records',
  'Turn',
  'TimeLight',
  'Chip',
  'VipBroadcast',
  'Arrow',
  'RejectNo',
  'Fast',
  'General',
  'DT',
  'Paw',
  'Lamp',
  'tz1',
  'tz2',
  'Results',
  'Last',
  'Veil',
];
/** Where a restart may end: in the lobby or at any table. */
export const PLACES: readonly string[] = Object.values(Scene).filter(
  (name) => name !== Scene.Launch && name !== Scene.Login,
);
/** All that `look` says of the lobby. */
export const LOBBY = 'the lobby';
/** Of the games that lie over it. */
export const WINDOWS = ['RBFast', 'DozoZodu'];
/** What every table asks for by itself. */
const NO_MOVES = ['Hb.hb', 'Lobby.home', 'Room.enter_room'];

/** Makes the move with the line cut around it; tells what the table then shows wrongly. */
export const tryCut = (hands: Hands, { make, ...moment }: Move, cut: Cut): Promise<string[]> =>
  compareAfter(hands, moment, () => makeCut(hands, make, cut));

/** Leaves the app in that moment and comes back; tells what is then shown wrongly. */
export const tryAbsence = (hands: Hands, moment: Moment, seconds: number): Promise<string[]> =>
  compareAfter(hands, moment, () => hands.leave(seconds));

/** Leaves the app in that moment and comes back in the player's own turn, which has to go on. */
export const tryReturn = (
  hands: Hands,
  moment: Moment,
  isOwnTurn: (hands: Hands) => boolean,
): Promise<string[]> =>
  compareAfter(hands, moment, async () => {
    await hands.leave(LONGEST_WAIT, () => isOwnTurn(hands));
    await hands.pass(2);
    if (!isOwnTurn(hands)) throw new Error('the turn was over with the return');
  });

/** Compares what the table shows after it with what somebody sees who has just come in: the result is what differs. */
async function compareAfter(
  hands: Hands,
  { reach, rest, open, ends }: Moment,
  happen: () => Promise<void>,
): Promise<string[]> {
  await reach(hands);
  await hands.pass(1.5);
  await happen();
  await hands.pass(RETURN);
  await rest?.(hands);
  hands.hold();
  const seen = await restOf(hands);
  await hands.restart();
  await open?.(hands);
  const right = await restOf(hands);
  const hasEnded = ends !== undefined && seen.some((line) => line.includes(`"${ends}"`));
  return hasEnded ? [] : differences(seen, right);
}

/** What is on the screen once nothing changes there any more. */
async function restOf(hands: Hands): Promise<readonly string[]> {
  let seen = await hands.look();
  for (let passed = 0; passed < UNREST; passed += REST) {
    await hands.pass(REST);
    const last = seen;
    seen = await hands.look();
    if (differences(last, seen).length === 0) break;
  }
  return seen;
}

async function makeCut(hands: Hands, make: Step, cut: Cut): Promise<void> {
  const { sockets, troubles } = hands.service;
  let isMade = false;
  let making: Promise<void> | undefined;
  hands.onRequest = (name) => {
    if (cut === 'back' && name === 'Room.enter_room') making ??= make(hands);
    if (isMade || NO_MOVES.includes(name)) return;
    isMade = true;
    if (cut === 'unheard') troubles.order({ request: name, kind: 'refused', times: 1 });
    if (cut === 'unheard' || cut === 'unanswered') sockets.cut();
  };
  if (cut === 'before' || cut === 'back') {
    sockets.cut();
    await hands.pass(0.5);
  }
  if (cut === 'back') await hands.until(() => making !== undefined);
  else making = make(hands);
  await making;
  await hands.until(() => isMade);
  if (cut !== 'after') return;
  await hands.pass(0.2);
  sockets.cut();
}

function differences(seen: readonly string[], right: readonly string[]): string[] {
  const without = (lines: readonly string[], others: readonly string[]) => {
    const rest = [...others];
    return lines.filter((line) => {
      const at = rest.indexOf(line);
      if (at >= 0) rest.splice(at, 1);
      return at < 0;
    });
  };
  return [
    ...without(seen, right).map((line) => `shows ${line}`),
    ...without(right, seen).map((line) => `lacks ${line}`),
  ];
}
