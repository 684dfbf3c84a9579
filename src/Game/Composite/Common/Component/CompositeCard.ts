import { type Node, tween, tweens } from '#engine';
import { CardFace } from '#src/Game/client/component/CardFace';

/** A card on a betting table, which can be lit as the one that decides, or shaded as one that doesn't. */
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
