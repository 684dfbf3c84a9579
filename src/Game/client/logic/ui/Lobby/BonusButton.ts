import { type Milliseconds, ports } from '#engine';
import { countDown } from '#src/Game/client/component/countDown';
import { say } from '#src/Game/client/global/say';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { ConfigHelper } from '#src/Game/fromework/helper/ConfigHelper';
import { MoneyType } from '../../../global/enum/game/Game';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { user } from '../../../model/user';
import { WalletProxy } from '../../../model/WalletProxy';
import type { LobbyView } from './LobbyView';

const PAUSE: Milliseconds = 8 * 3600 * 1000;

/** The bonus that a player earns by losing, which can be claimed three times a day. */
export class BonusButton {
  constructor(private readonly view: LobbyView) {}

  refreshBonusButton(): void {
    const { BonusTitle } = this.view;
    const { unclaimedBonus } = WalletProxy.Instance;
    BonusTitle.node.active = unclaimedBonus > 0;
    BonusTitle.label.text = `${LanguageModel.getString('MoneySymbol')}${unclaimedBonus}`;
    this.bonusCountDown(waitLeft());
  }

  private bonusCountDown(time: Milliseconds): void {
    const { node, label } = this.view.BonusTime;
    countDown(label, Math.ceil(time / 1000), (left) => {
      label.text = getTimeByTimeStamp(left);
      node.active = left > 0;
    });
  }

  onBonusRewardClicked(): void {
    const { Instance } = WalletProxy;
    if (waitLeft() > 0) {
      say('LOBBY_BONUS_LATER', { time: this.view.BonusTime.label.text });
      return;
    }
    if (Instance.unclaimedBonus <= 0) {
      PopHelper.Instance.showAlert({
        title: LanguageModel.getString('PROMPT_NOTICE'),
        content: LanguageModel.getString('LOBBY_BONUS_NON'),
        leftTitle: LanguageModel.getString('TABLE_BTN_YES'),
      });
      return;
    }
    Instance.sendRewardBonus((amount) => {
      PopHelper.Instance.showReward({ [MoneyType.CASH]: amount });
      ports().store.set(timeOfClaim(), String(ConfigHelper.Instance.serviceTime));
      this.refreshBonusButton();
      Instance.sendGetBonusUnaccalimed();
    });
  }
}

const timeOfClaim = (): string => `BONUS_LAST_RECEIVE_TIME${user.uid}`;

/** The time until the bonus can be claimed again. */
function waitLeft(): Milliseconds {
  const claimed = Number(ports().store.get(timeOfClaim())) || 0;
  return Math.max(0, PAUSE - (ConfigHelper.Instance.serviceTime - claimed));
}
