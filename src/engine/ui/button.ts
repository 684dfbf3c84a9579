import { Component } from '../component';
import type { NodeEvent } from '../node';
import { callHandlers, type Handler } from '../prefab';
import { isOpenAt, type Touch } from '../touch';
import { type ButtonLook, type ButtonState, PressLook } from './pressLook';
import { fingerSized } from './touchArea';

/** @internal */
export const BUTTON_FIELDS = ['clicks', 'look', 'isNotPlaySound', 'interactable', 'key'];

/** Calls its handlers when tapped, then sends "click" with itself on its node. */
export class Button extends Component {
  /** Called when an interactable button is released, unless `isNotPlaySound`: plays the click sound. */
  static released: (button: Button) => void = () => {};

  override bound: readonly string[] = BUTTON_FIELDS;
  clicks: readonly Handler[] = [];
  isNotPlaySound = false;
  /** The key on a computer's keyboard that does the same as a tap: 'Enter', '7'. */
  key = '';

  private _look: ButtonLook = {};
  private _interactable = true;
  private pressed = false;
  private readonly shown = new PressLook(this);

  get look(): ButtonLook {
    return this._look;
  }
  set look(v: ButtonLook) {
    this._look = v;
    if (this.isOn) this.refreshLook();
  }

  /** If false, the button does nothing, but still keeps touches from what lies under it. */
  get interactable(): boolean {
    return this._interactable;
  }
  set interactable(v: boolean) {
    this._interactable = v;
    if (!v) this.pressed = false;
    if (this.isOn) this.refreshLook();
  }

  override onLoad(): void {
    this.node.hitArea ??= fingerSized;
  }
  override onEnable(): void {
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-move', this.onTouchMove, this);
    this.node.on('touch-end', this.onTouchEnd, this);
    this.node.on('touch-cancel', this.onTouchCancel, this);
    this.refreshLook();
  }
  override onDisable(): void {
    this.node.offTarget(this);
    this.pressed = false;
    this.shown.reset(this.look, this.resting);
  }

  /** What a tap does. */
  protected tapped(): void {
    callHandlers(this.clicks, this);
    this.node.emit('click', this);
  }

  /** How it looks without a finger on it. */
  protected get resting(): ButtonState {
    return this._interactable ? 'up' : 'disabled';
  }
  protected refreshLook(): void {
    const { resting } = this;
    this.shown.show(this.look, this.pressed ? 'pressed' : resting, resting);
  }
  private press(pressed: boolean): void {
    if (pressed === this.pressed) return;
    this.pressed = pressed;
    if (this.isOn) this.refreshLook();
  }

  private onTouchStart(e: NodeEvent<Touch>): void {
    if (!this._interactable) return;
    this.press(true);
    e.stop();
  }
  private onTouchMove(e: NodeEvent<Touch>): void {
    if (!this._interactable) return;
    this.press(this.node.hit(e.detail.at));
    e.stop();
  }
  private onTouchEnd(e: NodeEvent<Touch>): void {
    if (!this._interactable) return;
    e.stop();
    if (!this.isNotPlaySound) Button.released(this);
    // something may have opened over it since the finger came down
    const tapped = this.pressed && this.node.hit(e.detail.at) && isOpenAt(this.node, e.detail.at);
    this.press(false);
    if (tapped) this.tapped();
  }
  private onTouchCancel(): void {
    this.press(false);
  }
}
