import { app, loop, type Milliseconds, type Seconds } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { ErrorCodeEvent, GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { DEAL, MATCH, TURNS, WAIT, WON } from '#src/Game/client/global/rounds';
import { vibrate } from '#src/Game/client/global/vibrate';
import { offerFundsOrLeave } from '#src/Game/client/logic/leaveTable';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { EventHelper, type Events, hear, hearNoMore } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { HAND_SIGN } from '../component/TP_Eff_Win';
import type { TeenPattiUI } from '../ui/game/TeenPattiUI';
import { Duels } from './Duels';
import { Exits } from './Exits';
import { COMPARE, DEPOSIT } from './states';
import { checkCardType } from './TeenPattiCheckTools';
import { TeenPattiModel } from './TeenPattiModel';
import { TeenPattiProxy } from './TeenPattiProxy';
import type { UserData } from './TeenPattiStruct';

/** How long the end of a deal is seen before its result shows. */
const RESULT_DELAY: Seconds = 0.8;
/** How long dealing takes: `start`, and `each` for every player. */
const FLIGHT: { readonly start: Seconds; readonly each: Seconds } = { start: 1.2, each: 0.9 };
const ENDLESS: Seconds = -99;
const POT_FULL = 1;
/** How long the sign of a full pot is alone on the table. */
const FULL_SIGN: Seconds = 1;
/** Where the texts between deals cover nothing. */
const OVER_POT = { x: 0, y: 158 };

/** The texts over the table between deals, by `RoomState`. One that isn't endless counts down. */
const BREAKS: Readonly<Record<number, readonly [text: string, isEndless: boolean]>> = {
  [WAIT]: ['TIPS_WAITING_DEALS', true],
  [MATCH]: ['END_WAIT1', false],
};

/** Decides what the Teen Patti table shows. It only follows the service, which judges the game. */
export class TeenPattiLogic {
  /** The stake that the player has chosen by the switch: 0 the same again, 1 the raise. */
  wagerType = 0;
  /** True from the result of a deal to the next one: hands that were shown stay open. */
  isShowResetCard = false;

  readonly duels = new Duels(this);
  readonly exits = new Exits(this);

  /** The id of the room that this table shows. `lobby` may already have the next one. */
  private _room = 0;
  /** The service has let the player into this room, and said who sits there. */
  private _isEntered = false;
  /** Until this `loop.time`, effects cover the place of the texts between deals. */
  private coveredUntil: Milliseconds = 0;

  /** What the service tells of the room, what other screens ask of it, and what was refused. */
  private readonly events: Events = {
    [GameEvent.S2C_ENTER_ROOM]: this._onEnterRoom,
    [GameEvent.S2C_SWITCH_ROOM]: this._onSwitchRoom,
    [GameEvent.S2C_CARD_SHOW]: this._onCardShow,
    [GameEvent.S2C_CARD_CONFIRM]: this._refreshRoomOpt,
    [GameEvent.S2C_START_ROOM]: this._onStartRoom,
    [GameEvent.S2C_SEE_CARD]: this._onSeeCard,
    [GameEvent.S2C_WAGER]: this._onWager,
    [GameEvent.S2C_INITIATE_COMPARE]: (event) => this.duels._onInitiateCompare(event),
    [GameEvent.S2C_CONFIRM_COMPARE]: (event) => this.duels._onConfirmCompare(event),
    [GameEvent.S2C_DROP]: this._onDrop,
    [GameEvent.S2C_LEAVE]: this._onLeave,
    [GameEvent.S2C_RESET]: this._onReset,

    [GameEvent.S2C_INITIATE_RECHARGE]: this._refreshRoomOpt,
    [GameEvent.S2C_FINISH_RECHARGE]: this._refreshRoomOpt,
    [GameEvent.S2C_RECHARGE_AMOUNT]: ({ detail }) =>
      this.view.deposit.offer(toNumber(toRecord(detail).recharge_amount)),
    [GameEvent.HIDLE_ADD_CASH]: () => this.view.deposit.hidleAddcash(),
    [GameEvent.S2C_SEND_AVAILABLE_BALANCE]: () => this.view.refreshWallet(),

    [GameEvent.UPDATE_JOKER_CARD]: ({ detail }) => this.view.seats.setJokerCard(detail),
    [GameEvent.S2C_EXPRESSION]: this._onExpression,
    [GameEvent.TABLE_REFRESH_TABLE]: ({ detail }) => this._onRefreshTable(detail),

    [GameEvent.S2C_LEAVE_SINGLE]: (event) => this.exits._onLeaveSingle(event),
    [GameEvent.S2C_DISMISS_ROOM]: (event) => this.exits._onDismiss(event),
    ErrorCode13: offerFundsOrLeave,
    [GameEvent.TABLE_LEAVE_ROOM]: ({ detail }) => this.exits.leaveRoom(detail?.isRecharge),
  };

  constructor(readonly view: TeenPattiUI) {
    this.bindEvent();
  }

  bindEvent(): void {
    hear(this, this.events);
    app.add('shown', this._onRefreshTable, this);
    this.bindRoom();
  }
  unbindEvent(): void {
    hearNoMore(this);
    app.removeTarget(this);
  }
  private bindRoom(): void {
    const { Global } = EventHelper.Instance;
    Global.unbind(ErrorCodeEvent.ERROR_EVENT_106 + this._room, this.exits.tellOfTimeLimit, this);
    this._room = this.roomID;
    this._isEntered = false;
    Global.bind(ErrorCodeEvent.ERROR_EVENT_106 + this._room, this.exits.tellOfTimeLimit, this);
  }

  get roomID(): number {
    return TeenPattiProxy.Instance.roomID;
  }
  get model(): TeenPattiModel {
    return TeenPattiModel.Instance;
  }

  // ---- who sits where

  /** Player ids by seat, the player's own first; 0 is an empty seat. */
  getOrder(): number[] {
    const { join_order = [] } = this.model.optData;
    const own = Math.max(0, join_order.indexOf(user.uid));
    return [...join_order.slice(own), ...join_order.slice(0, own)];
  }
  getSeatIndexByUid(uid: number): number {
    return uid ? this.getOrder().indexOf(uid) : -1;
  }
  getUserDataBySeatIndex(seat: number): UserData | null {
    return this.model.allUserData.getUserData(this.getOrder()[seat] ?? 0);
  }
  /** The seats of those who play the running deal. */
  getDealerSeatIndex(): number[] {
    const { order = [] } = this.model.optData;
    return [...this.getOrder().entries()].flatMap(([seat, uid]) =>
      uid && order.includes(uid) ? [seat] : [],
    );
  }
  getDSeatUid(): number | undefined {
    return this.model.optData.order?.at(-1);
  }
  getOptUid(): number | undefined {
    const { order, curr } = this.model.optData;
    return order?.[curr ?? -1];
  }
  getPlayingUserCount(): number {
    const { optData, allUserData } = this.model;
    return (optData.join_order ?? []).filter((uid) => allUserData.getUserData(uid)?.isPlaying).length;
  }
  getPlayerCards(): readonly CardCode[] {
    return this.model.getPlayerData()?.hand ?? [];
  }

  // ---- what the player may do

  checkPacked(): boolean {
    return this.model.checkOptUser() && this.model.getPlayerData()?.isPlaying === true;
  }
  checkShow(): boolean {
    return this.checkPacked() && this.model.getPlayerData()?.can_compare === true;
  }
  checkWager(): boolean {
    const { min_fee, max_fee } = this.model.getPlayerData() ?? {};
    return this.checkPacked() && Boolean(min_fee || max_fee);
  }
  /** Players may look at their cards at any time of the deal. */
  checkSeeCard(): boolean {
    const own = this.model.getPlayerData();
    if (!own?.isPlaying || own.hasLooked || own.hand.length > 0) return false;
    return [TURNS, COMPARE, DEPOSIT].some((state) => state === this.model.optData.state);
  }
  isSeeCard(): boolean {
    const own = this.model.getPlayerData();
    return own?.isPlaying === true && own.hasLooked && own.hand.length > 0;
  }

  setWagerType(type: number): void {
    this.wagerType = type;
    this.view.actions.refreshButton();
  }
  getWagerNumber(): number {
    const own = this.model.getPlayerData();
    return [own?.min_fee, own?.max_fee][this.wagerType] ?? 0;
  }

  // ---- the table as the service has it

  /** Draws seats and buttons anew, unless the player has to go. */
  _refreshRoomOpt(): void {
    if (this.exits.isLeaving || (this._isEntered && this.exits.followKick())) return;
    this.showBreak();
    this.view.seats.refreshHead();
    this.view.deposit.follow();
    this.view.actions.refreshButton();
    this.view.actions.refreshWager();
  }

  private readonly showBreak = (): void => {
    const { view } = this;
    const [text, isEndless] = BREAKS[this.model.optData.state ?? 0] ?? [];
    const wait = this.coveredUntil - loop.time;
    this.closeCountdown();
    view.unschedule(this.showBreak);
    if (!text || this.exits.isLeaving) return;
    if (wait > 0) {
      view.scheduleOnce(this.showBreak, wait / 1000);
      return;
    }
    const seconds = isEndless ? ENDLESS : this.model.getCountDown();
    PopHelper.Instance.showCountdown(
      LanguageModel.getString(text),
      seconds,
      this._room,
      undefined,
      undefined,
      view.PopLayer,
      OVER_POT,
    );
  };
  /** Called when an effect begins that covers the texts between deals for this long. */
  cover(seconds: Seconds): void {
    this.coveredUntil = loop.time + 1000 * seconds;
    this.showBreak();
  }
  closeCountdown(): void {
    PopHelper.Instance.closeCountdown(this._room);
  }

  _onEnterRoom({ detail }: BusEvent): void {
    const isOwn = toNumber(toRecord(detail).uid) === user.uid;
    if (isOwn) {
      this._isEntered = true;
      this.view.resetAll();
      // a move that was made after the request may still count
      if (!TeenPattiProxy.Instance.isMovePending) this.view.actions.reset();
      this.view.deposit.resume();
    }
    this._refreshRoomOpt();
    if (this.exits.isLeaving) return;
    if (isOwn) this.rebuild();
    this.view.refreshTopInfo();
  }

  /** Lays out the table as it is, also after a reconnect or a reload. */
  private rebuild(): void {
    const { view } = this;
    const { state = WAIT } = this.model.optData;
    if (state === COMPARE) this.duels.resume();
    view.dealing.isPlay = state === DEAL;
    view.seats.refreshHead();
    view.refreshWallet();
    if (state === MATCH) this.showLastHands();
    if (state <= MATCH) return;
    view.refreshBonus();
    view.pot.reconnectChip();
  }

  private showLastHands(): void {
    const { allUserData, optData, resetData } = this.model;
    const { seats, effects } = this.view;
    const players = [...allUserData.userMap];
    this.isShowResetCard = true;
    seats.showHandCard(new Map(players.map(([uid, { hand }]) => [uid, hand])));
    for (const [uid, { res }] of players)
      if (res === WON) seats.head(this.getSeatIndexByUid(uid))?.showCrown();
    const won = resetData.dl === optData.dl && resetData.bonus.get(user.uid);
    if (won) effects.showGetMoney(won);
  }

  /** By now, `roomID` is that of the new room. */
  _onSwitchRoom(): void {
    this.closeCountdown();
    this.bindRoom();
    TeenPattiProxy.Instance.sendEnterRoom(this._room);
  }

  /** If the service was busy, the table stays as it is until the player is let in. */
  _onRefreshTable(why?: 'busy'): void {
    if (this.exits.isLeaving) return;
    if (why !== 'busy') this.view.resetAll();
    this.view.setRefreshCountDown();
    TeenPattiProxy.Instance.sendEnterRoom(this._room);
  }

  // ---- a deal

  _onCardShow(): void {
    const { view } = this;
    view.resetAll();
    view.actions.reset();
    PopHelper.Instance.closeAlert();
    PopHelper.Instance.hideTableMenu();
    this.isShowResetCard = false;
    this._refreshRoomOpt();
    if (this.exits.isLeaving) return;
    const seats = this.getDealerSeatIndex();
    view.dealing.playDealerAnimation(seats);
    const confirm = () => TeenPattiProxy.Instance.sendCardConfirm();
    view.scheduleOnce(confirm, FLIGHT.start + FLIGHT.each * seats.length);
    view.refreshTopInfo();
  }

  _onStartRoom(): void {
    this.view.dealing.stop();
    this.view.seats.resetAllCardPos();
    this._refreshRoomOpt();
    this.soundTurn();
  }
  _onLeave(): void {
    this.duels._onLeave();
    this._refreshRoomOpt();
    this.soundTurn();
  }
  _onDrop(): void {
    this.view.actions.isRecharge = true;
    this._refreshRoomOpt();
    PopHelper.Instance.hideWaiting(true);
    this.view.deposit.hidleAddcash();
  }

  _onSeeCard({ detail }: BusEvent): void {
    const { view } = this;
    const isOwn = toNumber(toRecord(detail).uid) === user.uid;
    this._refreshRoomOpt();
    if (!isOwn) return;
    PopHelper.Instance.hideWaiting(true);
    view.SeeButton.node.active = false;
    view.playAudio(SoundPath.tp_seen);
    view.effects.playOutAnimation(() => {
      const cards = this.getPlayerCards();
      view.effects.playInAnimation(cards, () => {
        if (cards.length) view.effects.playSeeCardEffect(checkCardType(cards));
      });
    });
  }

  _onWager({ detail }: BusEvent): void {
    const { view } = this;
    const { uid, min_fee } = toRecord(detail);
    const staker = this.model.allUserData.getUserData(toNumber(uid));
    view.SubButton.checked = true;
    this.wagerType = 0;
    this._refreshRoomOpt();
    PopHelper.Instance.hideWaiting(true);
    if (this.isOwnTurn) this.tellOfTurn();
    else view.deposit.hidleAddcash();
    if (!staker) return;
    if (staker.uid === user.uid) view.AutoWagerButton.checked = false;
    const seat = this.getSeatIndexByUid(toNumber(uid));
    view.pot.playWager(seat, staker.fee ?? 0, toNumber(min_fee), staker.tp_state ?? 0);
  }

  /** The result shows a little later, by what the model says then. */
  _onReset(): void {
    this.view.plan(() => this.showResult(), RESULT_DELAY);
  }
  private showResult(): void {
    const { view, model } = this;
    view.actions.isRecharge = true;
    view.actions.isVsSelf = false;
    const { bonus, hand_card, reset_type } = model.resetData;
    const isFull = reset_type === POT_FULL;
    const hand = hand_card.get(user.uid) ?? [];
    const won = bonus.get(user.uid);
    const hasWon = won !== undefined && hand.length > 0;
    const signs = (isFull ? FULL_SIGN : 0) + (hasWon ? HAND_SIGN : 0);
    this._refreshRoomOpt();
    this.cover(signs);
    this.isShowResetCard = true;
    const winners = [...bonus].map(([uid, amount]) => ({ seat: this.getSeatIndexByUid(uid), amount }));
    if (isFull) view.effects.showPoolFull();
    const celebrate = () => view.effects.showWinAnimation(checkCardType(hand), 0);
    if (hasWon) view.plan(celebrate, isFull ? FULL_SIGN : 0);
    if (isFull && won) view.plan(() => view.effects.showGreatWin(won), signs);
    view.BonusLabel.text = '0';
    view.pot.playWinAnimation(
      winners.map(({ seat }) => seat),
      winners.map(({ amount }) => amount),
    );
    view.seats.showHandCard(hand_card);
    model.allUserData.kickList = new Map();
  }

  private get isOwnTurn(): boolean {
    return this.model.checkOptUser() && this.model.optData.state === TURNS;
  }
  private soundTurn(): void {
    if (this.isOwnTurn) this.view.playAudio(SoundPath.rummy_own_round);
  }
  tellOfTurn(): void {
    this.view.playAudio(SoundPath.rummy_own_round);
    vibrate();
  }

  _onExpression({ detail }: BusEvent): void {
    const { send_uid, receive_uid, expression_index } = toRecord(detail);
    const [from, to] = [send_uid, receive_uid].map((uid) => this.getSeatIndexByUid(toNumber(uid)));
    if (to !== undefined && to >= 0 && from !== undefined)
      this.view.emoji.playEmojiSpine(from, to, toNumber(expression_index));
  }
}
