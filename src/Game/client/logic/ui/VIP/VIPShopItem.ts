import type { Button, Label, Node, Sprite } from '#engine';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { VIPEvent } from '../../../global/enum/game/Event';
import { PopHelper } from '../../../global/PopHelper';
import { Common } from '../../../model/CommonModel';
import { LanguageModel } from '../../../model/LanguageModel';
import { VIPBuyLock, VIPPayType, VIPProxy } from '../../../model/VIPProxy';
import { walletData } from '../../../model/wallet';
import { openAddCash } from '../../Wallet/opening';
import { isNamedBySymbol, withSymbol } from '../../Wallet/texts';

const { LOCKED, BOUGHT, FOR_SALE } = VIPBuyLock;
const { getString } = LanguageModel;

/** A pack of the VIP shop. */
export class VIPShopItem extends FadingRow {
  Level!: Label;
  Picture!: Sprite;
  /** What it gives: bonus, deposit, and money that can be withdrawn. */
  Rewards!: readonly [Label, Label, Label];
  WithdrawButton!: Button;
  WithdrawPrice!: Label;
  DepositButton!: Button;
  DepositPrice!: Label;
  Or!: Node;
  OneTime!: Node;
  Lock!: Node;
  LockText!: Label;
  Bought!: Node;
  /** By the row's index; the last one serves all further rows. */
  Pictures: readonly string[] = [];

  private pack = new Common.VIPShopGift();

  onItemInitCallFunc(pack: Common.VIPShopGift, index: number): void {
    const { vip, buy_lock } = pack;
    this.pack = pack;
    this.Level.text = vip;
    this.Picture.path = this.Pictures[index] ?? this.Pictures.at(-1) ?? '';
    this.showRewards();
    this.showPrices();
    this.OneTime.active = buy_lock !== BOUGHT;
    this.Lock.active = buy_lock === LOCKED;
    this.LockText.text = getString('VIP_NEED', { level: vip });
    this.Bought.active = buy_lock === BOUGHT;
  }

  onWithdrawClicked(): void {
    const { gift_id = 0, withdraw = 0, buy_lock } = this.pack;
    if (buy_lock !== FOR_SALE || withdraw > walletData.withdraw) return;
    VIPProxy.Instance.sendVIPGiftBuy(gift_id, VIPPayType.WITHDRAW);
  }
  onDepositClicked(): void {
    const { gift_id = 0, deposit = 0, buy_lock } = this.pack;
    if (buy_lock !== FOR_SALE) return;
    if (deposit > walletData.cash) askForDeposit();
    else VIPProxy.Instance.sendVIPGiftBuy(gift_id, VIPPayType.DEPOSIT);
  }

  private showRewards(): void {
    const { give_bonus = 0, give_deposit = 0, give_withdraw = 0 } = this.pack;
    const lines = [
      ['ADD_BON', give_bonus],
      ['WALLET_DEPOSIT', give_deposit],
      ['WB_WIN', give_withdraw],
    ] as const;
    for (const [line, [kind, amount]] of lines.entries()) {
      const label = this.Rewards[line];
      if (!label) continue;
      label.node.active = amount > 0;
      const name = getString(kind);
      label.text = `${name} ${isNamedBySymbol(name) ? amount : withSymbol(amount)}`;
    }
  }

  private showPrices(): void {
    const { withdraw = 0, deposit = 0, buy_lock } = this.pack;
    const byWithdraw = withdraw > 0 && buy_lock === FOR_SALE;
    const byDeposit = (deposit > 0 && buy_lock === LOCKED) || buy_lock === FOR_SALE;
    this.WithdrawButton.node.active = byWithdraw;
    this.WithdrawButton.interactable = walletData.withdraw >= withdraw;
    this.WithdrawPrice.text = withSymbol(withdraw);
    this.DepositButton.node.active = byDeposit;
    this.DepositButton.interactable = buy_lock === FOR_SALE;
    this.DepositPrice.text = withSymbol(deposit);
    this.Or.active = byWithdraw && byDeposit;
  }
}

function askForDeposit(): void {
  PopHelper.Instance.showAlert({
    content: getString('VIP_ALERT_DEPOSIT'),
    leftTitle: getString('KYC_ALERT_LATER'),
    rightTitle: getString('DT_AC'),
    rightCallFunc: () => {
      tell(VIPEvent.VIP_UI_CLOSE_SHOP);
      openAddCash();
    },
  });
}
