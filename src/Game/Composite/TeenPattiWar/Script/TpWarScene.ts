import { app, type SkeletonPlayer } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { DuelScene } from '../../Common/Component/DuelScene';
import { CompositeGameEvent, CompositeUIEvent, OddsEvent } from '../../Common/Utils/CompositeEvent';
import { openWindow } from '../../Common/Utils/GameWindow';
import { TpWarModel } from './TpWarModel';
import { Area } from './TpWarStruct';
import { otherTables } from './teenPattiWar';

const TIES = [[Area.King, Area.Queen], [Area.Special]].map(String);

/** The animations over the table: blades clash before betting opens, and a tie is called out. */
export class TpWarScene extends DuelScene {
  Eff_VS!: SkeletonPlayer;

  protected override readonly events = {
    [CompositeUIEvent.UI_PLAY_START_BET]: this.playStartBetting,
    [OddsEvent.ODDS_SHOW_WIN]: this.showWin,
    [CompositeGameEvent.GAME_RECONNECT]: this.hideEffects,
  };

  override onLoad(): void {
    for (const name of ['hidden', 'shown'] as const) app.add(name, this.hideEffects, this);
  }
  override start(): void {
    this.hideEffects();
  }

  onSwitchTable(): void {
    openWindow(otherTables);
  }
  /** For a button on a test table. */
  TestClick(): void {
    this.playTie();
  }

  private playStartBetting(): void {
    this.Node_VS.active = true;
    AudioHelper.Instance.playEffect(SoundPath.tp_war_dh);
    this.Eff_VS.play('final', false, () => {
      this.Node_VS.active = false;
    });
  }
  private showWin(): void {
    if (TIES.includes(String(TpWarModel.Instance.win_options))) this.playTie();
  }
  private playTie(): void {
    this.playEffect(this.Eff_Tie_Win, 'animation_tie', () => this.hideEffects());
  }
  playDragonWin(): void {
    AudioHelper.Instance.playEffect(SoundPath.tp_war_win);
    this.playEffect(this.Eff_Dragon_Win, 'animation_dragon_win');
  }
  playTigerWin(): void {
    AudioHelper.Instance.playEffect(SoundPath.tp_war_win);
    this.playEffect(this.Eff_Tiger_Win, 'animation_tiger_win');
  }
}
