import { loop } from '../loop';
import type { NodeEvent } from '../node';
import { type Field, type FieldOptions, ports } from '../ports';
import { callHandlers, type Handler } from '../prefab';
import type { Touch } from '../touch';
import { Entry, type Step } from './entry';
import type { Label } from './label';

/** Characters that are removed from an entry of that kind, typed or pasted. */
const FOREIGN: Partial<Record<FieldOptions['kind'], RegExp>> = { number: /[^\d.-]/g, phone: /[^\d+]/g };

/**
 * A line or an area to type in; a tap lays the device's own field over it. Each step calls its handlers, then
 * sends "edit-began", "edit-changed" or "edit-ended" on the node. Text set by code reports nothing.
 */
export class EditBox extends Entry {
  override bound: readonly string[] = [
    'label',
    'placeholder',
    'kind',
    'maxLength',
    'multiline',
    'began',
    'changed',
    'ended',
    'text',
  ];
  /** Shows the text while nobody types; needs a fixed size, since the device's field takes its place. */
  label: Label | null = null;
  /** Shows while there is no text. */
  placeholder: Label | null = null;
  kind: FieldOptions['kind'] = 'text';
  /** Limits what is typed, not what code sets. */
  maxLength = 1000;
  multiline = false;
  began: readonly Handler[] = [];
  /** These may change the text. */
  changed: readonly Handler[] = [];
  ended: readonly Handler[] = [];

  private _text = '';
  private field: Field | null = null;

  get text(): string {
    return this._text;
  }
  set text(v: string | number | null | undefined) {
    const text = String(v ?? '');
    if (text === this._text) return;
    this._text = text;
    this.field?.setText(text);
    this.refresh();
  }

  override onLoad(): void {
    this.refresh();
  }
  override onEnable(): void {
    this.node.on('touch-end', this.onTouchEnd, this);
  }
  override onDisable(): void {
    this.node.off('touch-end', this.onTouchEnd, this);
    this.close();
  }

  /** Begins the edit, as a tap does. */
  focus(): void {
    if (this.field || !this.isOn) return;
    this.tell(this.began, 'edit-began');
    if (!this.isOn) return;
    const { node, size } = this.label ?? { node: this.node, size: 24 };
    this.field = ports().fields.open({
      text: this._text,
      box: node.worldBox,
      fontSize: size,
      color: node.color,
      kind: this.kind,
      maxLength: this.maxLength,
      multiline: this.multiline,
      changed: (text) => loop.guard(() => this.typed(text)),
      ended: () => loop.guard(() => this.finish()),
    });
    this.schedule(this.follow);
    Entry.keys.add('tab', this.onTab, this);
    this.refresh();
  }

  private onTouchEnd(e: NodeEvent<Touch>): void {
    if (this.node.hit(e.detail.at)) this.focus();
  }

  private typed(entry: string): void {
    const clean = entry.replace(FOREIGN[this.kind] ?? '', '');
    const text = [...clean].slice(0, this.maxLength).join('');
    if (text !== entry) this.field?.setText(text);
    if (text === this._text) return;
    this._text = text;
    this.refresh();
    this.tell(this.changed, 'edit-changed');
  }

  private finish(): void {
    if (!this.field) return;
    this.close();
    this.tell(this.ended, 'edit-ended');
  }

  private onTab(step: Step): void {
    this.finish();
    this.tapBeside(step);
  }

  private close(): void {
    const { field } = this;
    if (!field) return;
    this.field = null;
    this.unschedule(this.follow);
    Entry.keys.removeTarget(this);
    field.close();
    this.refresh();
  }

  private tell(handlers: readonly Handler[], event: string): void {
    callHandlers(handlers, this);
    this.node.emit(event, this);
  }

  private readonly follow = (): void => {
    const { node } = this.label ?? this;
    this.field?.setBox(node.worldBox);
  };

  private refresh(): void {
    const { label, placeholder, _text: text } = this;
    if (label) {
      label.text = this.kind === 'password' ? '•'.repeat(text.length) : text;
      label.node.active = !this.field;
    }
    if (placeholder) placeholder.node.active = text === '';
  }
}
