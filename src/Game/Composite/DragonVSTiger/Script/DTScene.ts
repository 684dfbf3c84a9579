import { type ArmatureDisplay, app } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { ErrorCodeEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { DuelScene } from '../../Common/Component/DuelScene';
import { DepositReason } from '../../Common/Utils/CompositeConst';
import { CompositeGameEvent, CompositeUIEvent, OddsEvent } from '../../Common/Utils/CompositeEvent';
import { DTModel } from './DTModel';
import { DTProxy } from './DTProxy';
import { Winner } from './DTStruct';

/** The dragon and the tiger: they make room for the bets, come back, and the winner attacks. */
export class DTScene extends DuelScene {
  DT!: ArmatureDisplay;
  /** The paws, which lie over the table's edge. */
  Paw!: ArmatureDisplay;
  Eff_VS!: ArmatureDisplay;

  protected override readonly events = {
    [CompositeUIEvent.UI_PLAY_START_BET]: this.playOut,
    [OddsEvent.ODDS_SHOW_WIN]: this.showWin,
    [ErrorCodeEvent.ERROR_EVENT_52]: this.onRechargeAlert,
    [WalletEvent.RECHARGE_CLOSE_WEBVIEW]: () => DTProxy.Instance.sendHundredBetCurrency(),
    [CompositeGameEvent.GAME_RECONNECT]: this.playDefault,
  };

  override onLoad(): void {
    app.add('hidden', () => this.showFigures(false), this);
    app.add('shown', this.onShown, this);
  }
  override start(): void {
    this.playDefault();
    DTProxy.Instance.sendHundredAmount();
  }

  private playDefault(): void {
    this.showFigures(true);
    this.move('animation_default');
  }
  private playOut(): void {
    const { Node_VS, Eff_VS } = this;
    this.move('animation_out', () => {
      this.showFigures(false);
      Node_VS.active = true;
      Eff_VS.play('animation_vs', 1, () => {
        this.showFigures(true);
        this.move('animation_join', () => this.playDefault());
      });
    });
  }

  private showWin(): void {
    const back = () => this.playDefault();
    switch (DTModel.Instance.win_options[0]) {
      case Winner.Dragon:
        AudioHelper.Instance.playEffect(SoundPath.dt_dragon_win);
        this.move('animation_dragon_attack', back);
        this.playEffect(this.Eff_Dragon_Win, 'animation_dragon_win');
        break;
      case Winner.Tiger:
        AudioHelper.Instance.playEffect(SoundPath.dt_tiger_win);
        this.move('animation_tiger_attack', back);
        this.playEffect(this.Eff_Tiger_Win, 'animation_tiger_win');
        break;
      case Winner.Tie:
        AudioHelper.Instance.playEffect(SoundPath.dt_tie_win);
        this.playEffect(this.Eff_Tie_Win, 'animation_tie', back);
    }
  }

  private onRechargeAlert(): void {
    const { freeAccountRechargeNum } = DTModel.Instance;
    WalletHelper.Instance.openFreeRechargeAmount(freeAccountRechargeNum, DepositReason.TOO_LITTLE);
  }
  private onShown(): void {
    this.playDefault();
    DTProxy.Instance.sendHundredBetCurrency();
  }

  /** Plays the same movement in both layers. */
  private move(name: string, done?: () => void): void {
    const times = name === 'animation_default' ? undefined : 1;
    this.DT.play(name, times, done);
    this.Paw.play(`${name}_up`, times);
  }
  /** Shows or hides dragon and tiger. Effects that play over them end. */
  private showFigures(areSeen: boolean): void {
    this.DT.node.active = this.Paw.node.active = areSeen;
    this.hideEffects();
  }
}
