import { Component } from '../component';
import { clampPart, contains, type Point } from '../geometry';
import type { Node, NodeEvent } from '../node';
import { callHandlers, type Handler } from '../prefab';
import { type Touch, touches } from '../touch';
import { fingerAround } from './touchArea';

/** A handle that the finger moves along the node's width, and a bar up to it. Only the finger calls the handlers. */
export class Slider extends Component {
  override bound: readonly string[] = ['handle', 'fill', 'slides', 'progress'];
  handle: Node | null = null;
  /** The bar from the start to the handle. */
  fill: Node | null = null;
  slides: readonly Handler[] = [];

  private _progress = 0;
  /** from the finger to the middle of the handle that it holds */
  private grip = 0;

  /** 0 to 1 */
  get progress(): number {
    return this._progress;
  }
  set progress(v: number) {
    this._progress = clampPart(v);
    this.placeHandle();
  }

  override onLoad(): void {
    this.node.hitArea ??= fingerAround;
    this.node.on('size-changed', this.placeHandle, this);
    this.placeHandle();
  }
  override onEnable(): void {
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-move', this.onTouchMove, this);
  }
  override onDisable(): void {
    this.node.off('touch-start', this.onTouchStart, this);
    this.node.off('touch-move', this.onTouchMove, this);
  }

  private onTouchStart(e: NodeEvent<Touch>): void {
    touches.steal(this.node);
    const at = this.node.toLocal(e.detail.at);
    this.grip = this.handle && isOn(this.handle, at) ? this.handle.x - at.x : 0;
    this.follow(e);
  }
  private onTouchMove(e: NodeEvent<Touch>): void {
    this.follow(e);
  }
  private follow(e: NodeEvent<Touch>): void {
    e.stop();
    const { x, width } = this.node.box;
    const before = this._progress;
    this.progress = (this.node.toLocal(e.detail.at).x + this.grip - x) / width;
    if (this._progress === before) return;
    callHandlers(this.slides, this);
    this.node.emit('slide', this);
  }

  private placeHandle(): void {
    const { x, width } = this.node.box;
    if (this.handle) this.handle.x = x + this._progress * width;
    if (this.fill) this.fill.width = this._progress * width;
  }
}

const isOn = ({ x, y, box }: Node, p: Point) => contains(box, { x: p.x - x, y: p.y - y });
