import { CUT } from '#src/Game/client/component/Dealer';
import { ScoreMode } from '#src/Game/client/component/scoreRules';
import type { CardCode } from '#src/Game/client/global/cards';
import {
  DESK_CARD_SCALE,
  DESK_CARD_SCALE_WILD,
  TOTAL_GAME_SCORE,
  WILD_CARD_ZINDEX,
} from '#src/Game/client/global/enum/game/Const';
import { GroupHelper } from '#src/Game/client/global/GameHelper';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { DEAL, DECLARE, FINISH, SPLIT, TURNS } from '#src/Game/client/global/rounds';
import { toInteger } from '#src/Game/client/model/common/record';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { user } from '#src/Game/client/model/user';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { AutoSort } from '../sort/AutoSort';
import { group } from '../sort/CheckTools';
import type { TableBoard } from '../TableBoard';
import { arrange } from './handEdits';

/** The phases in which the dealt cards are on the table. */
const DEALT: readonly (number | undefined)[] = [DEAL, TURNS, FINISH, DECLARE];

/** Updates the table when somebody enters the room, and all of it when the player does, or comes back. */
export class TableEntry {
  /** The seats and the sorter have been set up for this room. */
  private _init = false;

  constructor(private readonly table: TableBoard) {}

  /** Called when the player leaves, as the next room needs its own seats and sorter. */
  reset(): void {
    this._init = false;
  }

  _onEnterRoom({ detail: uid }: BusEvent): void {
    const { table } = this;
    table.sorting.refreshToggle();
    this.setUp();
    if (toInteger(uid) !== user.uid) {
      table.round._refreshRoomOpt();
      return;
    }
    const { state } = table.room.optData;
    table.exits.endSwitch();
    PopHelper.Instance.closeAlert();
    table.HeadManager.hideAllCountDown();
    if (state === FINISH || state === DECLARE) table.clearCards();
    else table.resetAll();
    table.HeadManager.userSort(table.room.optData, table.room.allUserData);
    if (DEALT.includes(state)) this.rebuild();
    if (state === SPLIT) PopHelper.Instance.showSplitPrize(table.room);
    else PopHelper.Instance.hideSplitPrize();
    table.round._refreshRoomOpt(false);
    table.results.showEnd();
  }

  private setUp(): void {
    if (this._init) return;
    const { table } = this;
    const { max = 0, mcard = 0 } = table.room.roomData;
    this._init = true;
    table.HeadManager.refreshUserCount(max, table.emoji);
    AutoSort.Instance.init(TOTAL_GAME_SCORE, mcard);
  }

  /** Lays out the cards of the running round, also for a player who only watches. */
  rebuild(): void {
    const { table } = this;
    const { room } = table;
    GroupHelper.setIsShowWildCard(true);
    for (const pile of [table.CloseDeck, table.FinishDeck, table.OpenDeck]) pile.setSlotActive(true);
    this.layCutCard();
    table.openPile._refreshOpenDeckCard();
    table.CardRecorder.active = true;
    if (room.checkSelfState()) {
      table.sorting.showSortButton();
      table.hand.creatHand(handOf(room));
      // the cards were dealt while the player was away
      if (room.syncCard.length === 0 && table.sorting.isAutoSort) table.game.sendAutoSort();
    }
    this.layFinishCard();
    this.showDeclaration();
  }

  private layCutCard(): void {
    const { table } = this;
    const card = table.createCard(table.room.roomData.realxcard ?? 0, true);
    Object.assign(card.node, table.CloseDeck.getWildCardPosInTarget(table.Table));
    card.node.zIndex = WILD_CARD_ZINDEX;
    card.node.scale = DESK_CARD_SCALE_WILD;
    card.flipCard(0.1, CUT);
    table._wildCard = card;
    table.CloseDeck.setTipsCards(table.room.roomData.xcard ?? 0);
  }

  private layFinishCard(): void {
    const { table } = this;
    const { fcard } = table.room.roomData;
    const isFinished = [FINISH, DECLARE].some((state) => state === table.room.optData.state);
    if (!isFinished || !fcard) return;
    const card = table.createCard(fcard, true);
    Object.assign(card.node, table.FinishDeck.getFinishDeckPosInTarget(table.Table));
    card.node.scale = DESK_CARD_SCALE;
    table._operateCard = card;
  }

  /** First the finisher declares, then everybody else who holds cards. */
  private showDeclaration(): void {
    const { room, panel } = this.table;
    const { state } = room.optData;
    const hasDeclared = room.checkIsDeclear();
    if (state === FINISH) panel.showDeclare(room.checkOptUser());
    if (state !== DECLARE) return;
    panel.showDeclare(room.checkSelfState() && !hasDeclared);
    if (hasDeclared) PopHelper.Instance.showScoreWindow(ScoreMode.DECLARED);
  }
}

/** The hand as the player has arranged it, with the cards that came or went since then; else by suit. */
function handOf({ syncCard, handCards }: RoomModel): CardCode[][] {
  if (syncCard.length === 0) return group([handCards]);
  return handCards.length > 0 ? arrange(handCards, syncCard) : syncCard;
}
