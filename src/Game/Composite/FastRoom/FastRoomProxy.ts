import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import {
  type Sent,
  toInteger,
  toList,
  toNumber,
  toReal,
  toRecord,
} from '#src/Game/client/model/common/record';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { send } from '#src/Game/client/model/requests';
import { user } from '#src/Game/client/model/user';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent, BusHandler } from '#src/Game/fromework/global/event/EventWorker';
import { num2single, num2thousand } from '#src/Game/fromework/global/TNumber';
import { NetState } from '#src/Game/fromework/net/NetState';
import { RBFastEvent, RBFastGameEvent, RBFastUIEvent } from '../RedAndBlack/RBFastEvent';
import type { FastRoomModel } from './FastRoomModel';
import { BigWinnerRecord, DeclearData } from './records';

type Take = (message: Sent) => void;

const { GAME } = S2C;
const REFUSED = 1;

/** Rows that the service hands out page by page; each page is asked for once. */
export class Pages {
  static readonly SIZE = 10;
  page = 0;
  /** All rows, as the service said last. */
  total = Pages.SIZE;

  /** The page to ask for now. */
  next(): number | undefined {
    return Math.ceil(this.total / Pages.SIZE) > this.page ? ++this.page : undefined;
  }
}

/**
 * The line to a fast room, whose window lies over the lobby and the tables. It listens from the first connection to
 * the end of the run, whatever is on the screen.
 */
export abstract class FastRoomProxy<Row> {
  protected abstract readonly model: FastRoomModel<Row>;

  /** Sent with every entry: whether the room's window opens. */
  isOpenWindow = false;
  protected userPages = new Pages();
  protected winnerPages = new Pages();

  /** Messages of this room, which only its id tells from others. */
  private readonly own: Readonly<Record<string, Take>> = {
    [GAME.ROOM_ENTER_ROOM]: (message) => this.entered(message),
    [GAME.ROOM_DEAL]: (message) => this.dealt(message),
    [GAME.ROOM_START_BET]: (message) => this.phase(message, RBFastUIEvent.UI_EFFECT_START_BET),
    [GAME.ROOM_STOP_BET]: (message) => this.phase(message, RBFastUIEvent.UI_EFFECT_STOP_BET),
    [GAME.ROOM_BET]: (message) => this.betted(message),
    [GAME.ROOM_BET_BATCH]: (message) => this.othersBetted(message),
    [GAME.ROOM_SHOW]: (message) => this.shown(message),
    [GAME.ROOM_RESET_ROOM]: (message) => this.reset(message),
    [GAME.ROOM_AUTOPLAY]: ({ user_data }) => {
      this.model.refreshUserData(user_data);
      tell(RBFastEvent.S2C_AUTO_PLAY_FAST);
    },
    [GAME.ROOM_REPEAT_BET]: (message) => this.repeated(message),
    [GAME.ROOM_USER_RECORD]: ({ total, page_data }) => {
      this.userPages.total = this.readTotal(total, this.userPages);
      this.model.user_record.push(...toList(page_data).map((row) => this.readRecord(row)));
      tell(RBFastEvent.S2C_USER_RECORD_FAST);
    },
    [GAME.ROOM_BIGWINNER_RECORD]: ({ total, page_data }) => {
      this.winnerPages.total = this.readTotal(total, this.winnerPages);
      this.model.big_winner_record.push(...toList(page_data).map((row) => new BigWinnerRecord(row)));
      tell(RBFastEvent.S2C_WINNER_RECORD_FAST);
    },
    [GAME.ROOM_INTERACT]: (message) => tell(RBFastEvent.S2C_INTERACT_FAST, message),
    [GAME.ROOM_LEAVE]: () => tell(RBFastEvent.S2C_LEAVE_FAST),
    [GAME.ROOM_DISMISS]: (message) => {
      this.endAutoPlay();
      tell(RBFastEvent.S2C_DISMISS_ROOM_FAST, message);
    },
  };
  private readonly handlers: readonly (readonly [name: string, handler: BusHandler])[];

  constructor(
    readonly cls: PlayType,
    more: Readonly<Record<string, Take>> = {},
  ) {
    this.handlers = [
      ...Object.entries({ ...this.own, ...more }).map(([name, take]) => [name, this.ifOwn(take)] as const),
      [GAME.ROOM_SWITCH_ROOM, this._onSwitchRoom],
      [GAME.ROOM_LEAVE_SINGLE, this._onLeaveSingle],
      [GAME.ROOM_SEND_AVAILABLE_BALANCE, this._onBalance],
    ];
  }

