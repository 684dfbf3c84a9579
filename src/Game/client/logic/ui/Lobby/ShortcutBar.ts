import { Align, view as screen } from '#engine';
import type { LobbyView } from './LobbyView';

/** From one shortcut to the next, at least. */
export const PITCH = 102;
/** Between the bar's ends and what stands there. */
export const MARGIN = 13;
/** The arrow's room at the end. */
export const ARROW = 76;
const SHORTCUT = 90;

/** The buttons across the foot of the lobby, of which some come and go. */
export class ShortcutBar {
  constructor(private readonly view: LobbyView) {}

  /** Spreads the shortcuts from edge to edge. When there are more than fit, the arrow tells so. */
  onWidthChange(): void {
    const { LayoutBR, ScrollBR, WayNode } = this.view;
    const count = LayoutBR.node.children.filter(({ active }) => active).length;
    // the first one is that of the VIP page, which doesn't scroll
    const way = screen.width - 2 * MARGIN - SHORTCUT;
    const isFull = count * PITCH > way + MARGIN - ARROW;
    const pitch = isFull ? PITCH : way / Math.max(1, count);
    WayNode.active = isFull;
    const edges = ScrollBR.node.get(Align);
    if (edges) edges.right = isFull ? ARROW : MARGIN;
    edges?.align();
    Object.assign(LayoutBR, { spacingX: pitch - SHORTCUT, padding: { left: pitch - PITCH } });
    LayoutBR.updateLayout();
  }
  onBtnBottomRightMove(): void {
    this.view.ScrollBR.scrollToEdge('right', 0.3);
  }
}
