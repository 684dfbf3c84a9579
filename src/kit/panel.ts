import { Button, type Handler, InputBlocker, type Node, nodeOf, type Part } from '#engine';
import { roundButton } from './button';
import { picture } from './picture';
import { pill } from './pill';
import { type At, everywhere, group } from './place';
import type { Text } from './text';
import { color, panelSize } from './tokens';

/** The ruby plaque that rides on a panel's top edge. */
export const titleBar = (title: Text, at: At = {}) => pill('title', title, { name: 'Title', ...at });

export interface PanelOptions extends At {
  /** A text, or a title bar that was made before, to bind its label. */
  readonly title?: Text | Part;
  /** With it there is a close button, which calls this. */
  readonly close?: Handler;
  /** Without the inner line, as for small panels. */
  readonly plain?: boolean;
}

/** A framed panel of one of the three sizes or of its own; its origin is the middle. */
export function panel(
  size: keyof typeof panelSize | 'own',
  options: PanelOptions = {},
  ...parts: readonly Part[]
): Node {
  const { title, close, plain = false, ...at } = options;
  const box = { ...(size === 'own' ? panelSize.alert : panelSize[size]), ...at };
  const { node } = picture(plain ? 'ui/panel-plain' : 'ui/panel', { name: 'Panel', ...box }, ...parts);
  if (title !== undefined) {
    const bar = nodeOf(isText(title) ? titleBar(title) : title);
    bar.y = box.height / 2 - 2;
    node.add(bar);
  }
  if (close) node.add(closeButton(close, { x: box.width / 2 - 12, y: box.height / 2 - 16 }).node);
  return node;
}

export const closeButton = (taps: Handler, at: At = {}): Button =>
  roundButton('red', 'close', { name: 'Close', width: 52, taps, ...at });

export interface PopUpOptions extends At {
  /** What a tap beside the panel calls. */
  readonly outside?: Handler;
  /** Without it what lies below is darkened. */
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
  if (outside) veil.node.attach(Button, { clicks: [outside], isNotPlaySound: true });
  const made = group(name, { ...everywhere(), ...at }, veil, ...parts);
  made.attach(InputBlocker);
  return made;
}

const isText = (title: Text | Part): title is Text => typeof title === 'string' || 'id' in title;
