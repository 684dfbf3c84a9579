import { RoundState } from '#src/Game/Composite/BlastSpace/Common/BlastStruct';
import { BlastRoom } from '../../standin/blast/BlastRoom';
import { type Hands, inTurn, type Moment, type Move, press, type Step, sit } from './driver';

function roomOf({ service, player }: Hands): BlastRoom {
  const [room] = service.world.rooms.all(player);
  if (!(room instanceof BlastRoom)) throw new Error('the player does not play Blast');
  return room;
}
const until =
  (state: number): Step =>
  (hands) =>
    hands.until(() => hands.player.rooms.size === 0 || roomOf(hands).table.state === state);

const short: Step = async (hands) => {
  if (hands.player.rooms.size > 0) roomOf(hands).commands.crash?.({ at: 1.7 });
};

const bets = inTurn(sit('RedBlack'), short, until(RoundState.CRASHED), until(RoundState.BETTING), short);
/** Nothing but the wreck stands still. */
const rest = inTurn(short, until(RoundState.CRASHED), (hands) => hands.pass(1));

export const blast: Readonly<Record<string, Move>> = {
  'bet on the flight': { reach: bets, make: press('Bet'), rest },
  'leave the flight': {
    reach: inTurn(bets, press('Bet'), until(RoundState.FLYING)),
    make: press('glyph/run'),
    rest,
  },
  'leave Blast': { reach: bets, make: press('glyph/back'), rest },
};

/** Every phase of a flight, with a bet of the player's own on it. */
export const blastMoments: Readonly<Record<string, Moment>> = {
  bets: { reach: inTurn(bets, press('Bet')), rest },
  flight: { reach: inTurn(bets, press('Bet'), until(RoundState.FLYING)), rest },
  crash: { reach: inTurn(bets, press('Bet'), until(RoundState.FLYING), until(RoundState.CRASHED)), rest },
};
