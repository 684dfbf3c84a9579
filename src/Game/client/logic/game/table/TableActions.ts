import { type Seconds, tween, tweens } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import type { Pile } from '#src/Game/client/component/deck/Pile';
import type { CardCode } from '#src/Game/client/global/cards';
import { GroupHelper } from '#src/Game/client/global/GameHelper';
import { MoveGate } from '#src/Game/client/global/MoveGate';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { FINISH, TURNS } from '#src/Game/client/global/rounds';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { TableBoard } from '../TableBoard';

const [FROM_CLOSED, FROM_OPEN] = [0, 1];

/** How long a draw may take before the waiting indicator shows. */
const WAITING: Seconds = 0.4;
const TIP: Seconds = 3;
const TIP_GAP = 10;

/** The player's own moves. The service answers each with news that bring the table up to date. */
export class TableActions {
  private readonly gate = new MoveGate();

  constructor(private readonly table: TableBoard) {}

  // ---- taps on the piles

  onCloseDeckClicked(): void {
    const { room, CloseDeck } = this.table;
    if (room.checkDrawClose()) this.draw(FROM_CLOSED, CloseDeck);
    else this.explain(CloseDeck, 'TIPS_CARD', 'TIPS_WAIT');
  }

  onOpenDeckClicked(): void {
    const { room, OpenDeck } = this.table;
    if (room.checkDrawOpen()) this.draw(FROM_OPEN, OpenDeck);
    else if (room.checkDraw()) this.table.showTips('TIPS_JOKER');
    else this.explain(OpenDeck, 'TIPS_CARD', 'TIPS_WAIT');
  }

  /** A tap on the empty slot only explains it. */
  onFinishDeckClicked(): void {
    const { room, FinishDeck } = this.table;
    this.explain(FinishDeck, room.checkDraw() ? 'TIPS_BEFOR' : 'TIPS_SELECT', 'TIPS_TURN');
  }

  onClickWildCard(): void {
    if (this.table.room.optData.state === TURNS) this.table.CloseDeck.showWildTips();
  }

  private draw(from: number, pile: Pile): void {
    if (!this.passGate()) return;
    const { OperationTips, CloseDeck, OpenDeck, game } = this.table;
    OperationTips.hideOperationTips();
    // shows at once that the tap counts; the card comes with the service's message
    for (const choice of [CloseDeck, OpenDeck]) choice.setLightBorderActive(false);
    game.sendDraw(from);
    PopHelper.Instance.showWaiting(WAITING, pile.node.toWorld());
  }

  /** Tells why a tap does nothing: the text `own` in the player's turn, `others` in another player's. */
  private explain(pile: Pile, own: string, others: string): void {
    const { room } = this.table;
    if (room.optData.state === TURNS) this.showDeckTips(pile, room.checkOptUser() ? own : others);
  }

  showDeckTips({ node }: Pile, text: string): void {
    const { DeckTips, DeckTipsLabel } = this.table;
    DeckTipsLabel.text = LanguageModel.getString(text);
    DeckTips.x = node.x;
    DeckTips.y = node.y - node.height / 2 - TIP_GAP;
    DeckTips.active = true;
    tweens.stopTarget(DeckTips);
    tween(DeckTips).delay(TIP).set({ active: false }).start();
  }
  hideDeckTips(): void {
    tweens.stopTarget(this.table.DeckTips);
    this.table.DeckTips.active = false;
  }

  // ---- discarding

  onDiscardClicked(): void {
    const card = this.pickedCard();
    if (card && this.passGate()) this.discard(card);
  }

  /** Discards a card that was dragged to the pile. */
  _out2Open(card: Card): void {
    const isHeld = this.table.hand._getCardIndex(card) !== null;
    if (!isHeld) console.log('[Rummy Game Error:_out2Open]:can not find operate card!');
    else if (this.passGate()) this.discard(card);
    else this.table.hand.redraw();
  }

  /** Lays down a card that the service has discarded for the player, if the hand has it. */
  _out2Open_Client(code: CardCode): boolean {
    const card = this.table.hand.findCard(code);
    if (card) this.throwOpen(card);
    return card !== undefined;
  }

  private discard(card: Card): void {
    this.throwOpen(card);
    this.table.game.sendDiscard(card.idx16, this.table.hand._handFromClient);
  }

