import { after, cancelTimer, type Milliseconds } from '#engine';
import { networkText } from '#src/Game/fromework/net/networkText';
import { hear, hearNoMore } from '../../fromework/global/event/EventHelper';
import { NetHelper } from '../../fromework/net/NetHelper';
import { NetState } from '../../fromework/net/NetState';
import { SocketState } from '../../fromework/net/NetWebSocket';
import { BrokeEvent } from '../logic/active/ActiveEvent';
import { toRecord } from '../model/common/record';
import { WalletProxy } from '../model/WalletProxy';
import { LobbyEvent, MonthCardEent, WalletEvent } from './enum/game/Event';
import { PopHelper } from './PopHelper';

/** Answers that are only counted. */
const PLAIN = [
  LobbyEvent.LOBBY_GET_GAMES,
  WalletEvent.WALLET_USER_GET_WALLET,
  WalletEvent.RECHARGE_GET_USERINFO,
  BrokeEvent.BROKE_GET_BROKE_DATA,
  MonthCardEent.MONTHCARD_GET_LIST,
];
const ALL = PLAIN.length + 2;
const LONGEST_WAIT: Milliseconds = 10_000;
/** The longest wait if the player has a seat: the game runs on without them. */
const WAIT_IN_GAME: Milliseconds = 2000;
/** After this time a waiting sign shows, if answers are still missing. */
const UNNOTICED_WAIT: Milliseconds = 1000;
/** Types of activities whose deposits the shop and the offers show at once. */
const WITH_GOODS: readonly unknown[] = [1, 5];

/** The target of all listeners, so that a new wait can end an unfinished one. */
const listener = {};
let limit: number | undefined;
let notice: number | undefined;

/** Called once all answers are here, or overdue, with the classes of play of the player's rooms. */
export type Answered = (held: readonly string[], isComplete: boolean) => void;

export function awaitLoginAnswers(done: Answered): void {
  let missing = ALL;
  let held: readonly string[] = [];
  const finish = () => {
    stopWaiting();
    done(held, missing === 0);
  };
  const count = () => {
    missing--;
    if (missing === 0) finish();
  };
  const endIn = (wait: Milliseconds) => {
    cancelTimer(limit);
    limit = after(wait, () => {
      // without a connection the requests go out again once there is one
      if (NetHelper.Instance.getConnectState() === SocketState.OPEN) finish();
    });
  };

  stopWaiting();
  for (const answer of PLAIN) hear(listener, { [answer]: count });
  hear(listener, {
    [WalletEvent.RECHARGE_ACT_REFRESH]: () => {
      askForGoods();
      count();
    },
    [LobbyEvent.LOBBY_GET_ROOMS]: ({ detail }) => {
      held = Object.keys(toRecord(detail));
      if (held.length > 0) endIn(WAIT_IN_GAME);
      count();
    },
    [NetState.NET_WEBSOCKET_CONNECT_CLOSE]: showWaiting,
  });
  notice = after(UNNOTICED_WAIT, showWaiting);
  endIn(LONGEST_WAIT);
}

function stopWaiting(): void {
  hearNoMore(listener);
  cancelTimer(limit);
  cancelTimer(notice);
}

const showWaiting = (): void => PopHelper.Instance.showWaiting(0, networkText('NETWORK_CONNECTING'));

function askForGoods(): void {
  for (const { id, type } of WalletProxy.Instance.activityList) {
    if (id !== undefined && WITH_GOODS.includes(type)) WalletProxy.Instance.sendGetRechargeGoods(id);
  }
}
