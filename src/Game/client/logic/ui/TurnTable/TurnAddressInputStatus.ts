import { Component, EditBox, type Label, Sprite } from '#engine';
import { color, Field } from '#kit';
import { NumericLabel } from '#src/Game/client/component/NumericLabel';

/** A field of the address form, typed on the phone's keyboard or on the keypad, that can be marked as wrong. */
export class TurnAddressInputStatus extends Component {
  private wrong = false;

  get isError(): boolean {
    return this.wrong;
  }
  set isError(isError: boolean) {
    this.wrong = isError;
    if (this.label) this.label.node.color = isError ? color.loss : color.main;
    const field = this.node.get(Field);
    const back = this.node.get(Sprite);
    if (field) field.wrong = isError;
    else if (back) back.path = isError ? 'ui/field-error' : 'ui/field';
  }

  get text(): string {
    return this.node.get(EditBox)?.text ?? this.node.get(NumericLabel)?.string ?? '';
  }
  set text(text: string) {
    const box = this.node.get(EditBox);
    const digits = this.node.get(NumericLabel);
    if (box) box.text = text;
    if (digits) digits.string = text;
  }

  private get label(): Label | null {
    return this.node.get(EditBox)?.label ?? this.node.get(NumericLabel)?.TEXT_LABEL ?? null;
  }
}