  private throwOpen(card: Card): void {
    this.takeOut(card);
    this.table.openPile.receive(card, (land) => this.table.OpenDeck.selfDisCardAction(card, land));
  }

  // ---- finishing

  onFinishClicked(): void {
    const card = this.pickedCard();
    if (card) this.showFinishAlert(card, () => this.finish(card));
  }

  /** Finishes with a card that was dragged to the slot. Without a confirmation, the card goes back. */
  _out2Finish(card: Card): void {
    const { hand } = this.table;
    this.showFinishAlert(
      card,
      () => this.finish(card),
      () => hand.redraw(),
    );
  }

  /** Asks unless the hand wins without that card. */
  private showFinishAlert(card: Card, confirm: () => void, cancel = () => {}): void {
    if (this.table.hand.winsWithout(card)) {
      confirm();
      return;
    }
    PopHelper.Instance.showAlert({
      title: LanguageModel.getString('TABLE_FINISH'),
      content: this.warning,
      isRisky: true,
      leftTitle: LanguageModel.getString('TABLE_BTN_NO'),
      rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
      leftCallFunc: cancel,
      rightCallFunc: confirm,
      cancelCallFunc: cancel,
    });
  }

  /** The question about a hand that can't win, with what it would cost. */
  private get warning(): string {
    const { exits } = this.table;
    return exits.withLoss('TABLE_FIN', FINISH) ?? LanguageModel.getString('GAME_FRAUD_FINISH_TIP');
  }

  /** The turn may have passed while the player was asked. */
  private finish(card: Card): void {
    const { room, hand, game } = this.table;
    if (!hand._getCardIndex(card)) {
      console.log('[Rummy Game Error:_out2Finish]:can not find operate card!');
    } else if (room.checkDiscard() && this.passGate()) {
      this.putOnSlot(card);
      game.sendFinish(card.idx16, hand._handFromClient);
    } else hand.redraw();
  }

  /** Lays down a card that the service has put on the finish slot already. */
  _out2Finish_Client(code: CardCode): void {
    const card = this.table.hand.findCard(code);
    if (card) this.putOnSlot(card);
  }

  private putOnSlot(card: Card): void {
    this.takeOut(card);
    this.table._operateCard = card;
    this.table.FinishDeck.selfFinishAction(card);
  }

  // ---- declaring

  /** Warns a finisher whose hand isn't complete, and others who would pay more than they need to. */
  onDeclareClicked(): void {
    const { room, hand, maxScore } = this.table;
    const { xcard = 0, mcard = 0 } = room.roomData;
    const groups = hand._handFromClient;
    const declare = () => {
      if (this.passGate()) this.table.game.sendDeclear(hand._handFromClient);
    };
    if (room.optData.state === FINISH) {
      if (GroupHelper.getTotalScore(groups, xcard, maxScore, mcard) === 0) declare();
      else {
        PopHelper.Instance.showAlert({
          content: this.warning,
          leftTitle: LanguageModel.getString('TABLE_BTN_YES'),
          rightTitle: LanguageModel.getString('TABLE_BTN_NO'),
          leftCallFunc: declare,
        });
      }
    } else if (GroupHelper.isBestDeclare(groups, xcard, maxScore, mcard)) declare();
    else {
      PopHelper.Instance.showAlert({
        content: LanguageModel.getString('TIPS_DECLARE_CONFIRM'),
        leftTitle: LanguageModel.getString('TABLE_DECLARE'),
        rightTitle: LanguageModel.getString('ALERT_BTN_CHECK'),
        leftCallFunc: declare,
      });
    }
  }

  // ----

  /** Points out the card that was just drawn. */
  drawTipsAnimation(): void {
    const { room, hand } = this.table;
    hand.findCard(room.drawData.card ?? 0)?.drawTipAnimation();
  }

  reset(): void {
    this.gate.reset();
  }

  private passGate(): boolean {
    const { state, cstate, curr, circle } = this.table.room.optData;
    return this.gate.pass(state, cstate, curr, circle);
  }

  private pickedCard(): Card | undefined {
    const { room, hand } = this.table;
    const [card, ...others] = hand._selectCards;
    return room.checkDiscard() && others.length === 0 ? card : undefined;
  }

  private takeOut(card: Card): void {
    this.table.OperationTips.hideOperationTips();
    this.table.hand.release(card);
  }
}
