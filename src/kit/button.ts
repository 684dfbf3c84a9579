import { Button, type ButtonLook, type Handler, type Ink, nodeOf, type Part } from '#engine';
import { row } from './arrange';
import { type Glyph, glyph, picture } from './picture';
import { type At, labelOf } from './place';
import { type Text, text } from './text';
import { ink } from './tokens';

/**
 * gold: the main action, one per screen. teal: a useful alternative. blue: neutral, also for tools. red:
 * gives something up.
 */
export type ButtonKind = 'gold' | 'teal' | 'blue' | 'red';

export interface ButtonOptions extends At {
  /** What a tap calls: `handler(ui, 'onClose')`. */
  readonly taps?: Handler | undefined;
  /** Stands before the caption; a `Part` keeps its own colours. */
  readonly glyph?: Glyph | Part | undefined;
  /** The caption's font size; by default it follows from the height. */
  readonly size?: number;
  /** A small line below the caption, for the taller buttons. */
  readonly below?: Text | undefined;
  readonly disabled?: boolean;
  /** The key on a computer's keyboard that does the same: 'Enter', 'Escape'. */
  readonly key?: string;
}

/** 188 x 62 unless its size is given; heights are 76, 62, 54 and 46. */
export function button(kind: ButtonKind, caption: Text, options: ButtonOptions = {}): Button {
  const { taps, glyph: sign, below, disabled = false, key = '', width = 188, height = 62, ...at } = options;
  const size = options.size ?? Math.round(height * (below ? 0.36 : 0.42));
  const tall = height < 58 ? '' : '-tall';
  const room = width - 28;
  const letters = { size, ...inked(ink[kind]) };
  const mark = typeof sign === 'string' ? glyph(sign, size * 1.1, { color: ink[kind].color }) : sign;
  const label = mark
    ? row({ gap: 6 }, mark, text('button', caption, { ...letters, maxWidth: room - nodeOf(mark).width - 6 }))
    : text('button', caption, { ...letters, width: room, lines: 1 });
  const back = picture(`ui/button-${kind}${tall}`, { name: 'Button', width, height, ...at }, label);
  if (below) {
    nodeOf(label).y = height * 0.12;
    const line = { y: height * -0.24, width: room, lines: 1, size: Math.round(height * 0.23) };
    back.node.add(text('caption', below, { ...line, ...inked(ink[kind]) }).node);
  }
  const look = lookOf(kind, `button-${kind}${tall}`, `button-off${tall}`, tall ? 6 : 4);
  return press(back, look, { taps, disabled, key });
}

/** Gives the button another kind, as when another button becomes the main one of the screen. */
export function setKind(made: Button, kind: ButtonKind): void {
  const tall = made.node.height < 58 ? '' : '-tall';
  const look = lookOf(kind, `button-${kind}${tall}`, `button-off${tall}`, tall ? 6 : 4);
  if (made.look.frames?.up === look.frames?.up) return;
  const label = labelOf(made);
  const before = label.node.color;
  // a glyph beside the caption changes its colour with it
  for (const part of label.node.parent?.children ?? [])
    if (part.color === before) part.color = ink[kind].color;
  label.shadow = inked(ink[kind]).shadow;
  made.look = look;
}

/** A round button, 50 wide unless given. */
export function roundButton(
  kind: ButtonKind,
  sign: Glyph,
  options: Omit<ButtonOptions, 'glyph'> = {},
): Button {
  const { taps, disabled = false, key = '', width = 50, size = width * 0.56, ...at } = options;
  const mark = glyph(sign, size, { color: ink[kind].color });
  const back = picture(`ui/round-${kind}`, { name: 'Button', width, height: width, ...at }, mark);
  return press(back, lookOf(kind, `round-${kind}`, 'round-off', 2.5), { taps, disabled, key });
}

/** Turns any part into a button; by default it shrinks a little under the finger. */
export const pressable = (part: Part, taps?: Handler, look: ButtonLook = { scale: 0.95 }): Button =>
  press(part, look, { taps });

type Doing = Pick<ButtonOptions, 'taps' | 'disabled' | 'key'>;

function press(part: Part, look: ButtonLook, { taps, disabled = false, key = '' }: Doing): Button {
  return nodeOf(part).attach(Button, { look, clicks: taps ? [taps] : [], interactable: !disabled, key });
}

const lookOf = (kind: ButtonKind, path: string, off: string, sink: number): ButtonLook => ({
  frames: { up: `ui/${path}`, pressed: `ui/${path}-down`, disabled: `ui/${off}` },
  inks: { up: ink[kind], disabled: ink.off },
  sink,
});

/** The colours of a text on a coloured ground, and of its shadow. */
export const inked = ({ color, shadow }: Ink) => ({ color, shadow: { color: shadow, x: 0, y: -2 } });
