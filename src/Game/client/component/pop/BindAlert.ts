import { type Button, type Label, loop, type Node } from '#engine';
import { GameUIEvent } from '#src/Game/client/global/enum/game/Event';
import type { VerificationType } from '#src/Game/client/global/enum/game/Game';
import { restButton, wakeButton } from '#src/Game/client/global/enum/game/UIUtils';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { PhoneProxy } from '#src/Game/client/model/PhoneProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { countDown } from '../countDown';
import type { NumericLabel } from '../NumericLabel';
import { slideIn, slideOut } from './slide';

/** `code` is a text, as it may begin with 0; undefined if nothing was typed. */
type Done = (code: string | undefined) => void;
interface Request {
  readonly phone: string;
  readonly purpose: VerificationType;
  readonly onDone: Done | undefined;
}

/** Asks for the one-time code that was sent to the player's phone. */
export class BindAlert extends Listener {
  Title!: Label;
  Content!: Label;
  PhoneLab!: Label;
  /** Seconds until another code may be sent. */
  Time!: Label;
  AlertPanel!: Node;
  CodeInput!: NumericLabel;
  RetryButton!: Button;

  private request: Request | undefined;

  protected override readonly events = {
    [GameUIEvent.BINDALERT_REFRESH_VIEW]: this.refreshView,
  };

  /** Has a code sent, unless it is too early for another one. */
  show(phone: string, purpose: VerificationType, onDone?: Done): void {
    this.request = { phone, purpose, onDone };
    this.refreshView();
    slideIn(this.node, this.AlertPanel);
  }

  refreshView(): void {
    if (!this.request) return;
    wakeButton(this.RetryButton);
    const { phone, purpose } = this.request;
    this.Title.text = LanguageModel.getString('SIGN_ENTER');
    this.Content.text = LanguageModel.getString('KYC_PHONE_OTP');
    this.PhoneLab.text = phone;
    const wait = PhoneProxy.Instance.getCountDown(purpose, phone);
    countDown(this.Time, wait, (left) => {
      this.RetryButton.node.active = left === 0;
      this.Time.node.active = left > 0;
      this.Time.text = left;
    });
    if (wait <= 0) this.onRetryClicked();
  }

  onRetryClicked(): void {
    const { request } = this;
    if (!request) return;
    restButton(this.RetryButton);
    PhoneProxy.Instance.sendGetVerificationCode(request.purpose, request.phone);
  }
  onSubmitClicked(): void {
    this.close(this.CodeInput.string || undefined);
  }
  /** Closes the alert without passing on what was typed. */
  onBackClicked(): void {
    this.close();
  }

  private close(code?: string): void {
    const { request } = this;
    if (!request) return;
    this.request = undefined;
    slideOut(this.node, this.AlertPanel, () => {
      loop.guard(() => request.onDone?.(code));
      UIHelper.Instance.removeMaskLayer(this.node);
    });
  }
}
