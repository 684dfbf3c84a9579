import type { Button, Seconds } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { MoveGate } from '#src/Game/client/global/MoveGate';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { DEAL, PLAYS, TOSS, TURNS } from '#src/Game/client/global/rounds';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { DEPOSIT } from '../../../model/states';
import { TeenPattiProxy } from '../../../model/TeenPattiProxy';
import type { TeenPattiUI } from '../TeenPattiUI';

/** How long after a tap a ring appears, if the move is still unanswered. */
const RING: Seconds = 0.4;

/** What the player can do in a deal. */
export class ActionBar {
  /** The deposit to offer has been asked for in this turn, or needn't be: the bar can show at once. */
  isRecharge = false;
  /** The player was asked for a show in this deal: the bar can show at once, too. */
  isVsSelf = false;
  private readonly gate = new MoveGate(Number.POSITIVE_INFINITY);
  /** Unlike `gate`, it passes again if a move stays unanswered for long. */
  private readonly doubts = new MoveGate();
  private readonly looks = new MoveGate();

  constructor(private readonly ui: TeenPattiUI) {}

  /** Also while the turn waits for a deposit, as the player may still pack. Not if no opponent is left. */
  get isOwnTurn(): boolean {
    const { logic } = this.ui;
    const { state } = logic.model.optData;
    const isRunning = state === TURNS || state === DEPOSIT;
    return isRunning && logic.checkPacked() && logic.getPlayingUserCount() > 1;
  }
  private passGate(): boolean {
    const { logic } = this.ui;
    const { curr, circle, state, dl } = logic.model.optData;
    const step = [curr, circle, state, dl];
    const isFirst = this.gate.pass(...step);
    const isLate = this.doubts.pass(...step) && !isFirst;
    // the service may have lost the move: its answer shows whether it has, and lets the next tap through
    if (isLate) TeenPattiProxy.Instance.sendEnterRoom(logic.roomID);
    return isFirst;
  }

  /** Lets all moves through again: earlier ones have been answered, or never will be. */
  reset(): void {
    for (const gate of [this.gate, this.doubts, this.looks]) gate.reset();
  }

  refreshButton(): void {
    const { ui } = this;
    const { state } = ui.logic.model.optData;
    if (!this.isOwnTurn) {
      this.isRecharge = false;
      ui.Bottom.active = false;
    } else if (this.isRecharge || this.isVsSelf) {
      this.showBottom();
    } else {
      this.isRecharge = true;
      ui.deposit.ask();
    }
    ui.SeeButton.node.active = ui.logic.checkSeeCard();
    ui.BackButton.interactable = state !== TOSS && state !== DEAL;
  }

  /** Shows the bar, but only in the player's own turn. */
  showBottom(): void {
    const { ui } = this;
    const { logic } = ui;
    const own = logic.model.getPlayerData();
    if (!own || !this.isOwnTurn) return;
    const { min_fee, max_fee, can_compare } = own;
    const isPlaying = own.state === PLAYS;
    const hasOneStake = min_fee === max_fee;
    ui.Bottom.active = true;
    ui.PackButton.interactable = isPlaying;
    ui.ShowButton.interactable = can_compare === true;
    const isShow = logic.getPlayingUserCount() <= 2;
    ui.Font_Show.active = isShow;
    ui.Font_Side_Show.active = !isShow;
    for (const button of [ui.CallorBlind, ui.CallorBlindTwo]) button.interactable = isPlaying;
    ui.AddButton.interactable = !hasOneStake && logic.wagerType === 0;
    ui.AddButton.checked = hasOneStake || logic.wagerType === 1;
    ui.SubButton.interactable = logic.wagerType === 1;
    ui.SubButton.checked = logic.wagerType === 0;
  }

  refreshWager(): void {
    const { ui } = this;
    const own = ui.logic.model.getPlayerData();
    const hasSeen = ui.logic.isSeeCard();
    for (const caption of [ui.WagerBlind, ui.WagerBlindTwo]) caption.active = !hasSeen;
    for (const caption of [ui.WagerChaal, ui.WagerChaalTwo]) caption.active = hasSeen;
    ui.WagerMoney.text = own?.min_fee ?? 0;
    ui.WagerMoneyTwo.text = own?.max_fee ?? 0;
  }

  // ---- taps

  pack(): void {
    const { ui } = this;
    if (!ui.logic.checkPacked() || !this.passGate()) return;
    AudioHelper.Instance.playEffect(SoundPath.tp_pack);
    TeenPattiProxy.Instance.sendDrop();
    ringOn(ui.PackButton, 0.7);
  }

  /** Asks for a show, or orders a deposit if the player's money isn't enough for that. */
  show(): void {
    const { ui } = this;
    if (ui.deposit.holdBack() || !ui.logic.checkShow()) return;
    const { total_fee = 0, min_fee = 0 } = ui.logic.model.getPlayerData() ?? {};
    if (total_fee < min_fee) {
      ui.deposit.onAddCash();
      return;
    }
    if (!this.passGate()) return;
    AudioHelper.Instance.playEffect(SoundPath.tp_pack);
    TeenPattiProxy.Instance.sendInitiateCompare();
    ringOn(ui.ShowButton, 0.7);
  }

  wager(isRaise: boolean): void {
    const { ui } = this;
    if (ui.deposit.holdBack() || !ui.logic.checkWager()) return;
    const { total_fee = 0, min_fee = 0, max_fee = 0 } = ui.logic.model.getPlayerData() ?? {};
    const fee = isRaise ? max_fee : min_fee;
    if (total_fee < fee) {
      ui.deposit.onAddCash();
      return;
    }
    if (!this.passGate()) return;
    TeenPattiProxy.Instance.sendWager(fee);
    ringOn(isRaise ? ui.CallorBlindTwo : ui.CallorBlind, 1);
  }

  switchStake(type: number): void {
    const { ui } = this;
    if (ui.deposit.holdBack()) return;
    ui.logic.setWagerType(type);
    this.refreshWager();
  }

  see(): void {
    const { ui } = this;
    if (!ui.logic.checkSeeCard() || !this.looks.pass('see')) return;
    TeenPattiProxy.Instance.sendSeeCard();
    ringOn(ui.SeeButton, 0.5);
  }
}

const ringOn = ({ node }: Button, scale: number): void =>
  PopHelper.Instance.showWaiting(RING, node.toWorld(), scale);
