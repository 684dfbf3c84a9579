import type { Card } from '#src/Game/client/component/Card';
import type { OwnCountdown } from '#src/Game/client/component/GameHead';
import {
  CARD_HAND_POS_Y,
  CARD_ZINDEX,
  DESK_CARD_SCALE,
  HAND_CARD_SCALE,
  SoundPath,
  WILD_CARD_ZINDEX,
} from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import {
  DEAL,
  DECLARE,
  DROPPED,
  FINISH,
  HAS_LEFT,
  IS_AWAY,
  MATCH,
  OPEN,
  OUT,
  PLAYS,
  READY,
  SPLIT,
  TOSS,
  TURNS,
  WAIT,
  WATCHES,
} from '#src/Game/client/global/rounds';
import { vibrate } from '#src/Game/client/global/vibrate';
import { toNumber, toRecord } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { group } from '../sort/CheckTools';
import type { TableBoard } from '../TableBoard';

const ENDLESS = -99;
/** A player who has only this many seconds of the extra time left is told what to do. */
const HINT_FROM = 20;
/** So low that the tip covers none of the toss's cards. */
const BELOW_TOSS = -140;

const HAND: { readonly x: number; readonly y: number } = { x: 0, y: CARD_HAND_POS_Y };

/** Follows the service through a round, from the wait for players to the turns. */
export class TableRound {
  /** The cards of the toss, shown at the seats until the round goes on. */
  private _orderCards: Card[] = [];

  constructor(private readonly table: TableBoard) {}

  /** Updates the table after any change of the round. `animate`: players come and go in motion. */
  _refreshRoomOpt(animate = true): void {
    const { table } = this;
    const { room, HeadManager, OperationTips } = table;
    const { own } = room;
    const { state } = room.optData;
    if (!own || (own.state === HAS_LEFT && state !== MATCH)) return;

    const isAway = own.state === IS_AWAY && own.res !== OUT;
    const isWatching = own.state === WATCHES;
    // what the player opens later stays open: it may be the way out
    if (isAway && !table.AutoPlayNode.active) {
      PopHelper.Instance.closeAlert();
      PopHelper.Instance.hideTableMenu();
    }
    table.AutoPlayNode.active = isAway;
    table.WaittingNode.active = isWatching && state !== WAIT && state !== MATCH;
    table.OpenDeck.setCountNodeActive(isWatching && state === TURNS);
    table.OpenDeck.updateOpenCardCount(room.recordData.getDiscardCount());
    this.refreshCountdown(own.confirm_state !== READY && own.state !== IS_AWAY);
    if (room.checkDraw()) table.scheduleOnce(tellOfTurn);
    if (!isAsked(room) || (own.state !== PLAYS && !isWatching)) OperationTips.hideOperationTips();
    HeadManager.isPlayHeadAction = animate;
    HeadManager.refresh(room);
    HeadManager.isPlayHeadAction = true;
    for (const card of this._orderCards.splice(0)) table.destoryCard(card);
    if (own.res === DROPPED) this.refreshDropped();

    table.CloseDeck.setLightBorderActive(room.checkDraw());
    table.FinishDeck.setLightBorderActive(room.checkDiscard());
    table.OpenDeck.setLightBorderActive(room.checkDraw() || room.checkDiscard());
    table.BackButton.interactable = state !== TOSS && state !== DEAL;
    table.refreshLabel();
    table.refreshBottomBtns();
    table.offers.refreshDoubleLoseButton();
  }

  // ---- the wait for a round

  /** `mayConfirm`: the player has not said yet that the next round may begin. */
  private refreshCountdown(mayConfirm: boolean): void {
    const { room, play } = this.table;
    const { state } = room.optData;
    if (state === DECLARE) return;
    this.table.closeCountdown();
    const isDeals = play?.cls === PlayType.RUMMY_DEALS;
    if (state === WAIT && isDeals) this.count(LanguageModel.getString('TIPS_WAITING_DEALS'), ENDLESS);
    else if (state === WAIT) this.countDown(LanguageModel.getString('TIPS_WAITING'));
    else if (state === SPLIT) this.countDown(LanguageModel.getString('END_WAIT1'));
    else if (state === MATCH) {
      const { round = 0, ready_switch } = room.roomData;
      const text = isDeals
        ? LanguageModel.getString('TIPS_STARTROOM_DEALS', { round })
        : LanguageModel.getString('END_WAIT1');
      this.countDown(text, mayConfirm && ready_switch);
    }
  }

  private countDown(text: string, showReady = false): void {
    const time = Math.max(0, this.table.room.getCountDown());
    this.count(text, time, showReady);
    tell(GameEvent.SCORE_WINDOW_REFRESH_TIME, { time });
  }
  private count(text: string, seconds: number, showReady = false): void {
    const { _countDownKey, PopLayer } = this.table;
    PopHelper.Instance.showCountdown(
      text,
      seconds,
      _countDownKey,
      undefined,
      undefined,
      PopLayer,
      undefined,
      showReady,
    );
  }

  onReadyBtnClicked(): void {
    const { room, game } = this.table;
    if (room.roomData.ready_switch && room.optData.state === MATCH) game.sendReady();
  }

  // ---- the toss and the deal

  /** A player who has watched so far plays, if the new round's order has a turn for them. */
  private join(): void {
    const { own, optData } = this.table.room;
    if (own?.state !== WATCHES || !optData.order?.includes(user.uid)) return;
    Object.assign(own, { state: PLAYS, res: OPEN });
  }

