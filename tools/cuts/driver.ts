import { Scene } from '#src/Game/client/global/enum/game/Const';
import type { Player } from '../../standin/players';
import type { Service } from '../../standin/service';

/** The client with a player at it, in a browser or without one, and the service that it plays against. */
export interface Hands {
  readonly service: Service;
  readonly player: Player;
  /** Called with each request before the service handles it. */
  onRequest: (name: string) => void;
  /** Taps something once it is there: a text, a picture, 'card 17' or the name of a node. */
  press(what: string): Promise<void>;
  /** Scrolls to the node of this name. */
  reveal(name: string): Promise<void>;
  /** What is on the screen, line by line. */
  look(): Promise<readonly string[]>;
  /** Lets client and service run. */
  pass(seconds: number): Promise<void>;
  until(holds: () => boolean): Promise<void>;
  /** Leaves the app for this long, or until the condition holds: the service goes on, nothing is drawn. */
  leave(seconds: number, until?: () => boolean): Promise<void>;
  /** Stops the service's clock; the client goes on. */
  hold(): void;
  /** Restarts the client as if the app had been closed: it comes back to the table, or to the lobby. */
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
 * Sits down at a game that has a bundle of its own. If the lobby has yet to fetch that, the first tap on the
 * tile only does so, and `enter` is pressed then.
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
  /** Leads on to a moment at which nothing moves by itself, for games that have few. */
  readonly rest?: Step;
  /** Opens the game's window again after a restart, which ends in the lobby. */
  readonly open?: Step;
  /** The text that tells if the game has ended meanwhile; then there is nothing to compare. */
  readonly ends?: string;
  /** Whether it is the player's turn; only for moments after which the turn comes by itself. */
  readonly isOwnTurn?: (hands: Hands) => boolean;
}

/** A move of the player's own. */
export interface Move extends Moment {
  readonly make: Step;
  /** The cut with which it can't be tried. */
  readonly without?: Cut;
}

/**
 * When the line is cut. `unheard`: the request is lost; `unanswered`: it is carried out, but the answer is
 * lost; `back`: the player moves as the line comes back, before the table has been brought up to date.
 */
export const CUTS = ['before', 'unheard', 'unanswered', 'after', 'back'] as const;
export type Cut = (typeof CUTS)[number];

/** Out of the app: a glance at something else, a call, a meal. In seconds. */
export const ABSENCES = [5, 70, 360] as const;

/** In seconds: within this time the player's turn comes. */
const LONGEST_WAIT = 120;
/** In seconds: how long the client takes to connect again. */
const RETURN = 8;
/**
 * In seconds. The screen counts as still when nothing has changed for REST, which is longer than winnings
 * fly; it may take UNREST to get there. A table that hears nothing asks for its room once more, and may deal
 * anew.
 */
const REST = 6;
const UNREST = 36;
/**
 * Nodes that aren't compared, since they never look the same: times, whatever moves all the time, passing
 * marks, coins, the sky, and what only somebody knows who was there: dice, the order in which others have
 * bet, and that a result isn't in the history yet. Also the veil, which lies only under the topmost window.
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
/** The windows of games that lie over the lobby. */
export const WINDOWS = ['RBFast', 'DozoZodu'];
/** Requests that every table sends by itself. */
const NO_MOVES = ['Hb.hb', 'Lobby.home', 'Room.enter_room'];

/** Makes the move with the line cut around it; returns what the table then shows wrongly. */
export const tryCut = (hands: Hands, { make, ...moment }: Move, cut: Cut): Promise<string[]> =>
  compareAfter(hands, moment, () => makeCut(hands, make, cut));

/** Leaves the app in that moment and comes back; returns what is then shown wrongly. */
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

/** Compares what the table shows afterwards with what it shows after a restart; returns the differences. */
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
