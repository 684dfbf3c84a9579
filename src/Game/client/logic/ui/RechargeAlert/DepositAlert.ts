import { bindings, type Change } from '#engine';
import type { Common } from '#src/Game/client/model/CommonModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import * as Platform from '#src/Game/platform/Platform';
import { openAddCash } from '../../Wallet/opening';
import { WalletHelper } from '../../Wallet/WalletHelper';

/** Offers one deposit to a player who lacks the money for something, and the shop for any other. */
export abstract class DepositAlert extends Listener {
  /** In units. */
  protected _amount = 0;
  /** The recharge activity that the deposit counts for. */
  protected _activityData: Common.ActivityData | undefined;

  override onEnable(): void {
    super.onEnable();
    bindings.watch('wallet.totalRecharge', this.onTotalChanged, this);
  }
  override onDisable(): void {
    super.onDisable();
    bindings.unwatch('wallet.totalRecharge', this.onTotalChanged, this);
  }

  abstract close(): void;
  /** Closes when a deposit has arrived. */
  private onTotalChanged({ value, old }: Change): void {
    if (Number(value) > Number(old)) this.close();
  }

  /** The alert stays open, as the player may come back without having paid. */
  onAddCashClicked(): void {
    WalletHelper.Instance.openRechargeView(openAddCash, this._amount, { gift_id: this.activityId });
    Platform.sendOpenRechargeViewEvent('NotEnough');
  }
  onOtherAmountClicked(): void {
    openAddCash('NotEnough');
    this.close();
  }
  onBackClicked(): void {
    this.close();
  }

  protected get activityId(): number {
    return this._activityData?.id ?? 0;
  }

  /** Takes the first recharge activity that runs, and asks what it adds to deposits. */
  protected takeActivity(): void {
    const { Instance } = WalletProxy;
    this._activityData = Instance.activityList[0];
    if (this.activityId) Instance.sendGetRechargeGoods(this.activityId);
  }
}
