import {
  Align,
  type ArmatureDisplay,
  ease,
  type Label,
  loop,
  type Milliseconds,
  type Node,
  type Prefab,
  type Seconds,
  tween,
  tweens,
  view,
} from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { randomFloat } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import type { BlastRocket } from './BlastRocket';
import { BlastScale } from './BlastScale';
import type { BlastSpaceBG } from './BlastSpaceBG';
import { BlastGameEvent, BlastUIEvent } from './Common/BlastEvent';
import { BlastModel } from './Common/BlastModel';
import { BlastProxy } from './Common/BlastProxy';
import { RoundState } from './Common/BlastStruct';
import { rateAt } from './Common/curve';

/** The height of the frame around the multiple when it is open. */
const BORDER = 565;
/** How fast the launch pad sinks, in units a frame. */
const PAD_SPEED = 3;
/** How much of the first frame counts at most: the flight began only during it. */
const FIRST_FRAME: Seconds = 1 / 60;

/** Flies the rocket by its own clock, shows the multiple, and reports the exit by "Auto" and the end. */
export class BlastSpace extends Listener {
  SpaceBG!: BlastSpaceBG;
  ScaleLineNode!: Node;
  ScaleLine!: Prefab;
  LaunchBaseBack!: Node;
  LaunchBaseFront!: Node;
  Rocket!: BlastRocket;
  Smoke!: ArmatureDisplay;
  RateBorder!: Node;
  Rate!: Label;

  private scale!: BlastScale;
  /** The heights of rocket and launch pad before the launch. */
  private starts: readonly (readonly [node: Node, y: number])[] = [];
  /** Time since the launch. */
  private _time: Seconds = 0;
  /** When the last frame was drawn. `dt` won't do, since the engine limits it when a frame lasts long. */
  private lastFrame: Milliseconds | undefined;
  /** When the rocket shakes next. */
  private _shakeTime: Seconds = 0;
  /** The multiple of the last frame. */
  private _preY = 0;
  private _start = false;
  private _sendBoom = false;
  private _sendRun = false;

  protected override readonly events = {
    [BlastGameEvent.GAME_RECONNECT]: this._onReconnet,
    [BlastGameEvent.S2C_RESET_BLAST]: this._onResetRocket,
    [BlastGameEvent.S2C_REFUSED_BLAST]: this._onRefused,
    [BlastUIEvent.BLAST_ROCKET_START]: this._onStartRocket,
    [BlastUIEvent.BLAST_ROCKET_STOP]: this._onStopRocket,
    [BlastUIEvent.BLAST_PLAY_RATE_BORDER]: this._playRateBorder,
  };

  override onLoad(): void {
    const { Rocket, LaunchBaseBack, LaunchBaseFront } = this;
    const moved = [Rocket.node, LaunchBaseBack, LaunchBaseFront];
    for (const node of moved) node.get(Align)?.destroy();
    this.starts = moved.map((node) => [node, node.y]);
    this.scale = new BlastScale(this.ScaleLineNode, this.ScaleLine, -view.height / 2);
    this.Smoke.node.active = false;
    this.Rate.text = '1X';
    this.openBorder(0);
  }

  getRateByTime(time = this._time): number {
    return rateAt(time);
  }

  // ---- the flight

  override update(dt: Seconds): void {
    if (!this._start) return;
    const { time } = loop;
    this._move(this.lastFrame === undefined ? Math.min(dt, FIRST_FRAME) : (time - this.lastFrame) / 1000);
    this.lastFrame = time;
    // a shake would break off the rocket's way up from the pad
    const isUp = this.Rocket.node.y === 0;
    if (isUp && this._shakeTime && this._time >= this._shakeTime) this.Rocket.playShake();
    if (this._time >= this._shakeTime) this._shakeTime = this._time + randomFloat(1, 5);
  }

  private _move(dt: Seconds): void {
    this._time = Math.min(this._time + dt, this.endTime);
    const rate = rateAt(this._time);
    tell(BlastUIEvent.BLAST_SYNC_TIME_RATE, { time: this._time, rate });
    this.scale.show(rate);
    for (const pad of [this.LaunchBaseBack, this.LaunchBaseFront]) this.sink(pad);
    this.SpaceBG.move(rate - this._preY);
    this.showRate(rate);
    this._preY = rate;
    this.leaveInTime(rate);
    this.reportEnd();
  }

