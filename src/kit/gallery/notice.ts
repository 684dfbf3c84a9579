import { type Button, Component, handler, type Label, script } from '#engine';
import { button, lang, panel, popUp, row, text } from '#kit';

/** A pop-up with a question: the smallest example of a whole screen. */
export default (): Notice => {
  const ui = new Notice();
  const message = text('body', 'Do you want to leave the table?', { y: 30, width: 402, size: 26 });
  const root = popUp(
    'Notice',
    { outside: handler(ui, 'onAnswer', 'later') },
    panel(
      'alert',
      { title: lang('PROMPT_NOTICE'), close: handler(ui, 'onAnswer', 'later') },
      message,
      row(
        { y: -93, gap: 30 },
        button('blue', lang('TABLE_BTN_NO'), { taps: handler(ui, 'onAnswer', 'no') }),
        button('gold', lang('TABLE_BTN_YES'), { taps: handler(ui, 'onAnswer', 'yes') }),
      ),
    ),
  );
  return script(root, ui, { message });
};

export class Notice extends Component {
  message!: Label;
  answered: (answer: string) => void = () => {};

  onAnswer(_: Button, answer: string): void {
    this.node.destroy();
    this.answered(answer);
  }
}
