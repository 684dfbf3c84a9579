import { Phase } from '#src/Game/Composite/Common/Utils/CompositeStruct';
import { until } from './betting';
import { inTurn, type Moment, type Move, press, type Step, sit } from './driver';

/** The fast rooms, by their tiles in the lobby. */
const rooms = ['RedBlackFast', 'VevedUvodFast'];

const open = (tile: string): Step =>
  inTurn(
    (hands) => hands.reveal(tile),
    press(tile),
    (hands) => hands.pass(1),
  );
/** Waits in the room for the next phase of bets, so that all of it is left. */
const betsIn = (tile: string): Step => inTurn(sit(tile), until(Phase.RESULT), until(Phase.BETTING));
/** Waits for the next phase of bets, after a round in which the player has bet. */
const nextBetsIn = (tile: string): Step =>
  inTurn(betsIn(tile), press('Area0'), until(Phase.RESULT), until(Phase.BETTING));

const inBoth = <T>(make: (tile: string) => Readonly<Record<string, T>>): Record<string, T> =>
  Object.assign({}, ...rooms.map(make));

/** The moves in the window of a fast room. */
export const fast = inBoth<Move>((tile) => ({
  [`bet in ${tile}`]: { reach: betsIn(tile), make: press('Area0'), open: open(tile) },
  [`repeat in ${tile}`]: { reach: nextBetsIn(tile), make: press('REPEAT'), open: open(tile) },
  [`let ${tile} play`]: { reach: nextBetsIn(tile), make: press('Auto'), open: open(tile) },
  [`leave ${tile}`]: { reach: betsIn(tile), make: press('Close') },
}));

/** Every phase of a round, with a bet of the player's own on it. */
export const fastMoments = inBoth<Moment>((tile) => {
  const bets = inTurn(betsIn(tile), press('Area0'));
  return {
    [`bets in ${tile}`]: { reach: bets, open: open(tile) },
    [`result in ${tile}`]: { reach: inTurn(bets, until(Phase.RESULT)), open: open(tile) },
    [`${tile} plays`]: { reach: inTurn(nextBetsIn(tile), press('Auto')), open: open(tile) },
  };
});
