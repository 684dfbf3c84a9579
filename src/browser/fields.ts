import type { Field, FieldOptions, FieldPort, Rect } from '#engine';
import { css } from './draw/colours';
import type { Screen } from './screen';

/** In page pixels: iPhones zoom into a field with smaller letters, and don't zoom out again. */
const SMALLEST = 16;

/** What the phone's keyboard offers for each kind. */
const KINDS: Record<FieldOptions['kind'], Pick<HTMLInputElement, 'type' | 'inputMode' | 'autocomplete'>> = {
  text: { type: 'text', inputMode: 'text', autocomplete: 'off' },
  number: { type: 'text', inputMode: 'decimal', autocomplete: 'off' },
  phone: { type: 'tel', inputMode: 'tel', autocomplete: 'tel-national' },
  // in a field of the type 'email', browsers don't let code place the caret
  email: { type: 'text', inputMode: 'email', autocomplete: 'email' },
  password: { type: 'password', inputMode: 'text', autocomplete: 'off' },
};

export const fieldsOver = (screen: Screen): FieldPort => ({
  open(options): Field {
    const field = options.multiline ? document.createElement('textarea') : lineFor(options.kind);
    field.className = 'field';
    field.value = options.text;
    if (options.maxLength > 0) field.maxLength = options.maxLength;
    field.style.color = css(options.color);
    screen.cover(field, options.box);
    const fit = (box: Rect) => {
      const size = screen.onPage(options.fontSize);
      const shrinking = Math.min(1, size / SMALLEST);
      const width = box.width / shrinking;
      const height = box.height / shrinking;
      screen.place(field, { x: box.x, y: box.y + box.height - height, width, height });
      field.style.font = `500 ${size / shrinking}px Baloo, sans-serif`;
      field.style.transform = `scale(${shrinking})`;
    };
    fit(options.box);
    screen.hold(field);

    let open = true;
    const end = (confirmed: boolean) => {
      if (!open) return;
      close();
      options.ended(confirmed);
    };
    const close = () => {
      if (!open) return;
      open = false;
      field.remove();
      screen.release();
    };
    field.addEventListener('input', () => options.changed(field.value));
    field.addEventListener('blur', () => end(false));
    field.addEventListener('keydown', (event) => {
      if (!(event instanceof KeyboardEvent)) return;
      if (event.key === 'Enter' && !options.multiline) end(true);
      if (event.key === 'Escape') end(false);
    });
    // has to happen within the touch that asked for it, or phones show no keyboard
    field.focus();
    field.setSelectionRange(field.value.length, field.value.length);
    return {
      setText: (text) => {
        if (field.value !== text) field.value = text;
      },
      setBox: fit,
      close,
    };
  },
});

const lineFor = (kind: FieldOptions['kind']): HTMLInputElement =>
  Object.assign(document.createElement('input'), KINDS[kind]);
