import {
  Button,
  type Handler,
  InputBlocker,
  type Node,
  nodeOf,
  type Part,
  type Point,
  type ScrollView,
} from '#engine';
import { roundButton } from './button';
import { FittedPanel } from './fitted';
import { picture } from './picture';
import { type PillOptions, pill } from './pill';
import { type At, everywhere, group } from './place';
import type { Text } from './text';
import { color, panelSize } from './tokens';
import { Veil } from './veil';

/** The ruby plaque that rides on a panel's top edge. */
export const titleBar = (title: Text, options: PillOptions = {}) =>
  pill('title', title, { name: 'Title', ...options });

export interface PanelOptions extends At {
  /** A text, or a title bar that was made before so that its label can be bound. */
  readonly title?: Text | Part | undefined;
  /** What the close button calls, or a button that was made before. */
  readonly close?: Handler | Part | undefined;
  /** Without the inner line, as for small panels. */
  readonly plain?: boolean;
  /** Another picture of a panel: 'offers/panel-blue'. */
  readonly look?: string;
  /** The panel shrinks while this list in it has few rows. Places in it then count from its top edge. */
  readonly fits?: ScrollView;
}

/** A panel is opaque from this far inside its edges on: its corners are round. */
const ROUNDED = 12;

/** A framed panel in one of the three usual sizes, or in its own: `width` and `height`. Its origin is the middle. */
export function panel(
  size: keyof typeof panelSize | 'own',
  options: PanelOptions = {},
  ...parts: readonly Part[]
): Node {
  const { title, close, plain = false, look, fits, ...at } = options;
  const { width, height } = { ...panelSize[size === 'own' ? 'alert' : size], ...at };
  const path = look ?? (plain ? 'ui/panel-plain' : 'ui/panel');
  const hanging = fits && { anchorY: 1, y: height / 2 };
  const own = { name: 'Panel', solid: ROUNDED, ...hanging, ...at, width, height };
  const { node } = picture(path, own, ...parts);
  if (fits) node.attach(FittedPanel, { list: fits });
  const { x: side, y: foot } = node.box;
  const ride = (part: Part, x: number, down: number): void => {
    const riding = nodeOf(part);
    riding.x = side + x;
    riding.y = foot + height - down;
    node.add(riding);
  };
  if (title !== undefined)
    ride(isText(title) ? titleBar(title, { maxWidth: width - 60 }) : title, width / 2, 2);
  if (close) ride('method' in close ? closeButton(close) : close, width - 12, 16);
  return node;
}

/** How far above the panel's middle the origin for a page's parts lies. */
const MIDDLE = 10;

/** The list panel as a page of its own. */
export const pagePanel = (options: PanelOptions, ...parts: readonly Part[]): Node =>
  panel('list', options, group('Page', { y: MIDDLE }, ...parts));

export const closeButton = (taps: Handler, at: At = {}): Button =>
  roundButton('red', 'close', { name: 'Close', width: 52, taps, key: 'Escape', ...at });

interface PopUpOptions extends At {
  /** What a tap beside the panel calls. */
  readonly outside?: Handler | undefined;
  /** Doesn't darken what lies below. */
  readonly clear?: boolean;
}

/** Fills the visible area above everything else and takes every touch; its parts stand in the middle. */
export function popUp(name: string, options: PopUpOptions, ...parts: readonly Part[]): Node {
  const { outside, clear = false, ...at } = options;
  const veil = picture(clear ? '' : 'white/dot', {
    name: 'Veil',
    ...everywhere(),
    color: color.dim,
    opacity: 168,
  });
  if (!clear) veil.node.attach(Veil);
  if (outside) {
    veil.node.attach(Button, { clicks: [outside], isNotPlaySound: true, key: 'Escape' });
    veil.node.hitArea = (at, node) => {
      const world = node.toWorld(at);
      return !parts.some((part) => isDrawnAt(nodeOf(part), world));
    };
  }
  const made = group(name, { ...everywhere(), ...at }, veil, ...parts);
  made.attach(InputBlocker);
  return made;
}

function isDrawnAt(node: Node, at: Point): boolean {
  if (!node.active) return false;
  return (node.picture !== null && node.hit(at)) || node.children.some((child) => isDrawnAt(child, at));
}

const isText = (title: Text | Part): title is Text => typeof title === 'string' || 'id' in title;
