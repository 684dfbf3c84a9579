import type { Button, EditBox, Label, Node } from '#engine';
import { color } from '#kit';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PlatformEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { isOfAge } from '#src/Game/client/global/isOfAge';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { pickedPicture } from '#src/Game/client/global/pickedPicture';
import { say } from '#src/Game/client/global/say';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Kyc, WalletProxy } from '#src/Game/client/model/WalletProxy';
import { walletData } from '#src/Game/client/model/wallet';
import { BUSY_PAUSE } from '#src/Game/client/model/wallet/service';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { checkType } from '#src/Game/fromework/global/TStr';
import { Side, type WalletSelectImg } from './WalletSelectImg';

const AADHAAR = 1;
const STATES = Array.from({ length: 36 }, (_, i) => `SEL_STA${i + 1}`);
/** States whose law forbids the games. */
const FORBIDDEN = [2, 4, 25, 26, 30, 32].map((number) => `SEL_STA${number}`);

/** Ids of the texts that say why the service refused the documents, by error code. */
const REFUSALS: Readonly<Record<string, string>> = {
  1001: 'KYC_APPLY_BACK1',
  1002: 'KYC_APPLY_BACK2',
  1003: 'KYC_APPLY_BACK3',
  1009: 'KYC_APPLY_BACK4',
  1011: 'KYC_APPLY_BACK5',
};

/** The form for the player's Aadhaar card, or the state of its check. */
export class WalletKYCDocument extends Listener {
  UnKYC!: Node;
  Success!: Node;
  Rejected!: Node;
  Waitting!: Node;
  NameInput!: EditBox;
  NumberInput!: NumericLabel;
  DateInput!: EditBox;
  StateTitle!: Label;
  StateDrop!: Node;
  StateList!: ListView;
  /** Marks beside the two photos, front and back, shown once a photo is chosen. */
  Selected!: readonly [Node, Node];
  SubmitButton!: Button;

  /** The player is filling in the form again after a refusal. Ends once the service has the new documents. */
  private isTryingAgain = false;
  /** The side of the card of which the player is taking a photo. */
  private _curSide: Side | undefined;
  /** Paths of the photos on the phone, front and back. */
  private urls: [string, string] = ['', ''];

  protected override readonly events = {
    [WalletEvent.RECENT_KYC_QUERY]: this.onKYCQuery,
    [WalletEvent.KYC_APPLY_BACK]: this.onKYCApplyBack,
    [WalletEvent.STATE_DROP_SELECT]: this.onSelectState,
    [PlatformEvent.PLATFORM_PICK_ALBUM_COMPLETED]: this.selectImgSuccess,
    [PlatformEvent.PLATFORM_TAKE_PHOTO_COMPLETED]: this.selectImgSuccess,
  };

  private readonly askAgain = (): void => WalletProxy.Instance.sendGetKycResult();
  private onKYCQuery(): void {
    if (WalletProxy.Instance.KYCState === Kyc.UNKNOWN) this.scheduleOnce(this.askAgain, BUSY_PAUSE);
    this.refreshView();
  }
  refreshView(): void {
    const { KYCState } = WalletProxy.Instance;
    if (KYCState !== Kyc.REJECTED) this.isTryingAgain = false;
    // no form as long as the state is unknown: the player may be verified
    if (KYCState === Kyc.UNKNOWN) this.show(undefined);
    else if (KYCState === Kyc.VERIFIED) this.show(this.Success);
    else if (KYCState === Kyc.REJECTED) this.show(this.isTryingAgain ? this.UnKYC : this.Rejected);
    else if (KYCState === Kyc.IN_REVIEW) this.show(this.Waitting);
    else this.show(this.UnKYC);
  }
  onRejectedClicked(): void {
    this.isTryingAgain = true;
    this.show(this.UnKYC);
  }

  private show(panel: Node | undefined): void {
    if (panel === this.UnKYC && !panel.active) this.NumberInput.string = '';
    for (const each of [this.UnKYC, this.Success, this.Rejected, this.Waitting]) each.active = each === panel;
  }

  // ---- the state

  onStateClicked(): void {
    this.StateDrop.active = true;
    this.StateList.datas = STATES.map((id) => LanguageModel.getString(id));
  }
  onStateDropClose(): void {
    this.StateDrop.active = false;
  }
  private onSelectState({ detail: name = '' }: BusEvent<string>): void {
    this.onStateDropClose();
    this.StateTitle.text = name;
    this.StateTitle.node.color = color.main;
    if (isOneOf(FORBIDDEN, name)) say('KYC_DOC_INPUT_TIP_2');
  }

