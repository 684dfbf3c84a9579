import { type Node, type Point, type Prefab, tween, tweens } from '#engine';
import { CardFace } from '#src/Game/client/component/CardFace';
import type { CardCode } from '#src/Game/client/global/cards';

/** A card on a betting table. A card that decides the round can be lit, any other can be shaded. */
export class CompositeCard extends CardFace {
  LightBorder!: Node;
  TranslucentMask!: Node;

  showLightBorder(isLit: boolean): void {
    if (!this.isValid) return;
    const { LightBorder } = this;
    tweens.stopTarget(LightBorder);
    Object.assign(LightBorder, { active: isLit, opacity: 0 });
    if (isLit) tween(LightBorder).blink(2).set({ active: false }).start();
  }
  showTranslucentMask(isShaded: boolean): void {
    if (this.isValid) this.TranslucentMask.active = isShaded;
  }
}

interface Place extends Point {
  readonly scale: number;
  readonly active?: boolean;
}

export function layCard(
  table: Node,
  prefab: Prefab,
  code: CardCode,
  open: boolean,
  { x, y, scale, active = true }: Place,
  zIndex?: number,
): CompositeCard {
  const node = Object.assign(prefab.instantiate(), { x, y, scale, active });
  table.add(node, zIndex);
  const card = node.get(CompositeCard);
  if (!card) throw new Error('no card on its prefab');
  card.init(code, open);
  return card;
}
