import type { Button, Node, Point, Seconds } from '#engine';
import { type EmojiHost, EmojiPanel } from '../../global/AnimTool';

const CLOSING: Seconds = 0.04;

/** The things that can be thrown at another player. */
export class GameEmoji extends EmojiPanel {
  panel!: Node;

  private host: EmojiHost | undefined;
  private seat = -1;

  init(host: EmojiHost): void {
    this.host = host;
  }

  showLayer(position: Point, seat: number): void {
    this.seat = seat;
    this.node.active = true;
    Object.assign(this.panel, { x: position.x, y: position.y });
  }
  getEndIndex(): number {
    return this.seat;
  }

  clickEmoji(_: Button, prop: string): void {
    this.host?.sendEmoji(this.seat, Number.parseInt(prop, 10));
    this.scheduleOnce(this.hide, CLOSING);
  }
  clickHideLayer(): void {
    this.hide();
  }

  private readonly hide = (): void => {
    this.node.active = false;
  };
}
