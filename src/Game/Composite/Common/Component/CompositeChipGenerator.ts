import { app, type Milliseconds, type Node, type Point, ports, type Seconds, tween, tweens } from '#engine';
import type { Flights } from '#src/Game/fromework/component/Flights';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import {
  type AddedChip,
  type BetOrder,
  type ChipDataStruct,
  ChipGeneratorEvent,
  CompositeGameEvent,
} from '../Utils/CompositeEvent';
import { CompositeUtil } from '../Utils/CompositeUtil';
import { throwCoin } from './coinFlights';

/** How far each seat jerks towards the middle of the table when it throws coins. */
export const GeneratorVector: readonly Point[] = [
  { x: 10, y: -10 },
  { x: -10, y: -10 },
  { x: 10, y: 0 },
  { x: 10, y: 10 },
  { x: -10, y: 0 },
  { x: -10, y: 10 },
  { x: 10, y: 10 },
  { x: 0, y: 10 },
];
const SHAKE: Seconds = 0.05;

/** Throws the coins that a seat stakes. In each frame it spends at most `Duration` on them. */
export class CompositeChipGenerator extends Listener {
  /** The layer in which the coins fly and lie. */
  Chips!: Flights;
  /** Jerks when the seat throws coins. It rests at (0, 0) of its parent. */
  Target: Node | null = null;
  Index = 0;
  Duration: Milliseconds = 8;

  private waiting: ChipDataStruct[] = [];

  protected override readonly events = {
    [ChipGeneratorEvent.GENERATOR_BET]: this.onBet,
    [CompositeGameEvent.GAME_RECONNECT]: this.drop,
  };

  override onLoad(): void {
    app.add('hidden', this.drop, this);
  }
  override onDisable(): void {
    super.onDisable();
    this.drop();
  }
  override update(): void {
    const end = ports().now() + this.Duration;
    while (this.waiting.length && ports().now() < end) this.throwNext();
  }

  private onBet({ detail }: BusEvent<BetOrder>): void {
    if (detail?.index !== this.Index || detail.betData.length === 0) return;
    this.waiting.push(...detail.betData);
    this.shake();
  }

  private throwNext(): void {
    const next = this.waiting.shift();
    if (!next) return;
    const { Chips, node } = this;
    const coin = Chips.lay(Chips.node.toLocal(node.toWorld()));
    throwCoin(Chips, coin, next.dest);
    const added: AddedChip = { index: next.index, node: coin, value: next.value };
    tell(ChipGeneratorEvent.GENERATOR_ADDCHIP, added);
  }

  private drop(): void {
    this.waiting = [];
  }

  private shake(): void {
    const { Target, Index } = this;
    if (!Target || CompositeUtil.Game.game.isCalm) return;
    tweens.stopTarget(Target);
    tween(Target)
      .to(SHAKE, GeneratorVector[Index] ?? { x: 0, y: 0 })
      .to(SHAKE, { x: 0, y: 0 })
      .start();
  }
}
