import type { CardCode } from '#src/Game/client/global/cards';
import { DEAL, DECLARE, FINISH, MATCH, PLAYS, TOSS, TURNS } from '#src/Game/client/global/rounds';
import { RummyRoom } from '../../standin/rummy/RummyRoom';
import { currentOf, isPlaying } from '../../standin/rummy/table';
import { type Hands, inTurn, type Moment, type Move, press, type Step } from './driver';

/** Hands that could be declared, and one that could not; they share no card. */
const GOOD: readonly CardCode[] = [52, 53, 54, 55, 40, 41, 42, 61, 29, 13, 2, 3, 4];
const AS_GOOD: readonly CardCode[] = [20, 21, 22, 23, 24, 25, 26, 49, 17, 33, 56, 57, 58];
const BAD: readonly CardCode[] = [1, 5, 9, 18, 21, 27, 35, 38, 44, 50, 56, 59, 11];
/** Cards that are drawn from the closed pile, in this order; none of them fits a hand. */
const CLOSED: readonly CardCode[] = [17, 34, 12, 28, 45, 60, 6, 24];

interface Start {
  /** As the list of rooms names it. */
  readonly kind?: 'Points' | 'Pool';
  readonly own?: readonly CardCode[];
  readonly others?: readonly CardCode[];
}

function roomOf({ service, player }: Hands): RummyRoom {
  const [room] = service.world.rooms.all(player);
  if (!(room instanceof RummyRoom)) throw new Error('the player sits at no table of rummy');
  return room;
}

const until =
  (holds: (room: RummyRoom) => boolean): Step =>
  (hands) =>
    hands.until(() => holds(roomOf(hands)));
const phase = (state: number): Step => until(({ table }) => table.state === state);

const sit = (kind = 'Points'): Step =>
  inTurn(press('Rummy', 'PRACTICE', kind, 'PLAY'), (hands) => hands.until(() => hands.player.rooms.size > 0));

/** Waits for the toss: before it, heads stand in the order of arrival, which a restart doesn't keep. */
const seated: Step = (hands) =>
  hands.until(() => hands.player.rooms.size === 0 || isPlaying(roomOf(hands).table));

/** Sits down, waits for a round to begin, and decides which cards it will deal. */
const round = ({ kind, own = GOOD, others = BAD }: Start = {}): Step =>
  inTurn(
    sit(kind),
    until(({ table }) => isPlaying(table)),
    async (hands) => {
      const { table, play } = roomOf(hands);
      const dealt = table.seats.map(({ uid, player }) => [uid, player ? own : others] as const);
      play.wanted = { hands: new Map(dealt), closed: CLOSED, cut: 7, open: 30 };
    },
  );

const isOwnTurn = (hands: Hands): boolean => {
  const { table } = roomOf(hands);
  const { player, state } = currentOf(table) ?? {};
  return table.state === TURNS && player === hands.player && state === PLAYS;
};
const ownTurn =
  (hasDrawn: boolean): Step =>
  (hands) =>
    hands.until(() => isOwnTurn(hands) && roomOf(hands).table.mustDiscard === hasDrawn);
/** Puts the known cards on the closed pile again: whoever had the first turn may have drawn one. */
const stackPile: Step = async (hands) => {
  roomOf(hands).table.closed.push(...CLOSED.toReversed());
};
const turn = (start?: Start): Step => inTurn(round(start), ownTurn(false), stackPile);
const rest: Step = (hands) => hands.pass(1);
const drawn = (start?: Start): Step => inTurn(turn(start), rest, press('CloseDeck'), ownTurn(true), rest);

/** Waits until another player finishes, at the latest after the player's first turn. */
const otherFinish: Step = async (hands) => {
  const room = roomOf(hands);
  const playOn = inTurn(rest, press('CloseDeck'), ownTurn(true), rest, press('DISCARD'));
  await hands.until(() => isOwnTurn(hands) || room.table.state === DECLARE);
  if (room.table.state !== DECLARE) await playOn(hands);
  await phase(DECLARE)(hands);
};