  private sink(pad: Node): void {
    if (!pad.active) return;
    pad.y -= PAD_SPEED;
    if (Math.abs(pad.y) <= pad.height) pad.active = false;
  }

  /** Leaves the flight if the player has switched on "Auto" and the chosen multiple is reached. */
  private leaveInTime(rate: number): void {
    const { autoPlay, autoRate, own } = BlastModel.Instance;
    if (!autoPlay || rate < autoRate || !own?.isFlying || this._sendRun) return;
    this._sendRun = true;
    BlastProxy.Instance.sendRun(autoRate);
  }

  /** If the exit was refused, it is tried again. */
  private _onRefused(): void {
    this._sendRun = false;
  }

  private reportEnd(): void {
    if (this._sendBoom || this._time < this.endTime) return;
    this._sendBoom = true;
    this._start = false;
    BlastProxy.Instance.sendBoom();
  }

  // ---- what happens in the room

  private _onStartRocket(): void {
    this.forget();
    this.resetRocket();
    this._start = true;
    this.Smoke.node.active = true;
    this.Smoke.play('smoke', 1, () => (this.Smoke.node.active = false));
    this.openBorder(BORDER);
    const { Rocket } = this;
    Rocket.playLaunch(() => {
      tween(Rocket.node)
        .to(1, { y: 0, scaleX: 1, scaleY: 1 }, ease.circOut)
        .call(() => this._sendBoom || Rocket.playFly())
        .start();
    });
  }

  private _onStopRocket(): void {
    this._start = false;
    const rate = rateAt(this.endTime);
    this.scale.show(rate);
    this.showRate(rate);
    this.placeRocket(this.Rocket.node.y);
    this.Rocket.playBoom(() => (this.Rocket.node.active = false));
  }

  private _onResetRocket(): void {
    this.forget();
    this.openBorder(0);
    this.resetRocket();
  }

  /** After each entry: shows everything as it is for players who have watched the whole flight. */
  private _onReconnet(): void {
    // the sound of the flight that was shown last
    AudioHelper.Instance.stopBGM();
    const { roomData, sTime } = BlastModel.Instance;
    const isFlying = roomData.state === RoundState.FLYING;
    if (!isFlying && roomData.state !== RoundState.CRASHED) {
      this._onResetRocket();
      this.showRate(1);
      return;
    }
    this.forget();
    this.openBorder(BORDER);
    this.LaunchBaseBack.active = this.LaunchBaseFront.active = false;
    this._time = isFlying ? Math.min(roomData.getLunchTime(sTime), this.endTime) : this.endTime;
    const rate = rateAt(this._time);
    this.scale.show(rate);
    this.SpaceBG.reset();
    this.SpaceBG.move(rate);
    this._preY = rate;
    this.showRate(rate);
    this._start = isFlying;
    this.placeRocket(0);
    this.Rocket.node.active = isFlying;
    if (isFlying) this.Rocket.playFly();
  }

  /** Opens the frame without the multiple: until the launch the clock stands there. */
  private _playRateBorder(): void {
    this.openBorder(0);
    this.RateBorder.active = true;
    this.Rate.node.active = false;
    tween(this.RateBorder).to(0.7, { height: BORDER }).start();
  }

  private resetRocket(): void {
    this._start = false;
    this._time = this._shakeTime = this._preY = 0;
    tell(BlastUIEvent.BLAST_SYNC_TIME_RATE, { time: 0, rate: 0 });
    this.Rate.text = '1X';
    for (const [node, y] of this.starts) Object.assign(node, { y, active: true });
    this.placeRocket(this.Rocket.node.y);
    this.Rocket.playReady();
    this.scale.show(0);
    this.SpaceBG.reset();
  }

  private placeRocket(y: number): void {
    const { node } = this.Rocket;
    tweens.stopTarget(node);
    Object.assign(node, { x: 0, y, scale: 1 });
  }

  /** Called before each flight and after each entry. */
  private forget(): void {
    this._sendBoom = this._sendRun = false;
    this.lastFrame = undefined;
  }

  private openBorder(height: number): void {
    tweens.stopTarget(this.RateBorder);
    Object.assign(this.RateBorder, { height, active: height > 0 });
    this.Rate.node.active = true;
  }

  private get endTime(): Seconds {
    return BlastModel.Instance.roomData.getEndTime();
  }
  private showRate(rate: number): void {
    this.Rate.text = `${rate.toFixed(2)}X`;
  }
}
