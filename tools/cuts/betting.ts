import { Phase } from '#src/Game/Composite/Common/Utils/CompositeStruct';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { gameOf } from '#src/Game/client/global/games';
import { BettingRoom } from '../../standin/betting/BettingRoom';
import { games } from '../../standin/betting/games';
import { FastRoom } from '../../standin/fast/FastRoom';
import { inTurn, type Moment, type Move, press, type Step, sit } from './driver';

const pass =
  (seconds: number): Step =>
  (hands) =>
    hands.pass(seconds);
/** Waits for this phase of the round, at a table or in a fast room. */
export const until =
  (state: number): Step =>
  (hands) =>
    hands.until(() => {
      const [room] = hands.service.world.rooms.all(hands.player);
      return (room instanceof BettingRoom || room instanceof FastRoom) && room.table.state === state;
    });

interface Table {
  /** What to press after the first tap on the tile, which only fetches the game. */
  readonly enter: readonly string[];
  readonly bet: string;
  readonly exit: readonly string[];
}

/** What differs from most tables. */
const tables: Readonly<Partial<Record<PlayType, Partial<Table>>>> = {
  [PlayType.GAME_DRAGON_VS_TIGER]: { exit: ['glyph/back', 'Exit'] },
  [PlayType.GAME_TRADITION_AB]: { enter: ['TraditionAndarBahar', 'PLAY'], bet: 'AB_ANDAR' },
};
const atAll = <T>(make: (tile: string, table: Table) => Readonly<Record<string, T>>): Record<string, T> =>
  Object.assign(
    {},
    ...[...games.keys()].map((cls) => {
      const tile = gameOf(cls)?.tile?.name ?? '';
      return make(tile, { enter: [tile], bet: 'Area0', exit: ['glyph/back'], ...tables[cls] });
    }),
  );

/** Waits at the table for the next phase of bets, so that all of it is left. */
const betsAt = (tile: string, { enter }: Table): Step =>
  inTurn(sit(tile, enter), until(0), until(Phase.BETTING));

/** The moves that every betting table has. */
export const betting = atAll<Move>((tile, table) => {
  const { bet, exit } = table;
  const bets = betsAt(tile, table);
  return {
    [`bet at ${tile}`]: { reach: bets, make: press(bet) },
    [`leave ${tile}`]: {
      reach: inTurn(bets, press(...exit.slice(0, -1))),
      make: press(...exit.slice(-1)),
      // if the request was lost, the window with the exit stays open
      ends: 'Other Tables',
    },
    // the line comes back while the result is shown
    [`bet late at ${tile}`]: { reach: inTurn(bets, pass(9)), make: press(bet) },
  };
});

/** Every phase of a round, with a bet of the player's own on it. */
export const bettingMoments = atAll<Moment>((tile, table) => {
  const bet = inTurn(betsAt(tile, table), press(table.bet));
  return {
    [`bets at ${tile}`]: { reach: bet },
    [`result at ${tile}`]: { reach: inTurn(bet, until(Phase.RESULT)) },
    [`coins change hands at ${tile}`]: { reach: inTurn(bet, until(Phase.RESULT), pass(6)) },
    [`new round at ${tile}`]: { reach: inTurn(bet, until(0)) },
  };
});
