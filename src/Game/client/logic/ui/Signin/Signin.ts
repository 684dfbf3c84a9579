import { type Button, ease, type Label, type Node, type Seconds, tween } from '#engine';
import { labelOf } from '#kit';
import { flyCoins } from '#src/Game/client/component/flyCoins';
import { say } from '#src/Game/client/global/say';
import { Listener } from '#src/Game/fromework/component/Listener';
import { fix2, second2Day } from '#src/Game/fromework/global/TDate';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { countDown } from '../../../component/countDown';
import { slideIn, slideOut } from '../../../component/pop/slide';
import { SignEvent } from '../../../global/enum/game/Event';
import { MoneyType } from '../../../global/enum/game/Game';
import { LanguageModel } from '../../../model/LanguageModel';
import { SingModel } from '../../../model/SingModel';
import { WalletProxy } from '../../../model/WalletProxy';
import { ActiveManager } from '../../active/ActiveManager';
import type { SigninItem } from './SigninItem';

/** The daily sign-in: seven days with a jar each. One of them may be due. */
export class Signin extends Listener {
  Panel!: Node;
  /** By day. */
  Items!: readonly SigninItem[];
  SigninBtn!: Button;
  Time!: Label;
  /** Lights up the day that has been collected. */
  Marker!: Node;
  /** The coin that flies to the wallet, and the glow that it leaves. */
  jingbi!: Node;
  light!: Node;

  /** From the tap until the coins have landed; a tap after that closes the page. */
  private isCollecting = false;

  protected override readonly events = {
    [SignEvent.SIGN_GET_USER_SIGNED]: this.onGetDays,
  };

  override onLoad(): void {
    slideIn(this.node, this.Panel);
    this.showDays();
    SingModel.Instance.sendGetUserSigned();
  }

  /** Collects the day that is due; when none is, closes the page. */
  onSigninClicked(): void {
    if (this.isCollecting) return;
    const { Instance } = SingModel;
    const index = Instance.getSigninDay();
    const day = Instance.signDatas[index];
    const item = this.Items[index];
    if (!day || !item) {
      this.onCloseClicked();
      return;
    }
    const finish = () => {
      this.isCollecting = false;
    };
    this.isCollecting = true;
    Instance.sendUserSigned((done) => {
      if (!done || !this.isValid) {
        finish();
        // the reward may have been paid though no answer came; and if this page has closed, the lobby still
        // shows the reward as due
        Instance.sendGetUserSigned();
        if (done) WalletProxy.Instance.sendGetUserWallet();
        return;
      }
      item.signin(day, index);
      this.showDays();
      this.mark(item.node);
      flyCoins(item.node, this.jingbi, this.light, finish, day.currency === MoneyType.BONUS);
    });
  }
  onHelpClicked(): void {
    say('SIGNIN_HELP');
  }
  onCloseClicked(): void {
    slideOut(this.node, this.Panel, () => {
      UIHelper.Instance.removeMaskLayer(this.node);
      ActiveManager.Instance.openLoginActiveAlert();
    });
  }

  /** Counts down to the next day's reward, and then asks for the days again. */
  refreshTime(): void {
    countDown(this.Time, SingModel.Instance.current_time, (left) => {
      this.Time.text = clock(left);
      if (left === 0) SingModel.Instance.sendGetUserSigned();
    });
  }

  private onGetDays(): void {
    this.showDays();
    if (SingModel.Instance.current_time > 0) this.refreshTime();
  }
  private showDays(): void {
    const { Instance } = SingModel;
    const isDue = Instance.getSigninDay() !== -1;
    this.SigninBtn.node.active = Instance.signDatas.length > 0;
    labelOf(this.SigninBtn).text = LanguageModel.getString(isDue ? 'REWARD_COLLECT' : 'COMMON_CLOSE');
    for (const [index, day] of Instance.signDatas.entries()) this.Items[index]?.refresh(day, index);
  }

  private mark({ x }: Node): void {
    Object.assign(this.Marker, { x, active: true, scale: 0.4, opacity: 255 });
    tween(this.Marker).to(0.4, { scale: 1 }, ease.backOut).to(0.6, { opacity: 0 }).start();
  }
}

function clock(seconds: Seconds): string {
  const { hour, minu, sec } = second2Day(seconds);
  return [hour, minu, sec].map(fix2).join(':');
}
