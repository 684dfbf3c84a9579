import { Phase } from '#src/Game/Composite/Common/Utils/CompositeStruct';
import { BettingRoom } from '../../standin/betting/BettingRoom';
import { inTurn, type Move, press, type Step, sit } from './driver';

const pass =
  (seconds: number): Step =>
  (hands) =>
    hands.pass(seconds);
const until =
  (state: number): Step =>
  (hands) =>
    hands.until(() => {
      const [room] = hands.service.world.rooms.all(hands.player);
      return room instanceof BettingRoom && room.table.state === state;
    });

/** A whole time for bets. */
const bets = (tile: string): Step => inTurn(sit(tile), until(0), until(Phase.BETTING));

/** What one can ask for at any betting table. */
const movesAt = (tile: string): Readonly<Record<string, Move>> => ({
  [`bet at ${tile}`]: { reach: bets(tile), make: press('Area0') },
  [`leave ${tile}`]: { reach: bets(tile), make: press('glyph/back') },
  [`bet late at ${tile}`]: { reach: inTurn(bets(tile), pass(9)), make: press('Area0') },
});

export const betting = { ...movesAt('AndarBahar'), ...movesAt('TpWar') };
