import type { Button, Label, Node, WebView } from '#engine';
import { PlatformEvent } from '#src/Game/client/global/enum/game/Event';
import { openAddress } from '#src/Game/client/global/openAddress';
import { pickedPicture } from '#src/Game/client/global/pickedPicture';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { hasPhone, isNative } from '#src/Game/platform/Platform';
import { servicePage } from './servicePage';

/** The customer service: its page, answers to common questions, and a button for the live chat. */
export class ServiceView extends Listener {
  RechargeView!: WebView;
  ProgressNode!: Node;
  CloseButton!: Node;
  DecTips!: Node;
  DecTipsTxt!: Label;

  private isClosing = false;

  protected override readonly events = {
    [PlatformEvent.PLATFORM_PICK_ALBUM_COMPLETED]: this.onPicture,
  };

  override onLoad(): void {
    UIHelper.Instance.outlast(this.node);
  }
  InitView(address: string): void {
    this.RechargeView.url = address;
  }

  onWebViewEvent({ state }: WebView): void {
    this.ProgressNode.active = state === 'loading';
    this.CloseButton.active = state !== 'loaded';
  }

  onQuestionClicked(_: Button, question: string): void {
    this.DecTips.active = true;
    this.DecTipsTxt.text = LanguageModel.getString(`SERVICE_ANSWER_${question}`);
  }
  onTipsCloseClicked(): void {
    this.DecTips.active = false;
  }

  onLiveChatClicked(): void {
    if (hasPhone()) openAddress(`${servicePage('chat')}&source_type=web`);
  }

  onCloseClicked(): void {
    if (this.isClosing) return;
    this.isClosing = true;
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  /** The player has picked a picture for the page. */
  private onPicture({ detail }: BusEvent<string>): void {
    const picture = pickedPicture(detail);
    if (!picture) return;
    if (isNative()) this.RechargeView.callPage('imgFile', picture);
    else this.RechargeView.postToPage(picture);
  }
}
