import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { ActiveManager } from '../../active/ActiveManager';
import { ActiveModel } from '../../active/ActiveModel';
import { ActiveProxy } from '../../active/ActiveProxy';
import * as NewPlayerGiftModel from '../NewPlayerGift/NewPlayerGiftModel';
import type { LobbyView } from './LobbyView';

const { claimable, giftTimeLeft } = NewPlayerGiftModel;

/** The buttons of offers that are open for a limited time. */
export class DepositOffers {
  constructor(private readonly view: LobbyView) {}

  // ---- after a bankruptcy

  /** Shows the time that is left. When it is over, the service is asked for another offer. */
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

  /** With `openChain`, the first answer also opens the pop-ups that follow a login, if the gift is open. */
  requestNewPlayerInfo(openChain: boolean, done?: () => void): void {
    const refresh = () => {
      this.view.showShortcuts();
      this.switchNewPlayerGiftRedDotStatus();
      done?.();
      this.newPlayerCountDown();
    };
    // what is known is shown at once, but it may be yesterday's: the service is asked in any case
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
  /** The gift's page clears the gift's data as it closes; a countdown that runs already then goes on. */
  newPlayerCountDown(): void {
    const { node, label } = this.view.GiftTime;
    const { GiftData: gift } = NewPlayerGiftModel.state;
    if (!gift) return;
    const left = gift.can_buy ? giftTimeLeft() : 0;
    countDown(label, left, (seconds) => {
      node.active = seconds > 0;
      label.text = getTimeByTimeStamp(seconds);
      // the service says what has become of the gift
      if (left > 0 && seconds === 0) this.requestNewPlayerInfo(false);
    });
  }
}
