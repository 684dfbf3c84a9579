import { app, type Node, type Prefab } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { CompositeGameEvent } from '../Utils/CompositeEvent';
import type { CompositeCard } from './CompositeCard';
import { Dealer } from './Dealer';

/** Lays an open card, and deals to Andar and Bahar in turn until it is matched. */
export abstract class SidesDealer extends Dealer {
  Prefab_Card!: Prefab;
  /** Where cards come from. */
  Dealer!: Node;
  CardParent!: Node;
  OpenSlot!: Node;
  AndarSlot!: Node;
  BaharSlot!: Node;

  protected openCard: CompositeCard | null = null;

  protected override readonly events = {
    [CompositeGameEvent.GAME_RECONNECT]: this.onEnterRoom,
    [GameEvent.S2C_AB_DEAL]: this.onOpenCard,
    [GameEvent.S2C_AB_SHOW]: this.onDealer,
    [GameEvent.S2C_RESET]: this.onReset,
  };

  override onLoad(): void {
    app.add('shown', this.clear, this);
    this.clear();
  }

  protected abstract dealOpenCard(code: CardCode): CompositeCard;
  /** Called when the service has sent the result, or a part of it. */
  protected abstract onDealer(): void;
  protected abstract onReset(): void;
  protected abstract onEnterRoom(): void;
  /** Takes all cards away at once. */
  protected abstract clear(): void;

  private onOpenCard({ detail }: BusEvent<{ wildCard: CardCode | undefined }>): void {
    this.openCard?.node.destroy();
    this.openCard = this.dealOpenCard(detail?.wildCard ?? 0);
  }
}
