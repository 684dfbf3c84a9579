import { Button, type Handler, handler, script } from '#engine';
import { type FieldOptions, fieldShape, type Text } from '#kit';
import { NumericLabel } from './NumericLabel';

export interface NumericFieldOptions extends Omit<FieldOptions, 'kind' | 'multiline' | 'changed'> {
  /** The keypad comes from the left edge. */
  readonly leftSide?: boolean;
  /** Called as the keypad opens. */
  readonly taps?: Handler;
  readonly ended?: Handler;
  /** See `NumericLabel`. */
  readonly passesTap?: boolean;
}

/** A field whose digits the keypad types; 266 x 52 unless its size is given. */
export function numericField(placeholder: Text, options: NumericFieldOptions = {}): NumericLabel {
  const { leftSide = false, maxLength = 10, passesTap = false, taps, ended, ...look } = options;
  const shape = fieldShape(placeholder, look);
  const field = script(shape.node, NumericLabel, {
    TEXT_LABEL: shape.label,
    PLACEHOLDER_LABEL: shape.placeholder,
    LeftSide: leftSide,
    maxLength,
    passesTap,
    InputEnd: ended ? [ended] : [],
  });
  shape.node.attach(Button, { clicks: [handler(field, 'showEditor'), ...(taps ? [taps] : [])] });
  return field;
}
