import { Component, type Label, type Node, type Sprite } from '#engine';
import { MoneyType } from '../../../global/enum/game/Game';
import { PopHelper } from '../../../global/PopHelper';
import { toInteger, toNumber, toRecord } from '../../../model/common/record';
import { LanguageModel } from '../../../model/LanguageModel';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { ownLevel } from './standing';

const { getString } = LanguageModel;
const PICTURES = 4;

/** A gift that comes with a deposit, from a level on. Amounts in units. */
function readGift(sent: unknown) {
  const { id, name, vip, type, num, price, status } = toRecord(sent);
  return {
    id: toNumber(id),
    name: String(name ?? ''),
    vip: toNumber(vip),
    isCash: toInteger(type) === MoneyType.CASH,
    num: toNumber(num) / 1000,
    price: toNumber(price),
    isTaken: status === '1',
  };
}

export class VipGift extends Component {
  Picture!: Sprite;
  Name!: Label;
  Value!: Label;
  Lock!: Node;
  Taken!: Node;

  private gift = readGift({});

  onItemInitCallFunc(sent: unknown, index: number): void {
    const gift = readGift(sent);
    const isLocked = gift.vip > ownLevel();
    this.gift = gift;
    this.Picture.path = `vip/gift${Math.min(index + 2, PICTURES)}`;
    this.Name.text = gift.name;
    this.Value.text = isLocked
      ? `VIP ${gift.vip}`
      : getString(gift.isCash ? 'VIP_GIFT_CASH' : 'VIP_GIFT_BONUS', gift);
    this.Lock.active = isLocked;
    this.Taken.active = gift.isTaken;
    this.node.opacity = isLocked || gift.isTaken ? 150 : 255;
  }

  onClicked(): void {
    const { id, name, num, price, vip, isTaken } = this.gift;
    if (isTaken || vip > ownLevel()) return;
    PopHelper.Instance.showAlert({
      title: getString('VIP_GIFTS'),
      content: getString('VIP_GIFT_BUY', { name, num, price }),
      leftTitle: getString('KYC_ALERT_LATER'),
      rightTitle: getString('DT_AC'),
      rightCallFunc: () => WalletHelper.Instance.openRechargeView(undefined, price, { vip_gift_id: id }),
    });
  }
}
