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

/** For tests: seats a player who has made a deposit at the table of a betting game. */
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
    /** Which of the two events above were told, in order. */
    heard,
    until,
    /** Orders the result of the next round, and plays until its bets are open. */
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
/** Puts the app into the background for a while: it draws nothing, the room goes on, the line is cut once. */
export function leaveApp({ house }: Seated, seconds: Seconds): void {
  app.emit('hidden', undefined);
  reconnect();
  house.clock.advance(seconds * 1000);
  app.emit('shown', undefined);
}
/** The line was cut, and is open again. */
export const reconnect = (): void => EventHelper.Instance.Global.emit(NetState.NET_WEBSOCKET_CONNECT_OPEN);
export const lookAway = (): void => {
  for (const name of ['hidden', 'shown']) app.emit(name, undefined);
};
