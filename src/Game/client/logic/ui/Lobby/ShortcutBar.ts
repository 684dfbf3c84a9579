import { Align, type Node, ports, type Seconds, view as screen } from '#engine';
import { isLobbyCovered } from '../../../global/overLobby';
import { user } from '../../../model/user';
import type { LobbyView } from './LobbyView';
import { hasEnded, USUAL } from './shownShortcuts';

/** From one shortcut to the next, at least. */
export const PITCH = 102;
/** Between the bar's ends and what stands there. */
export const MARGIN = 13;
/** The arrow's room at the end. */
export const ARROW = 76;
const SHORTCUT = 90;
/** So many are in sight, at least, when others come that nobody has awaited. */
const FEWEST = 8;
/** Who has not come by then does not come. */
const LONGEST_WAIT: Seconds = 15;

/**
 * The places of the buttons across the lobby's foot. Each keeps its own, there or not, as long as the player can touch it:
 * a button that comes late must not push another one under the finger.
 */
export class ShortcutBar {
  private places: readonly Node[] = [];
  /** Who was there last time. */
  private awaited: readonly string[] = [];
  private pitch = PITCH;

  constructor(private readonly view: LobbyView) {}

  open(): void {
    this.awaited = ports().store.get(keyOf())?.split(' ') ?? USUAL;
    this.arrange();
    this.view.LayoutBR.on('active-changed', this.onChange, this);
    this.view.scheduleOnce(this.remember, LONGEST_WAIT);
    this.view.schedule(() => {
      if (isLobbyCovered()) this.arrange();
    }, 0.5);
  }
  private readonly remember = (): void => {
    this.awaited = this.buttons.filter(({ active }) => active).map(({ name }) => name);
    ports().store.set(keyOf(), this.awaited.join(' '));
  };

  private arrange(): void {
    const isAwaited = (name: string) => this.awaited.includes(name) && !hasEnded(name);
    this.places = this.buttons.filter(({ active, name }) => active || isAwaited(name));
    this.onWidthChange();
  }
  /** Who was not awaited comes last. */
  private onChange(): void {
    const late = this.buttons.filter((button) => button.active && !this.places.includes(button));
    if (!late.length) return;
    this.places = [...this.places, ...late];
    this.lay();
  }

  /** Spreads them from edge to edge. */
  onWidthChange(): void {
    this.pitch = Math.max(PITCH, Math.floor(wayOf() / Math.max(FEWEST, this.places.length)));
    this.lay();
  }
  onBtnBottomRightMove(): void {
    this.view.ScrollBR.scrollToEdge('right', 0.3);
  }

  private get buttons(): readonly Node[] {
    return this.view.LayoutBR.children;
  }

  /** When there are more than fit, the arrow tells so. */
  private lay(): void {
    const { LayoutBR, ScrollBR, WayNode } = this.view;
    const length = this.places.length * this.pitch;
    const isFull = length > wayOf();
    WayNode.active = isFull;
    const edges = ScrollBR.node.get(Align);
    if (edges) edges.right = isFull ? ARROW : MARGIN;
    edges?.align();
    LayoutBR.width = length - PITCH + SHORTCUT;
    for (const [i, button] of this.places.entries())
      button.x = LayoutBR.box.x + (i + 1) * this.pitch - PITCH + SHORTCUT / 2;
  }
}

/** The first place is that of the VIP page, which doesn't scroll. */
const wayOf = () => screen.width - 2 * MARGIN - SHORTCUT;
const keyOf = () => `Shortcuts${user.uid}`;
