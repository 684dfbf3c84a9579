import {
  Component,
  callHandlers,
  contains,
  type Handler,
  type NodeEvent,
  type Seconds,
  type Touch,
} from '#engine';

/** Calls its handlers when a finger touches the node, and repeatedly while the finger stays. */
export class LongTouchComponent extends Component {
  override bound: readonly string[] = ['touchInterval', 'longTouchEvents'];
  touchInterval: Seconds = 0.1;
  longTouchEvents: readonly Handler[] = [];
  /** Only the first finger counts. */
  readonly enableMultiTouching = false;

  override onEnable(): void {
    this.node.on('touch-start', this.begin, this);
    this.node.on('touch-end', this.end, this);
    this.node.on('touch-cancel', this.end, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
    this.end();
  }

  private begin({ detail }: NodeEvent<Touch>): void {
    if (!contains(this.node.worldBox, detail.at)) return;
    this.repeat();
    this.schedule(this.repeat, this.touchInterval);
  }
  private end(): void {
    this.unschedule(this.repeat);
  }
  private readonly repeat = (): void => callHandlers(this.longTouchEvents, this);
}
