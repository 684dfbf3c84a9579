import { escapeMarkup, type Node, type RichText, tween } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { MarqueeEvent } from '../global/enum/game/Event';
import type { Common } from '../model/CommonModel';
import { toRecord, toUnits } from '../model/common/record';
import { LanguageModel } from '../model/LanguageModel';

/** Runs the news of one class of rooms through a strip, from right to left, one after the other. */
export class Marquee extends Listener {
  override bound: readonly string[] = ['Mask', 'Message', 'Ground', 'Speed', 'Cls'];
  Mask!: Node;
  Message!: RichText;
  /** Shown while a text runs. */
  Ground!: Node;
  /** Units a second. */
  Speed = 200;
  /** The class of rooms, a `PlayType`. -1 shows nothing. */
  Cls = -1;

  private readonly queue: Common.MarqueeData[] = [];

  protected override readonly events = {
    [MarqueeEvent.PUSH_MESSAGE]: this.onNews,
  };

  private onNews({ detail = [] }: BusEvent<readonly Common.MarqueeData[]>): void {
    this.queue.push(...detail.filter(({ rtype }) => Number.parseInt(rtype ?? '', 10) === this.Cls));
    if (!this.Ground.active) this.play();
  }

  private play(): void {
    const news = this.queue.shift();
    this.Ground.active = news !== undefined;
    if (!news) return;
    const { Message, Mask } = this;
    Message.text = textOf(news);
    Message.node.x = Mask.width / 2;
    const way = Mask.width + Message.node.width;
    tween(Message.node)
      .by(way / this.Speed, { x: -way })
      .call(() => this.play())
      .start();
  }
}

/** The values come from other players, so any markup or gaps in them show as plain text. */
function textOf({ id, param }: Common.MarqueeData): string {
  const values = toRecord(param);
  return LanguageModel.getString(id ?? '').replace(/%\{([^}]*)\}/g, (gap, name: string) => {
    if (!Object.hasOwn(values, name)) return gap;
    const value = values[name];
    return escapeMarkup(String(name === 'cash' && value ? toUnits(value) : value));
  });
}
