import { Component, type Label, type Node, type Sprite } from '#engine';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { ofKind } from '../../Wallet/texts';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { Gift } from './records';
import { ownLevel } from './standing';

const { getString } = LanguageModel;
const PICTURES = 4;

/** A gift that comes with a deposit, for players from a certain level on. */
export class VipGift extends Component {
  Picture!: Sprite;
  Name!: Label;
  Value!: Label;
  Lock!: Node;
  Taken!: Node;

  private gift = new Gift();

  onItemInitCallFunc(gift: Gift, index: number): void {
    const isLocked = gift.vip > ownLevel();
    this.gift = gift;
    this.Picture.path = `vip/gift${Math.min(index + 2, PICTURES)}`;
    this.Name.text = gift.name;
    this.Value.text = isLocked ? `VIP ${gift.vip}` : ofKind(gift.type, gift.num);
    this.Lock.active = isLocked;
    this.Taken.active = gift.status;
    this.node.opacity = isLocked || gift.status ? 150 : 255;
  }

  onClicked(): void {
    const { id, name, type, num, price, vip, status } = this.gift;
    if (status || vip > ownLevel()) return;
    PopHelper.Instance.showAlert({
      title: getString('VIP_GIFTS'),
      content: getString('VIP_GIFT_BUY', { name, price, prize: ofKind(type, num) }),
      leftTitle: getString('KYC_ALERT_LATER'),
      rightTitle: getString('DT_AC'),
      rightCallFunc: () => WalletHelper.Instance.openRechargeView(undefined, price, { vip_gift_id: id }),
    });
  }
}
