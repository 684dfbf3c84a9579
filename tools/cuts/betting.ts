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

interface Table {
  /** After the first tap on its tile, which only fetches the game. */
  readonly enter: readonly string[];
  readonly bet: string;
  readonly exit: readonly string[];
}

/** What one can ask for at any betting table. */
function movesAt(tile: string, own: Partial<Table> = {}): Readonly<Record<string, Move>> {
  const { enter, bet, exit }: Table = { enter: [tile], bet: 'Area0', exit: ['glyph/back'], ...own };
  /** A whole time for bets. */
  const bets = inTurn(sit(tile, enter), until(0), until(Phase.BETTING));
  return {
    [`bet at ${tile}`]: { reach: bets, make: press(bet) },
    [`leave ${tile}`]: {
      reach: inTurn(bets, press(...exit.slice(0, -1))),
      make: press(...exit.slice(-1)),
      // the window with the exit stays open where nobody heard
      ends: 'OTHER TABLES',
    },
    // the line comes back while the result is shown
    [`bet late at ${tile}`]: { reach: inTurn(bets, pass(9)), make: press(bet) },
  };
}

export const betting = {
  ...movesAt('AndarBahar'),
  ...movesAt('LuckyDice'),
  ...movesAt('7Up7Down'),
  ...movesAt('DragonTiger', { exit: ['glyph/back', 'Exit'] }),
  ...movesAt('TpWar'),
  ...movesAt('TraditionAndarBahar', { enter: ['TraditionAndarBahar', 'PLAY'], bet: 'AB_ANDAR' }),
};
