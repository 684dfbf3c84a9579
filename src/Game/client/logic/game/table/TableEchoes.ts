import type { Card } from '#src/Game/client/component/Card';
import { ScoreMode } from '#src/Game/client/component/scoreRules';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { HAS_LEFT, IS_AWAY } from '#src/Game/client/global/rounds';
import { user } from '#src/Game/client/model/user';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import type { TableBoard } from '../TableBoard';

const FROM_OPEN = 1;

/**
 * Shows every player's moves as the service reports them. The player's own cards have moved already and only
 * come to rest here, unless the service has moved them, or the table was laid out again before the report.
 */
export class TableEchoes {
  constructor(private readonly table: TableBoard) {}

  /** A card was drawn and none thrown yet, so the hand has one card more than usual. */
  private get hasDrawn(): boolean {
    const { hand, room } = this.table;
    return hand._cards.flat().length > (room.roomData.mcard ?? 0);
  }

  // ---- a card is drawn

  _onDraw(): void {
    const { table } = this;
    const { uid, dt } = table.room.drawData;
    table.round._refreshRoomOpt();
    play(SoundPath.common_draw);
    if (table.room.checkOptUser()) {
      PopHelper.Instance.hideWaiting(true);
      this.takeCard(dt === FROM_OPEN);
    } else if (dt === FROM_OPEN) this.showOpenDraw(uid ?? 0);
    else {
      const { CloseDeck, HeadManager } = table;
      CloseDeck.otherUserDrawCloseAction(HeadManager.getHeadPosInTarget(CloseDeck.node, uid ?? 0));
    }
  }

  private takeCard(fromOpen: boolean): void {
    const { table } = this;
    const { hand, actions, CloseDeck, OpenDeck } = table;
    // the service may report the same draw twice
    if (this.hasDrawn) return;
    const card = fromOpen ? this.takeOpenCard() : table.createCard(table.room.drawData.card ?? 0, true);
    if (fromOpen) OpenDeck.alignmentToOpen(card.node);
    else CloseDeck.alignmentToClose(card.node);
    hand._pushNewCard(card, () => {
      actions.drawTipsAnimation();
      hand.setFinishCard(hand._checkFinish());
      table.game.sendSyncCard(hand._handFromClient);
    });
    if (fromOpen) table.openPile._refreshOpenDeckCard();
  }

  /** The top card of the pile, if that is the drawn one. */
  private takeOpenCard(): Card {
    const { table } = this;
    const { card: code = 0 } = table.room.drawData;
    const top = table.openPile.openDeckPopCard();
    if (top?.idx16 === code) return top;
    table.destoryCard(top);
    return table.createCard(code, true);
  }

  private showOpenDraw(uid: number): void {
    const { table } = this;
    const card = this.takeOpenCard();
    const seat = table.HeadManager.getHeadPosInTarget(table.Table, uid);
    table.OpenDeck.otherUserDrawOpenAction(card, seat, () => table.destoryCard(card));
    table.openPile._refreshOpenDeckCard();
  }

  // ---- a card is thrown

  _onDiscard(): void {
    const { table } = this;
    const { room, hand } = table;
    const { uid = 0, card: code = 0 } = room.discardData;
    table.round._refreshRoomOpt();
    play(SoundPath.common_discard);
    if (uid !== user.uid) {
      this.showDiscard(uid, code);
      return;
    }
    const state = room.allUserData.getUserData(uid)?.state;
    const isStillHere = state === IS_AWAY || this.hasDrawn;
    if (isStillHere && !table.actions._out2Open_Client(code)) hand._handFromClient = room.declearCards;
    table._operateCard = undefined;
    table.openPile._refreshOpenDeckCard();
    hand.creatHand(hand._handFromClient);
    if (state === undefined || state === HAS_LEFT) {
      PopHelper.Instance.showScoreWindow(ScoreMode.LEFT);
    }
  }

  private showDiscard(uid: number, code: number): void {
    const { table } = this;
    const card = table.createCard(code, true);
    const seat = table.HeadManager.getHeadPosInTarget(table.Table, uid);
    table.openPile.receive(card, (land) => table.OpenDeck.otherUserDiscardAction(card, seat, land));
  }

  // ---- a player finishes, and all declare

  _onFinish(): void {
    const { table } = this;
    const { room, hand, panel } = table;
    const { uid = 0, card: code = 0 } = room.finishData;
    const isOwn = room.checkOptUser();
    table.round._refreshRoomOpt();
    play(SoundPath.common_discard);
    if (isOwn) {
      if (this.hasDrawn) table.actions._out2Finish_Client(code);
      hand.creatHand(hand._handFromClient);
    } else {
      const card = table.createCard(code, false);
      const seat = table.HeadManager.getHeadPosInTarget(table.Table, uid);
      table._operateCard = card;
      table.FinishDeck.otherUserFinishAction(card, seat);
    }
    panel.showDeclare(isOwn);
    if (isOwn) table.emoji.hideEmojiUI();
  }

  _onDeclearSuccess(): void {
    const { room, round, panel } = this.table;
    if (!room.checkSelfState()) return;
    round._refreshRoomOpt();
    const hasDeclared = room.checkIsDeclear();
    panel.showDeclare(!hasDeclared);
    if (hasDeclared) PopHelper.Instance.showScoreWindow(ScoreMode.DECLARED);
  }
}

const play = (sound: SoundPath): void => void AudioHelper.Instance.playEffect(sound);
