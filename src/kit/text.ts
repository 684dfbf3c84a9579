import type { ComponentClass, Label, RichText, Settable } from '#engine';
import { Amount, Priced, PricedRichText } from './amount';
import { LanguageText } from './languageText';
import { NameText } from './nameText';
import { type At, group } from './place';
import { TitleText } from './titleText';
import { color, shine } from './tokens';

/** A text as it stands, or the id of one in the text tables: `lang('PROMPT_NOTICE')`. */
export type Text = string | { readonly id: string };
/** The text with this id, in the player's language. */
export const lang = (id: string): Text => ({ id });

interface Style extends Settable<Label> {
  readonly size: number;
  readonly color?: number;
}
const styles = {
  /** on a plaque */
  title: {
    size: 34,
    family: 'display',
    gradient: shine.ivory,
    shadow: { color: color.rubyDark, x: 0, y: -2.4 },
  },
  heading: { size: 44, family: 'display' },
  big: { size: 56, weight: 800 },
  /** Groups digits: for ids and phone numbers take `row`. */
  number: { size: 28, weight: 700 },
  money: { size: 28, weight: 700, gradient: shine.gold },
  button: { size: 27, weight: 700 },
  row: { size: 25, weight: 600 },
  /** in a row */
  amount: { size: 25, weight: 600 },
  body: { size: 24, weight: 500 },
  label: { size: 22, weight: 600 },
  caption: { size: 18, weight: 600, color: color.mute },
  /** of a player; needs a width */
  name: { size: 18, weight: 600 },
} satisfies Record<string, Style>;
export type TextStyle = keyof typeof styles;
/** Styles that need a label class of their own. */
const types: Partial<Record<TextStyle, ComponentClass<Label>>> = {
  title: TitleText,
  number: Amount,
  money: Amount,
  amount: Amount,
  name: NameText,
};

export interface TextOptions extends At, Pick<Settable<Label>, 'size' | 'weight' | 'shadow' | 'outline'> {
  /** The side of the text at which x lies. */
  readonly align?: Label['align'];
  /** With a width: how many lines at most; a longer text gets smaller. If left out, it wraps and grows. */
  readonly lines?: number;
  /** Without a width: the text gets this wide at most, then its letters get smaller. */
  readonly maxWidth?: number;
}

const ANCHORS = { left: 0, center: 0.5, right: 1 };
const LINE_HEIGHT = 1.45;

export function text(style: TextStyle, content: Text, options: TextOptions = {}): Label {
  return write(types[style] ?? Priced, style, content, options);
}
/** For texts with `<color=#…>` and `<u>`. */
export function richText(style: TextStyle, content: Text, options: TextOptions = {}): RichText {
  return write(PricedRichText, style, content, options);
}

function write<T extends Label>(
  type: ComponentClass<T>,
  style: TextStyle,
  content: Text,
  options: TextOptions,
): T {
  const { align = 'center', lines, maxWidth, size, weight, shadow, outline, ...at } = options;
  const { color: ink = color.main, ...look }: Style = styles[style];
  const height = Math.ceil((lines ?? 1) * (size ?? look.size) * LINE_HEIGHT);
  const place = { color: ink, anchorX: ANCHORS[align], ...(at.width && lines && { height }), ...at };
  const label = group('Text', place).attach(type);
  Object.assign(label, look, given({ align, size, weight, shadow, outline }));
  if (at.color !== undefined) label.gradient = null;
  if (maxWidth) Object.assign(label, { maxWidth, maxHeight: height });
  if (typeof content === 'string') label.text = content;
  else label.node.attach(LanguageText, content).show();
  return label;
}

/** Drops undefined fields, which would override the style. */
const given = (record: object) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined));
