import {
  ArmatureDisplay,
  app,
  type Label,
  type Node,
  type Point,
  type Prefab,
  type Sprite,
  tween,
  tweens,
} from '#engine';
import { countDown, endCountDown } from '#src/Game/client/component/countDown';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { tick } from '../Component/tick';
import { CompositeGameEvent, CompositeUIEvent, OddsEvent } from '../Utils/CompositeEvent';
import { Phase } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';

/** Where the sign of a win stands. It is scaled where there is less room. */
export interface WinPlace extends Point {
  readonly scale?: number;
}

/** The effects over the table during a round: betting opens and closes, the clock runs, areas win. */
export class CompositeEffect extends Listener {
  /** Plays when betting opens; null: the game has an animation of its own. */
  Start: ArmatureDisplay | null = null;
  Stop!: ArmatureDisplay;
  CountDown!: Node;
  Time!: Label;
  /** Shrinks as the time runs out. */
  Ring!: Sprite;
  /** The sign over an area that has won; null: the game marks its winners in another way. */
  Eff_Win: Prefab | null = null;
  /** The parent of these signs. */
  WinLayer!: Node;
  /** By area: darkens it if it hasn't won. */
  Veils!: readonly Node[];
  /** By area. */
  winPlaces: readonly WinPlace[] = [];
  winAnimation: (area: number) => string = () => 'win';

  private wins: Node[] = [];

  protected override readonly events = {
    [CompositeUIEvent.UI_PLAY_START_BET]: this.playStart,
    [CompositeGameEvent.GAME_RECONNECT]: this.onReconnect,
    [CompositeGameEvent.UI_EFFECT_START_BET]: this.onStartBet,
    [CompositeGameEvent.UI_EFFECT_STOP_BET]: this.onStopBet,
    [OddsEvent.ODDS_SHOW_WIN]: this.showWins,
    [OddsEvent.ODDS_HIDE_WIN]: this.hideWins,
    [GameEvent.S2C_RESET]: this.hideAll,
  };

  override onLoad(): void {
    app.add('hidden', this.hideAll, this);
    this.hideAll();
  }

  // ---- bets

  private playStart(): void {
    AudioHelper.Instance.playEffect(SoundPath.composite_start_betting);
    if (!this.Start) return;
    this.Start.node.active = true;
    this.Start.play('animation', 1);
  }
  private onStartBet(): void {
    if (this.Start) this.Start.node.active = false;
    this.showCountDown();
  }
  private onStopBet(): void {
    const { Stop } = this;
    AudioHelper.Instance.playEffect(SoundPath.composite_stop_betting);
    Stop.node.active = true;
    Stop.play('animation', 1, () => {
      Stop.node.active = false;
    });
    this.hideCountDown();
  }
  private onReconnect(): void {
    this.hideAll();
    if (CompositeUtil.Game.Model.roomData.state === Phase.BETTING) this.showCountDown();
  }

  private showCountDown(): void {
    const { Time, Ring, CountDown } = this;
    // the clock ends a second early: a bet in the last second would reach the service too late
    const length = Math.max(0, CompositeUtil.Game.Model.getCountDown() - 1);
    CountDown.active = true;
    Ring.fillRange = -1;
    countDown(Time, length, (left) => {
      Time.text = left;
      if (left > 0)
        tween(Ring)
          .to(1, { fillRange: -(left - 1) / length })
          .start();
      if (left < length) tick(left);
    });
  }
  private hideCountDown(): void {
    endCountDown(this.Time);
    tweens.stopTarget(this.Ring);
    this.CountDown.active = false;
  }

  // ---- wins

  private showWins(): void {
    this.hideWins();
    const { Model } = CompositeUtil.Game;
    const { win_options: options } = Model;
    const winners = options.map((option) => Model.areaOf(option));
    for (const [area, veil] of this.Veils.entries()) veil.active = !winners.includes(area);
    const isTie = options.length === 2 && options[0] === 0 && options[1] === 1;
    if (!isTie) for (const area of winners) this.showWin(area);
  }
  private showWin(area: number): void {
    const win = this.Eff_Win?.instantiate();
    if (!win) return;
    this.WinLayer.add(Object.assign(win, this.winPlaces[area]));
    win.get(ArmatureDisplay)?.play(this.winAnimation(area), 1);
    this.wins.push(win);
  }
  private hideWins(): void {
    for (const win of this.wins.splice(0)) win.destroy();
    for (const veil of this.Veils) veil.active = false;
  }

  private hideAll(): void {
    this.hideWins();
    this.hideCountDown();
    this.Stop.node.active = false;
    if (this.Start) this.Start.node.active = false;
  }
}
