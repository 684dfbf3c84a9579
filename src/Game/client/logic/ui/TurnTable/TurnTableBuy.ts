import type { Button, Label, Seconds } from '#engine';
import { labelOf } from '#kit';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { walletData } from '#src/Game/client/model/wallet';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { TurnTableModel } from './TurnTableModel';

/** For how long taps are ignored after a purchase: the player may go on tapping after the answer. */
const REST: Seconds = 0.5;

/** Sells spins of the daily wheel for bonus. */
export class TurnTableBuy extends Listener {
  bonusValue!: Label;
  /** Spins that can still be bought today. */
  canBuycountValue!: Label;
  buyButton1!: Button;
  buyButton10!: Button;

  private isBusy = false;

  protected override readonly events = {
    [WalletEvent.REFRESH_TURNTABLE_BUY_BONUSALUE]: this.updateBouns,
    [LobbyEvent.LOBBY_NEW_DAY]: this.renew,
  };

  initView(): void {
    const { one_bonus_amount, ten_bonus_amount } = TurnTableModel.Instance;
    labelOf(this.buyButton1).text = priceTag(one_bonus_amount);
    labelOf(this.buyButton10).text = priceTag(ten_bonus_amount);
    this.refreshLeft();
    this.updateBouns();
  }

  /** On a new day the player can buy spins again. */
  private async renew(): Promise<void> {
    await TurnTableModel.Instance.getDrawData();
    if (!this.isValid) return;
    for (const button of [this.buyButton1, this.buyButton10]) button.interactable = true;
    this.initView();
  }

  onClose(): void {
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.TurnTable, this.node);
  }

  async onBuy(_: Button, count: string): Promise<void> {
    if (this.isBusy) return;
    this.isBusy = true;
    const model = TurnTableModel.Instance;
    if (!(await model.sendBuyCount(count === '10' ? '10' : '1'))) {
      // the spins may have been sold all the same
      await model.getDrawData();
      tell(WalletEvent.REFRESH_TURNTABLE_DRAW_COUNT);
    }
    WalletProxy.Instance.sendGetUserWallet();
    if (!this.isValid) return;
    this.refreshLeft();
    this.scheduleOnce(() => {
      this.isBusy = false;
    }, REST);
  }

  private refreshLeft(): void {
    this.canBuycountValue.text = TurnTableModel.Instance.day_available_num;
  }

  /** Only disables buttons. They are enabled again on a new day, or when the pop-up opens again. */
  private updateBouns(): void {
    const { one_bonus_amount, ten_bonus_amount, day_available_num } = TurnTableModel.Instance;
    const { bonus } = walletData;
    this.bonusValue.text = getShorIntString(bonus);
    if (bonus < one_bonus_amount || day_available_num < 1) this.buyButton1.interactable = false;
    if (bonus < ten_bonus_amount || day_available_num < 10) this.buyButton10.interactable = false;
  }
}

/** At most two decimals: the amount is rounded to three, and the third is cut off. */
export function getShorIntString(amount: number): string {
  if (Number.isInteger(amount)) return String(amount);
  if (Number.isInteger(amount * 10)) return amount.toFixed(1);
  return amount.toFixed(3).slice(0, -1);
}

const priceTag = (price: number): string => LanguageModel.getString('WHEEL_PRICE', { num: price });
