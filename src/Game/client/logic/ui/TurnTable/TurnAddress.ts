import { type EditBox, type Node, ports, type Seconds, tween, tweens } from '#engine';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { GameUIEvent } from '#src/Game/client/global/enum/game/Event';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { say } from '#src/Game/client/global/say';
import { openService } from '#src/Game/client/logic/Wallet/opening';
import { toList } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { readJson } from '#src/Game/fromework/net/NetUtils';
import { TurnAddressInputStatus } from './TurnAddressInputStatus';

const { getString } = LanguageModel;
/** The index of the phone number in `Fields`. */
const PHONE = 1;
const PHONE_LENGTH = 10;
const TIP_TIME: Seconds = 2;

/** Where a prize is to be sent. The address stays on the phone. */
export class TurnAddress extends Listener {
  /** In the order in which their texts are kept. */
  Fields!: TurnAddressInputStatus[];
  /** Says that no prize is on its way. */
  noQueryTips!: Node;

  protected override readonly events = {
    [GameUIEvent.NUMBER_EDITBOX_INPUT_START]: this.onNumbericLabelStart,
  };

  initView(): void {
    const kept = toList(readJson(ports().vault.get(placeOfAddress()) ?? ''));
    for (const [i, field] of this.Fields.entries()) field.text = String(kept[i] ?? '');
  }

  onClose(): void {
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.TurnTable, this.node);
  }

  onQuery(): void {
    const { noQueryTips } = this;
    tweens.stopTarget(noQueryTips);
    noQueryTips.active = true;
    tween(noQueryTips).delay(TIP_TIME).set({ active: false }).start();
  }

  // ---- the player edits a field that is marked as wrong

  onEditBegan({ node }: EditBox): void {
    const field = node.get(TurnAddressInputStatus);
    if (!field?.isError) return;
    field.text = '';
    field.isError = false;
  }
  /** Keeps the digits: the keypad takes them over right after this. */
  private onNumbericLabelStart(): void {
    const phone = this.Fields[PHONE];
    if (!phone?.isError) return;
    phone.text = phone.text.replace('*', '');
    phone.isError = false;
  }

  checkAddressInfo(): void {
    for (const [i, field] of this.Fields.entries()) {
      if (isGood(field, i)) continue;
      if (i !== PHONE) field.text = getString('WHEEL_FIELD_WRONG');
      else if (!field.text.includes('*')) field.text = `*${field.text}`;
      field.isError = true;
    }
    if (this.Fields.some(({ isError }) => isError)) {
      say('WHEEL_ADDRESS_WRONG');
      return;
    }
    ports().vault.set(placeOfAddress(), JSON.stringify(this.Fields.map(textOf)));
    tellWhereItIs();
  }
}

/** The key under which the address is stored, for this player only. */
const placeOfAddress = (): string => `TurnAddressSaveKey${user.uid}`;

/** The address is known only to the phone, so the player has to contact support to get the prize. */
function tellWhereItIs(): void {
  PopHelper.Instance.showAlert({
    title: getString('WHEEL_ADDRESS'),
    content: getString('WHEEL_ADDRESS_KEPT'),
    leftTitle: getString('KYC_ALERT_LATER'),
    rightTitle: getString('RECORDS_CONTACT'),
    rightCallFunc: openService,
  });
}

function isGood(field: TurnAddressInputStatus, index: number): boolean {
  const { length } = textOf(field);
  return !field.isError && (index === PHONE ? length === PHONE_LENGTH : length > 0);
}

const textOf = ({ text }: TurnAddressInputStatus): string => text.replace(/[\r\n]/g, '');
