import { EditBox, type Handler, type Label, type Node, Sprite, type FieldOptions as Typing } from '#engine';
import { pressable } from './button';
import { type Glyph, glyph, picture } from './picture';
import type { At } from './place';
import { type Text, text } from './text';
import { color } from './tokens';

export interface FieldOptions extends At {
  readonly glyph?: Glyph | undefined;
  readonly kind?: Typing['kind'];
  readonly maxLength?: number;
  readonly multiline?: boolean;
  /** Called at each change. */
  readonly changed?: Handler;
  /** Called when the player has finished. */
  readonly ended?: Handler;
}

/** An edit box that shows when it is typed in, and when its entry is wrong. */
export class Field extends EditBox {
  private _wrong = false;

  get wrong(): boolean {
    return this._wrong;
  }
  set wrong(v: boolean) {
    this._wrong = v;
    this.frame(v ? 'error' : '');
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('edit-began', () => this.frame('focus'), this);
    this.node.on('edit-ended', () => this.frame(this._wrong ? 'error' : ''), this);
  }

  private frame(state: '' | 'focus' | 'error'): void {
    const back = this.node.get(Sprite);
    if (back) back.path = state ? `ui/field-${state}` : 'ui/field';
  }
}

/** 266 x 52 unless its size is given; heights are 64 and 52. */
export function field(placeholder: Text, options: FieldOptions = {}): Field {
  const { kind = 'text', maxLength = 1000, multiline = false, changed, ended, ...at } = options;
  const { node, ...labels } = fieldShape(placeholder, { multiline, ...at });
  if (kind === 'phone' || kind === 'number') labels.label.letterSpacing = 1.5;
  return node.attach(Field, {
    ...labels,
    kind,
    maxLength,
    multiline,
    changed: changed ? [changed] : [],
    ended: ended ? [ended] : [],
  });
}

/** What a field looks like, for components that take the entry in another way. */
export function fieldShape(
  placeholder: Text,
  options: Pick<FieldOptions, 'glyph' | 'multiline' | keyof At> = {},
): { node: Node; label: Label; placeholder: Label } {
  const { glyph: sign, multiline = false, width = 266, height = 52, ...at } = options;
  const start = sign ? 72 : 20;
  const room = { x: start - width / 2, width: width - start - 16, align: 'left' } as const;
  const lines = multiline ? Math.floor((height - 16) / 35) : 1;
  const label = text('body', '', { name: 'Text', ...room, lines, weight: 600 });
  const hint = text('body', placeholder, { name: 'Placeholder', ...room, lines, color: color.hint });
  if (multiline) label.valign = hint.valign = 'top';
  const back = picture('ui/field', { name: 'Field', width, height, ...at }, label, hint);
  if (sign) {
    back.node.add(glyph(sign, 30, { x: 30 - width / 2, color: color.sign }).node);
    back.node.add(
      picture('white/dot', { x: 56 - width / 2, width: 1.6, height: height - 28, color: color.line }).node,
    );
  }
  return { node: back.node, label, placeholder: hint };
}

/**
 * Looks like a field, but a tap leads to where its content is chosen. A glyph stands before the text, instead
 * of the arrow behind it. 266 x 56 unless its size is given.
 */
export function chooser(
  content: Text,
  taps: Handler,
  { glyph: sign, width = 266, height = 56, ...at }: At & { readonly glyph?: Glyph } = {},
): { readonly box: Node; readonly label: Label } {
  const start = sign ? 52 : 20;
  const label = text('row', content, {
    x: start - width / 2,
    width: width - 70,
    lines: 1,
    align: 'left',
    size: 24,
  });
  const mark = sign
    ? glyph(sign, 26, { x: 27 - width / 2, color: color.sign })
    : glyph('down', 22, { x: width / 2 - 26, color: color.gold });
  const box = picture('ui/field', { name: 'Chooser', width, height, ...at }, mark, label);
  return { box: pressable(box, taps, { scale: 0.98 }).node, label };
}