  Init(): void {
    const { Net, Global } = EventHelper.Instance;
    for (const [name, handler] of this.handlers) Net.bind(name, handler, this);
    Global.bind(NetState.NET_WEBSOCKET_CONNECT_OPEN, this._onWsOpen, this);
  }
  destory(): void {
    EventHelper.Instance.Net.unbindByTarget(this);
    EventHelper.Instance.Global.unbindByTarget(this);
    this.clear();
  }
  clear(): void {
    this.isOpenWindow = false;
    this.userPages = new Pages();
    this.winnerPages = new Pages();
  }

  /** The service begins a fast room's id with its class and two more. */
  checkRoomID(rid: unknown): boolean {
    return Number.parseInt(String(rid).slice(0, 2), 10) - 2 === this.cls;
  }
  checkRoomType(rtype: unknown): boolean {
    return Number.parseInt(String(rtype), 10) === this.cls;
  }

  // ---- requests

  sendEnterRoom(rid: number): void {
    this.send(C2S.ROOM_ENTER_ROOM, { r: rid, is_open: this.isOpenWindow });
  }
  /** `amount` in units */
  sendBet(amount: number, option: unknown): void {
    ErrorModel.Instance.CompositeBetNum = amount;
    this.send(C2S.ROOM_BET, { fee: num2thousand(amount), option });
  }
  sendAutoPlay(): void {
    this.send(C2S.ROOM_AUTOPLAY);
  }
  sendRepeatBet(): void {
    this.send(C2S.ROOM_REPEAT_BET);
  }
  sendUserRecord(): void {
    // a total of 0 does not end the list
    const page = this.userPages.total === 0 ? ++this.userPages.page : this.userPages.next();
    this.askForPage(C2S.ROOM_USER_RECORD, page);
  }
  sendWinnerRecord(): void {
    this.askForPage(C2S.ROOM_BIGWINNER_RECORD, this.winnerPages.next());
  }
  sendInteract(to_u: number, opt_type: unknown, opt_val?: unknown): void {
    this.send(C2S.ROOM_INTERACT, { to_u, opt_type, ...(opt_val ? { opt_val } : {}) });
  }
  sendRank(page: number, count: number): void {
    this.send(C2S.ROOM_RANK, { page, count });
  }
  sendLeave(): void {
    this.send(C2S.ROOM_LEAVE);
  }

  protected askForPage(row: C2S, page: number | undefined): void {
    if (page !== undefined) this.send(row, { page, count: Pages.SIZE });
  }
  private send(row: C2S, data: object = {}): void {
    send(row, { r: lobby.roomIDFast, ...data });
  }

  // ---- what differs from room to room

  protected abstract readRecord(row: unknown): Row;
  /** Takes what only this room's messages tell. */
  protected refreshMore(_message: Sent): void {}
  protected roundShown(): void {}
  protected readTotal(total: unknown, _pages: Pages): number {
    return toNumber(total);
  }

  // ---- messages

  private ifOwn(take: Take): BusHandler {
    return ({ detail }) => {
      const message = toRecord(detail);
      if (!this.checkRoomID(message.rid)) return;
      this.model.sTime = toReal(message.stime) ?? this.model.sTime;
      take(message);
    };
  }

  private entered(message: Sent): void {
    const { model } = this;
    const { uid, user_data, declear_history, room_data, bet_data, bet_limit, declear_data, win_options } =
      message;
    model.refreshOptions(message);
    model.refreshUserData(user_data);
    model.declearHistory.refresh(declear_history);
    tell(RBFastUIEvent.UI_INIT_ODDS_AMOUNT);
    model.refreshRoom(room_data);
    model.refreshRoomRecord(bet_data);
    model.bet_limit = num2single(toNumber(bet_limit));
    if (declear_data) model.refreshDeclearData(declear_data);
    model.win_options = toList(win_options);
    this.refreshMore(message);
    tell(RBFastGameEvent.GAME_RECONNECT, uid);
    tell(RBFastEvent.S2C_ENTER_ROOM_FAST, uid);
  }

