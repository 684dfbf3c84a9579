import { DEAL, MATCH, TURNS } from '#src/Game/client/global/rounds';
import { TeenPattiRoom } from '../../standin/teenPatti/TeenPattiRoom';
import { currentOf, type Table } from '../../standin/teenPatti/table';
import { type Hands, inTurn, type Moment, type Move, press, type Step } from './driver';

function roomOf({ service, player }: Hands): TeenPattiRoom {
  const [room] = service.world.rooms.all(player);
  if (!(room instanceof TeenPattiRoom)) throw new Error('the player sits at no table of Teen Patti');
  return room;
}

const until =
  (holds: (table: Table, hands: Hands) => boolean): Step =>
  (hands) =>
    hands.until(() => holds(roomOf(hands).table, hands));
const phase = (state: number): Step => until((table) => table.state === state);

const sit: Step = inTurn(press('3Patti', 'PLAY'), (hands) => hands.until(() => hands.player.rooms.size > 0));
const isOwnTurn = (hands: Hands): boolean => {
  const { table } = roomOf(hands);
  return table.state === TURNS && currentOf(table)?.player === hands.player;
};
/** A table with this many players. */
const deal = (count: number): Step =>
  inTurn(
    sit,
    async (hands) => roomOf(hands).commands.company?.({ count }),
    until(({ seats }) => seats.length === count),
    phase(DEAL),
  );
/** Lets the others stake blind until it is the player's turn. */
const ownTurn: Step = async (hands) => {
  const { deal, table } = roomOf(hands);
  for (let seat = currentOf(table); seat && !seat.player; seat = currentOf(table))
    deal.wager(seat, table.stake);
  await hands.pass(1);
};
const turn = (count = 3): Step => inTurn(deal(count), phase(TURNS), ownTurn);
/** The player's turn, with money for just one more stake. */
const poor: Step = inTurn(
  deal(3),
  phase(TURNS),
  async (hands) => {
    const { type, table } = roomOf(hands);
    const { wallet } = hands.player;
    wallet.clear();
    wallet.set(type.currency, 1.5 * table.stake);
  },
  ownTurn,
);
const seen: Step = inTurn(turn(), press('SEE'), (hands) => hands.pass(1));

const staked: Step = inTurn(
  seen,
  press('CallorBlind'),
  until((table, { player }) => currentOf(table)?.player !== player),
);
/** The next player asks the player for a side show. */
const asked: Step = inTurn(staked, async (hands) => {
  const { deal, table } = roomOf(hands);
  const asker = currentOf(table);
  if (!asker) return;
  deal.see(asker);
  deal.compare(asker);
});
/** The player's turn, in which a side show can be asked for. */
const canAsk: Step = inTurn(staked, async (hands) => {
  const { deal, table } = roomOf(hands);
  for (let seat = currentOf(table); seat && !seat.player; seat = currentOf(table)) {
    deal.see(seat);
    deal.wager(seat, 2 * table.stake);
  }
});

/** Every request that a player of Teen Patti can cause. */
export const teenPatti: Readonly<Record<string, Move>> = {
  'see the cards dealt': { reach: deal(3), make: press() },
  'see the hand': { reach: turn(), make: press('SEE') },
  'stake blind': { reach: turn(), make: press('CallorBlind') },
  'raise a stake': { reach: seen, make: press('CallorBlindTwo') },
  pack: { reach: turn(), make: press('PACK') },
  'pack a seen hand': { reach: seen, make: press('PACK') },
  deposit: { reach: poor, make: press('Deposit') },
  'leave a deal': { reach: turn(), make: press('glyph/back', 'Yes') },
  'change tables': { reach: inTurn(turn(), press('PACK')), make: press('Switch table') },

  show: { reach: turn(2), make: press('SHOW') },
  'ask for a side show': { reach: canAsk, make: press('SIDE SHOW') },
  'accept a side show': { reach: asked, make: press('Accept') },
  'reject a side show': { reach: asked, make: press('Reject') },
  'win a deal': { reach: turn(2), make: inTurn(press('SHOW'), phase(MATCH)) },
};

/** Every phase of a deal. */
export const teenPattiMoments: Readonly<Record<string, Moment>> = {
  'before the first deal': { reach: sit, isOwnTurn },
  deal: { reach: deal(3), isOwnTurn },
  'own turn': { reach: turn() },
  'own turn with a seen hand': { reach: seen },
  "another's turn": { reach: staked, isOwnTurn },
  'asked for a side show': { reach: asked },
  'own deposit': { reach: inTurn(poor, press('Deposit')) },
  result: { reach: inTurn(turn(2), press('SHOW'), phase(MATCH)) },
};
