import type { Button, Label, Node, Seconds } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { countDown, endCountDown } from '../../component/countDown';
import { openAddCash } from '../Wallet/opening';
import { BrokeEvent } from './ActiveEvent';
import { ActiveManager } from './ActiveManager';
import { ActiveModel } from './ActiveModel';
import { ActiveProxy } from './ActiveProxy';
import { plainTime } from './BrokeOffer';

/** The button to the shop at a table, or to the package for players without money while that runs. */
export class BrokeChargeCmp extends Listener {
  ChargeButton!: Node;
  BrokeButton!: Node;
  BrokeTime!: Label;

  protected override readonly events = {
    [BrokeEvent.BROKE_GET_BROKE_DATA]: this.refreshButton,
  };

  override onLoad(): void {
    this.refreshButton();
  }

  refreshButton(): void {
    const { isRunning, timeLeft } = ActiveModel.Instance.brokeActiveData;
    this.ChargeButton.active = !isRunning;
    this.BrokeButton.active = isRunning;
    if (isRunning) this.startTime(timeLeft);
    else endCountDown(this);
  }

  /** When the time is up, asks the service whether there is another package. */
  startTime(seconds: Seconds): void {
    countDown(this, seconds, (left) => {
      this.BrokeTime.text = plainTime(left);
      if (left === 0) ActiveProxy.Instance.sendGetBrokeActive();
    });
  }

  /** `place`: where the player was. */
  onRechargeClicked(_: Button, place: string): void {
    openAddCash(place);
  }
  onBrokeClicked(): void {
    ActiveManager.Instance.openBrokeAlertAndRefreshData();
  }
}
