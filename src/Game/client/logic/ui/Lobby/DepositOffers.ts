import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { ActiveManager } from '../../active/ActiveManager';
import { ActiveModel } from '../../active/ActiveModel';
import { ActiveProxy } from '../../active/ActiveProxy';
import * as NewPlayerGiftModel from '../NewPlayerGift/NewPlayerGiftModel';
import type { LobbyView } from './LobbyView';

const { claimable, giftTimeLeft } = NewPlayerGiftModel;

/** Buttons of what is offered for a time. */
export class DepositOffers {
  constructor(private readonly view: LobbyView) {}

  // ---- after a bankruptcy

  /** At its end the service says whether there is another. */
  refreshBrokeButton(): void {
    const { BrokeTime } = this.view;
    const { timeLeft } = ActiveModel.Instance.brokeActiveData;
    endCountDown(BrokeTime);
    this.view.showShortcuts();
    if (timeLeft === 0) return;
    countDown(BrokeTime, timeLeft, (seconds) => {
      BrokeTime.text = getTimeByTimeStamp(seconds);
      if (seconds === 0) ActiveProxy.Instance.sendGetBrokeActive();
    });
  }

  // ---- for a new player

  /** The first answer may bring the pop-ups that follow a login. */
  requestNewPlayerInfo(openChain: boolean, done?: () => void): void {
    const refresh = () => {
      this.view.showShortcuts();
      this.switchNewPlayerGiftRedDotStatus();
      done?.();
      this.newPlayerCountDown();
    };
    // what is known shows at once, but may be of yesterday
    const isKnown = NewPlayerGiftModel.state.GiftData !== null;
    if (isKnown) refresh();
    NewPlayerGiftModel.selectNewPlayerGift((isOpen) => {
      if (!this.view.isValid) return;
      if (isOpen && openChain && !isKnown) ActiveManager.Instance.openLoginFuncAlert();
      refresh();
    });
  }

  switchNewPlayerGiftRedDotStatus(): void {
    this.view.GiftRedDot.active = claimable(NewPlayerGiftModel.state.GiftData).length > 0;
  }
  /** The gift's page takes the record with it as it closes; the countdown then goes on. */
  newPlayerCountDown(): void {
    const { node, label } = this.view.GiftTime;
    const { GiftData: gift } = NewPlayerGiftModel.state;
    if (!gift) return;
    const left = gift.can_buy ? giftTimeLeft() : 0;
    countDown(label, left, (seconds) => {
      node.active = seconds > 0;
      label.text = getTimeByTimeStamp(seconds);
      // the service says how the gift stands then
      if (left > 0 && seconds === 0) this.requestNewPlayerInfo(false);
    });
  }
}