  _onOrderShow(): void {
    const { table } = this;
    const { room, HeadManager, Table } = table;
    this.join();
    if (!room.checkSelfState()) return;
    this._refreshRoomOpt();
    closeWindows();
    const winner = room.optData.order?.[0] ?? 0;
    this._orderCards = Object.entries(room.orderCard).map(([id, code]) => {
      const uid = Number(id);
      const card = table.createCard(code, true);
      Object.assign(card.node, Table.toLocal(HeadManager.getOrderCardPos(uid)));
      card.node.scale = HAND_CARD_SCALE;
      card.showLightBorder(uid === winner);
      return card;
    });
    const name = room.allUserData.getUserData(winner)?.name;
    const text = HeadManager.isSelf(winner) ? 'TIPS_TOSS_OWN' : 'TIPS_TLOSS';
    table.showText(LanguageModel.getString(text, { name }), BELOW_TOSS);
  }

  _onTableHeadSort(): void {
    const { room, HeadManager } = this.table;
    HeadManager.userSort(room.optData, room.allUserData);
  }

  /**
   * Deals the cards, lays them out by suit, and opens the two piles, one after the other. A reset of the
   * table or another deal removes the cards, and with them the steps that would have followed.
   */
  _onCardShow(): void {
    const { table } = this;
    const { room, Dealer } = table;
    closeWindows();
    table.clearCards();
    this.join();
    this._refreshRoomOpt();
    if (!room.checkSelfState()) {
      table.entry.rebuild();
      return;
    }
    const cards = room.handCards.map((code, i) => {
      const card = table.createCard(code, false);
      card.node.active = false;
      card.node.zIndex = CARD_ZINDEX + i;
      return card;
    });
    Dealer.dealerHandCard(cards, CARD_HAND_POS_Y, () => this.takeHand(cards));
  }

  private takeHand(dealt: readonly Card[]): void {
    const { table } = this;
    for (const card of dealt) table.destoryCard(card);
    table.hand.creatHand(group([table.room.handCards]), HAND);
    table.game.sendSyncCard(table.hand._handFromClient);
    this.openPile();
  }

  private openPile(): void {
    const { table } = this;
    const top = table.room.optData.last?.at(-1);
    if (top === undefined) {
      this.cut();
      return;
    }
    const card = table.createCard(top, false);
    table.openPile.openDeckPushCard(card);
    table.Dealer.dealerOpenDeck(card, table.OpenDeck.getOpenDeckPosInTarget(table.Table), () => this.cut());
  }

  private cut(): void {
    const { table } = this;
    table.openPile._refreshOpenDeckCard();
    table.OpenDeck.setSlotActive(true);
    const card = table.createCard(table.room.roomData.realxcard ?? 0, false);
    card.node.zIndex = WILD_CARD_ZINDEX;
    table._wildCard = card;
    table.Dealer.dealerWildCard(card, table.CloseDeck.getWildCardPosInTarget(table.Table), () =>
      this.finishDeal(),
    );
  }

  private finishDeal(): void {
    const { table } = this;
    for (const card of [...table.hand._cards.flat(), table._wildCard]) card?.refreshWildCard();
    table.openPile._refreshOpenDeckCard();
    table.Dealer.reset();
    table.FinishDeck.setSlotActive(true);
    table.CloseDeck.setSlotActive(true);
    table.CloseDeck.setTipsCards(table.room.roomData.xcard ?? 0);
    table.game.sendCardConfirm(table.hand._handFromClient);
  }

  // ---- turns

  _onStartRoom(): void {
    const { table } = this;
    if (table.room.checkSelfState()) table.sorting.showSortButton();
    table.CardRecorder.active = true;
    this._refreshRoomOpt();
  }

  /** The service has begun or stopped playing for the player whom `detail` names. */
  _onAutoPlay({ detail }: BusEvent): void {
    const { AutoPlayNode, HeadManager } = this.table;
    if (HeadManager.isSelf(toNumber(toRecord(detail).uid))) AutoPlayNode.active = false;
    HeadManager.hideAllCountDown();
    this._refreshRoomOpt();
  }

  _onSelfHeadCountdown({ detail }: BusEvent<OwnCountdown>): void {
    const { room, OperationTips } = this.table;
    if (isAsked(room) && detail?.isFaultTime && detail.countDown <= HINT_FROM)
      OperationTips.showOperationTips(room.optData.cstate ?? 0);
  }

  /** The player is out of the round. A card that the service has discarded may still be in the hand. */
  private refreshDropped(): void {
    const { table } = this;
    const { optData, discardData } = table.room;
    if (optData.state !== TURNS && optData.state !== FINISH && optData.state !== DECLARE) return;
    table.results.updateDeclareFail();
    if (optData.state !== TURNS) table.panel.showDeclare(false);
    const card = discardData.uid === user.uid && table.hand.findCard(discardData.card ?? 0);
    if (card)
      table.hand._outHandCard(card, table.OpenDeck.node, DESK_CARD_SCALE, (out) => table.destoryCard(out));
  }
}

/** The player has to draw or to throw a card. */
const isAsked = (room: RoomModel): boolean => room.checkDraw() || room.checkDiscard();

function closeWindows(): void {
  PopHelper.Instance.closeAlert();
  PopHelper.Instance.hideTableMenu();
  PopHelper.Instance.hideScoreWindow();
  // the result of the vote may have been lost
  PopHelper.Instance.hideSplitPrize();
}

function tellOfTurn(): void {
  AudioHelper.Instance.playEffect(SoundPath.rummy_own_round);
  vibrate();
}