  private dealt({ room_data, user_data }: Sent): void {
    const { model } = this;
    model.refreshRoom(room_data);
    model.refreshUserData(user_data);
    model.declearData = new DeclearData();
    tell(RBFastEvent.S2C_DEAL_FAST, { wildCard: model.deal_card[0] });
  }

  private phase({ room_data }: Sent, event: RBFastUIEvent): void {
    this.model.refreshRoom(room_data);
    tell(event);
  }

  /** Others' stakes come in batches. */
  private betted(message: Sent): void {
    const { model } = this;
    const better = toRecord(message.bet_user);
    if (toInteger(better.uid) !== user.uid) return;
    if (this.isRefused(message)) return;
    model.refreshRoomRecord(message.bet_data);
    model.refreshPlayerRecord(better.bet_record);
    model.total_fee = num2single(toNumber(better.total_fee));
    if (model.userData) {
      model.userData.total_fee = model.total_fee;
      model.userData.auto = Boolean(better.auto);
      model.userData.repeat = Boolean(better.repeat);
    }
    const bet_batch_data = model.getBetRecordArray(better.bet_batch_data);
    tell(RBFastEvent.S2C_BET_FAST, { bet_batch_data, uid: better.uid });
    this.refreshMore(message);
  }

  private othersBetted(message: Sent): void {
    this.model.refreshRoomRecord(message.bet_data);
    this.refreshMore(message);
    tell(RBFastEvent.S2C_BET_BATCH_FAST, this.model.getBetRecordArray(message.bet_batch_data));
  }

  private repeated(message: Sent): void {
    if (this.isRefused(message)) return;
    this.model.refreshUserData(message.user_data);
    this.model.refreshRoomRecord(message.bet_data);
    tell(RBFastEvent.S2C_REPEAT_BET_FAST);
  }

  private isRefused({ bet_err, bet_total }: Sent): boolean {
    if (toInteger(bet_err) !== REFUSED) return false;
    tell(RBFastEvent.TABLE_REPEAT_BET_ERROR, { bet_total: num2single(toNumber(bet_total)) });
    return true;
  }

  private shown({ room_data, win_options, bet_data, declear_data }: Sent): void {
    const { model } = this;
    model.declearHistory.addHistory(model.declearHistory.read({ d: toRecord(room_data).show_card }));
    model.refreshRoom(room_data);
    model.win_options = toList(win_options);
    model.refreshRoomRecord(bet_data);
    model.refreshDeclearData(declear_data);
    this.roundShown();
    tell(RBFastEvent.S2C_SHOW_FAST);
  }

  private reset(message: Sent): void {
    this.model.refreshRoom(message.room_data);
    this.model.refreshUserData(message.user_data);
    if (toRecord(message.kick_data)[user.uid] !== undefined) this.endAutoPlay();
    this.refreshMore(message);
    tell(RBFastEvent.S2C_RESET_FAST);
  }

  private endAutoPlay(): void {
    if (this.model.userData) this.model.userData.auto = false;
  }

  private _onSwitchRoom({ detail }: BusEvent): void {
    const { room_type, r } = toRecord(detail);
    if (!this.checkRoomType(room_type)) return;
    const rid = toInteger(r);
    if (rid !== undefined && rid !== lobby.roomIDFast) updateLobby({ roomIDFast: rid });
    tell(RBFastEvent.S2C_SWITCH_ROOM_FAST, r);
  }

  /** Also taken while the player sits in no fast room. */
  private _onLeaveSingle({ detail }: BusEvent): void {
    const message = toRecord(detail);
    if (!this.checkRoomID(message.rid) && lobby.roomIDFast !== 0) return;
    this.model.sTime = toReal(message.stime) ?? this.model.sTime;
    tell(RBFastEvent.S2C_LEAVE_SINGLE_FAST, message);
  }

  /** The room's own messages carry its balance themselves. */
  private _onBalance({ detail }: BusEvent): void {
    const message = toRecord(detail);
    if (this.checkRoomID(message.rid)) return;
    this.model.total_fee = num2single(toNumber(message.total_fee));
    if (this.model.userData) this.model.userData.total_fee = this.model.total_fee;
    WalletProxy.Instance.refreshWallet(message);
    tell(GameEvent.S2C_SEND_AVAILABLE_BALANCE);
  }

  private _onWsOpen(): void {
    if (lobby.roomIDFast !== 0) this.sendEnterRoom(lobby.roomIDFast);
  }
}
