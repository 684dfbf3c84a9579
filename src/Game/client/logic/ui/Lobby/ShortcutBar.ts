import { Align, type Node, ports, type Seconds, view as screen } from '#engine';
import { isLobbyCovered } from '../../../global/overLobby';
import { user } from '../../../model/user';
import type { LobbyView } from './LobbyView';
import { hasEnded, USUAL } from './shownShortcuts';

/** The least distance from one shortcut to the next. */
export const PITCH = 102;
/** The space at either end of the bar. */
export const MARGIN = 13;
/** The room for the arrow at the bar's end. */
export const ARROW = 76;
const SHORTCUT = 90;
/** The bar has room for at least this many, so that a button that wasn't expected is in sight too. */
const FEWEST = 8;
/** A button that hasn't appeared by then is no longer expected, nor is it in the next lobby. */
const LONGEST_WAIT: Seconds = 15;

/**
 * Places the buttons along the lobby's foot. While the player can touch them, each keeps its place, also one
 * that is still hidden: a button that appears late must not push another one under the finger.
 */
export class ShortcutBar {
  private places: readonly Node[] = [];
  /** The names of the buttons that are expected: at first those that the last lobby showed. */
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
  /** A button that wasn't expected gets a place at the end. */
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

  /** Puts the buttons in their places. The arrow is shown if there are more than fit. */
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

/** The width for the buttons that scroll. The VIP button stands before them and doesn't. */
const wayOf = () => screen.width - 2 * MARGIN - SHORTCUT;
const keyOf = () => `Shortcuts${user.uid}`;
