import { type Button, Component, type Label, type Node, type Seconds, tween } from '#engine';
import { say } from '#src/Game/client/global/say';
import { getTimeByTimeStamp } from '#src/Game/fromework/global/TDate';
import { countDown } from '../../../component/countDown';
import { LanguageModel } from '../../../model/LanguageModel';
import { withSymbol } from '../../Wallet/texts';
import { getVipInfo, state, withdrawPrize2WalletFromPot } from './NewVipModel';

const HOP = 14;

/** Prizes gather here until the player collects them. */
export class VipPot extends Component {
  Amount!: Label;
  Coins!: Node;
  CollectButton!: Button;
  /** Tells when the prizes can be collected again. */
  Caption!: Label;

  refresh(): void {
    const { pot_info, timestamp } = state.VipInfo;
    const { prize_num: amount, can_reward_time } = pot_info;
    this.Amount.text = withSymbol(amount);
    this.Coins.active = amount > 0;
    this.openIn(can_reward_time - timestamp, amount);
  }

  onCollectClicked(): void {
    const received = () => {
      say('VIP_REWARDS_RECEIVED');
      if (this.isValid) {
        this.refresh();
        tween(this.Coins).jumpBy(0.4, { x: 0, y: 0 }, HOP).start();
      }
      this.askAgain();
    };
    withdrawPrize2WalletFromPot(received, this.askAgain);
  }
  private readonly askAgain = (): void =>
    getVipInfo(() => {
      if (this.isValid) this.refresh();
    });

  private openIn(wait: Seconds, amount: number): void {
    countDown(this, Math.max(0, wait), (left) => {
      this.CollectButton.interactable = left === 0 && amount > 0;
      this.Caption.text = left ? getTimeByTimeStamp(left) : LanguageModel.getString('REWARD_COLLECT');
    });
  }
}