/** The break after the first round of a pool, in which the player has dropped; `own`: the player's points. */
const poolBreak = (own: number): Step =>
  inTurn(
    turn({ kind: 'Pool' }),
    async (hands) => {
      const { seats } = roomOf(hands).table;
      const [first, ...others] = seats.filter(({ player }) => !player);
      for (const seat of seats) seat.total = seat.player ? own : 130;
      for (const seat of others) seat.hand = [...AS_GOOD];
      if (first) first.total = 250;
    },
    rest,
    press('DROP', 'Yes'),
    phase(MATCH),
  );

const hurry: Step = async (hands) => roomOf(hands).hurry();
const askForSplit: Step = async (hands) => {
  const { breaks, table } = roomOf(hands);
  const asker = table.seats.find(({ player, state }) => !player && state === PLAYS);
  if (asker) breaks.split.ask(asker);
};
const wrongFinish = press('card 17', 'FINISH', 'Yes');

/** Every request that a player of rummy can cause, and the two that the table makes for the player. */
export const rummy: Readonly<Record<string, Move>> = {
  'see the toss': { reach: inTurn(round(), phase(TOSS)), make: press() },
  'see the deal': { reach: inTurn(round(), phase(DEAL)), make: press() },

  'draw from the closed pile': { reach: turn(), make: press('CloseDeck') },
  'draw from the open pile': { reach: turn(), make: press('OpenDeck') },
  'sort before the draw': { reach: turn(), make: press('SORT') },
  drop: { reach: turn(), make: press('DROP', 'Yes'), rest: seated },
  'leave a round': { reach: turn(), make: press('glyph/back', 'Leave Table', 'Yes') },
  'switch tables': { reach: turn(), make: press('glyph/back', 'Switch Table', 'Yes'), rest: seated },
  'take over again': { reach: inTurn(turn(), hurry), make: press("I'm back") },

  discard: { reach: drawn(), make: press('DISCARD') },
  'discard another card': { reach: drawn(), make: press('card 17', 'card 4', 'DISCARD') },
  'sort after the draw': { reach: drawn(), make: press('SORT') },
  // as the line comes back, the service already has the new order, and the table still shows the old one
  'move a group': { reach: drawn(), make: press('glyph/right'), without: 'back' },
  finish: { reach: drawn(), make: press('FINISH') },
  'finish wrongly': { reach: drawn({ own: BAD }), make: wrongFinish },

  declare: { reach: inTurn(drawn(), press('FINISH'), phase(FINISH)), make: press('Declare') },
  'declare wrongly': {
    reach: inTurn(drawn({ own: BAD }), wrongFinish, phase(FINISH)),
    make: press('Declare', 'Yes'),
    rest: seated,
  },
  'declare after another': {
    reach: inTurn(round({ others: AS_GOOD }), otherFinish),
    make: press('Declare'),
  },

  'be ready': { reach: poolBreak(10), make: press('Ready') },
  'come back into a pool': { reach: poolBreak(190), make: press('Yes'), ends: 'Prize' },
  'ask for a split': { reach: poolBreak(10), make: press('Split Prize'), ends: 'Prize' },
  'agree to a split': {
    reach: inTurn(poolBreak(10), askForSplit),
    make: press('Yes'),
    ends: 'Prize',
  },
};

/** Every phase of a round, and the player's own turns. */
export const rummyMoments: Readonly<Record<string, Moment>> = {
  'before the first round': { reach: sit(), rest: seated, isOwnTurn },
  toss: { reach: inTurn(round(), phase(TOSS)), isOwnTurn },
  deal: { reach: inTurn(round(), phase(DEAL)), isOwnTurn },
  'own turn': { reach: turn() },
  'card drawn': { reach: drawn() },
  'own finish': { reach: inTurn(drawn(), press('FINISH'), phase(FINISH)) },
  'declaring after another': { reach: inTurn(round({ others: AS_GOOD }), otherFinish) },
  'round lost': { reach: inTurn(turn(), press('DROP', 'Yes')), rest: seated },
  'between two rounds': { reach: poolBreak(10), ends: 'Prize' },
  'vote on a split': { reach: inTurn(poolBreak(10), askForSplit), ends: 'Prize' },
};
