import { Component, type Label, type Node } from '#engine';
import { picture } from './picture';
import type { At } from './place';
import { type Text, type TextOptions, type TextStyle, text } from './text';
import { color, ink } from './tokens';

interface Look extends Pick<TextOptions, 'size' | 'weight' | 'color'> {
  readonly path: string;
  /** tints the picture, which is white */
  readonly ground?: number;
  readonly height: number;
  /** free space on either side of the text */
  readonly pad: number;
  readonly style: TextStyle;
}
const looks = {
  /** the plaque on a panel's top edge */
  title: { path: 'ui/title', height: 62, pad: 75, style: 'title' },
  /** an amount that has been won */
  win: { path: 'ui/title', height: 62, pad: 75, style: 'money', size: 34, weight: 800 },
  tip: { path: 'ui/tips', height: 56, pad: 36, style: 'body', weight: 600 },
  badge: { path: 'ui/badge', height: 26, pad: 7, style: 'caption', weight: 700, color: color.white },
  /** a countdown or a state over the lower edge of a picture */
  clock: { path: 'ui/clock', height: 24, pad: 9, style: 'caption', weight: 700, color: color.money },
  /** what a player at a table did last */
  state: { path: 'ui/clock', height: 28, pad: 14, style: 'caption', weight: 700, color: color.main },
  gold: { path: 'ui/tag-gold', height: 23, pad: 9, style: 'caption', weight: 700, color: ink.gold.color },
  teal: { path: 'ui/tag-teal', height: 23, pad: 9, style: 'caption', weight: 700, color: color.white },
  red: { path: 'ui/tag-red', height: 23, pad: 9, style: 'caption', weight: 700, color: color.white },
  ribbon: { path: 'ui/ribbon', height: 26, pad: 18, style: 'caption', weight: 700, color: color.white },
  /** keeps a label readable on felt and on pictures */
  dark: { path: 'ui/pill', height: 30, pad: 12, style: 'caption', weight: 700, color: color.money },
  /** a game's name on a bright ground */
  name: { path: 'white/pill', ground: 0x0f2c46, height: 38, pad: 16, style: 'row', weight: 700 },
} satisfies Record<string, Look>;
export type PillKind = keyof typeof looks;

/** A text on a picture that is always just as large as the text needs, and hidden while the text is empty. */
export class Pill extends Component {
  override bound: readonly string[] = ['label', 'padX', 'padY'];
  label!: Label;
  padX = 0;
  padY = 0;

  override preload(): void {
    this.label.node.on('size-changed', this.fit, this);
    this.fit();
  }

  /** Adapts to the size of the text at once. */
  fit(): void {
    const { node, label } = this;
    node.unseen = label.text === '';
    node.height = label.node.height + 2 * this.padY;
    node.width = Math.max(node.height, label.node.width + 2 * this.padX);
    label.node.x = (0.5 - node.anchorX) * node.width;
    label.node.y = (0.5 - node.anchorY) * node.height;
  }
}

/** A badge without a number, hidden at first. Put it beside a tab, not on it, or the tab colours it. */
export const redDot = (at: At = {}): Node =>
  picture('ui/dot', { name: 'RedDot', zIndex: 9, active: false, ...at }).node;

export interface PillOptions extends At {
  /** A longer text is drawn smaller. */
  readonly maxWidth?: number;
}

export function pill(kind: PillKind, content: Text, { maxWidth, ...at }: PillOptions = {}): Pill {
  const { path, ground = color.white, height, pad, style, ...letters }: Look = looks[kind];
  const label = text(style, content, { ...letters, ...(maxWidth && { maxWidth: maxWidth - 2 * pad }) });
  const back = picture(path, { name: 'Pill', width: height, height, color: ground, ...at }, label);
  const made = back.node.attach(Pill, { label, padX: pad, padY: (height - label.size * 1.45) / 2 });
  made.fit();
  return made;
}
