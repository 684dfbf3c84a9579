import { app, type Component, type Seconds, scenes } from '#engine';
import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { walletData } from '#src/Game/client/model/wallet';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { Seated } from '#src/headless/seated';
import { tap } from '#src/headless/testing';
import type { Fields } from '../../../../standin/wire';
import { BetArea } from './Component/BetArea';
import { OddsEvent } from './Utils/CompositeEvent';
import { Phase } from './Utils/CompositeStruct';
import { CompositeUtil } from './Utils/CompositeUtil';

export const BETWEEN = 0;

/** A betting game at the table, with somebody who has deposited, for tests. */
export async function play(cls: PlayType) {
  const table = await Seated.at(cls);
  Object.assign(walletData, { totalRecharge: 100 });
  const heard: string[] = [];
  for (const event of [OddsEvent.ODDS_SHOW_WIN, OddsEvent.ODDS_RECYCLING])
    EventHelper.Instance.Global.bind(event, () => heard.push(event));
  const until = (state: number, framesPerSecond = 60) =>
    table.playUntil(() => CompositeUtil.Game.Model.roomData.state === state, framesPerSecond);
  return {
    table,
    /** The result is told to win, and the coins to change hands. */
    heard,
    until,
    /** The next round brings this, and its bets are open. */
    ordered(order: Fields) {
      table.order('result', order);
      until(BETWEEN);
      until(Phase.BETTING);
      heard.length = 0;
    },
  };
}

export const all = <T extends Component>(type: abstract new () => T): T[] => scenes.current.getAll(type);

export function bet(area: number): void {
  const odds = all(BetArea).find(({ Index }) => Index === area);
  if (odds) tap(odds.node);
  else tell(OddsEvent.ODDS_CLICK, { index: area });
}
/** The app is in the background for so long, and draws nothing; the room goes on, and the line is cut once. */
export function leaveApp({ house }: Seated, seconds: Seconds): void {
  app.emit('hidden', undefined);
  reconnect();
  house.clock.advance(seconds * 1000);
  app.emit('shown', undefined);
}
/** The line was cut, and is there again. */
export const reconnect = (): void => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
export const lookAway = (): void => {
  for (const name of ['hidden', 'shown']) app.emit(name, undefined);
};