  // ---- the photos

  onFrontSideClicked(): void {
    this.askForPhoto(Side.FRONT);
  }
  onBackSideClicked(): void {
    this.askForPhoto(Side.BACK);
  }
  private askForPhoto(side: Side): void {
    openPanel(UIPath.WalletSelectImg, (panel) => {
      this._curSide = side;
      calling<WalletSelectImg>('InitView', side)(panel);
    });
  }
  private selectImgSuccess({ detail: path = '' }: BusEvent<string>): void {
    const side = this._curSide;
    const isCancelled = pickedPicture(path) === null;
    if (side === undefined || isCancelled) return;
    this._curSide = undefined;
    this.urls[side] = path;
    this.Selected[side].active = true;
  }

  // ---- the entries

  /** Adds the slashes of DD/MM/YYYY. */
  onDateInput(): void {
    const digits = this.DateInput.text.replace(/\D/g, '');
    const parts = [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)];
    this.DateInput.text = parts.filter((part) => part).join('/');
  }
  onNameInputEnd(): boolean {
    return check(this.NameInput.text !== '', 'KYC_DOC_INPUT_TIP_3');
  }
  onNumberInputEnd(): boolean {
    return check(this.NumberInput.string.length === 12, 'KYC_DOC_TIPS1');
  }
  onDateInputEnd(): boolean {
    const date = this.DateInput.text;
    const [day = 0, month = 0, year = 0] = date.split('/').map(Number);
    return (
      check(checkType(date, 'dd/mm/yyyy'), 'KYC_DOC_INPUT_TIP_1') &&
      check(isOfAge(year, month, day), 'KYC_ALERT_AGE')
    );
  }

  onSubmitClicked(): void {
    if (!walletData.userPhone || !walletData.userEmail) {
      askForContacts();
      return;
    }
    const [pic_z, pic_f] = this.urls.map(pickedPicture);
    if (!pic_z || !pic_f) {
      say('KYC_DOC_SUBMIT_TIP');
      return;
    }
    const address = this.StateTitle.text;
    const isComplete =
      this.onNameInputEnd() &&
      this.onNumberInputEnd() &&
      this.onDateInputEnd() &&
      check(isOneOf(STATES, address), 'KYC_DOC_INPUT_TIP_4') &&
      check(!isOneOf(FORBIDDEN, address), 'KYC_DOC_INPUT_TIP_2');
    if (!isComplete) return;
    WalletProxy.Instance.sendKycApply({
      type: AADHAAR,
      name: this.NameInput.text,
      card_num: this.NumberInput.string,
      date_of_birth: this.DateInput.text,
      address,
      pic_z,
      pic_f,
    });
    // on a weak line the photos take minutes, and sending them twice at once would take twice as long
    this.SubmitButton.interactable = false;
    PopHelper.Instance.showWaiting(0, LanguageModel.getString('KYC_SUBMITTING'));
  }
  private onKYCApplyBack({ detail: code }: BusEvent): void {
    this.SubmitButton.interactable = true;
    if (code === 1) {
      this.refreshView();
      return;
    }
    // without an answer, the documents may have arrived all the same
    if (code === undefined) WalletProxy.Instance.sendGetKycResult();
    PopHelper.Instance.showAlert({
      title: LanguageModel.getString('PROMPT_NOTICE'),
      content: LanguageModel.getString(REFUSALS[String(code)] ?? 'SUBMIT_FAIL'),
      rightTitle: LanguageModel.getString('ALERT_BTN_CHECK'),
    });
  }
}

const isOneOf = (ids: readonly string[], name: string): boolean =>
  ids.some((id) => LanguageModel.getString(id) === name);

function check(isGood: boolean, tip: string): boolean {
  if (!isGood) say(tip);
  return isGood;
}

/** Tells the player that the phone and the e-mail address come first, and leads there. */
function askForContacts(): void {
  const lead = () => tell(WalletEvent.KYC_SELECT_TOGGLE, 0);
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('KYC_DOC_ALERT'),
    rightTitle: LanguageModel.getString('COMMON_TRY_AGAIN'),
    rightCallFunc: lead,
    cancelCallFunc: lead,
  });
}
