import { handler, script } from '#engine';
import { button, closeButton, glyph, group, labelOf, panel, pill, popUp, row, space, text } from '#kit';
import { Alert } from '#src/Game/client/component/pop/Alert';

export default () => {
  const alert = new Alert();
  const title = pill('title', '', { name: 'Title', top: -29, maxWidth: 560 });
  const sign = glyph('info', 36);
  title.node.add(sign.node);
  const left = button('blue', '', {
    name: 'LeftButton',
    taps: handler(alert, 'onLeftClicked'),
    // for alerts with this button only
    key: 'Enter',
  });
  const right = button('gold', '', {
    name: 'RightButton',
    taps: handler(alert, 'onRightClicked'),
    key: 'Enter',
  });
  const content = text('body', '', { name: 'Content', width: 402 });
  const { node: back } = closeButton(handler(alert, 'onBackClicked'), {
    name: 'BackButton',
    right: -14,
    top: -10,
  });
  const buttons = row({ name: 'Buttons', gap: space.buttons, height: 62, bottom: 37 }, left, right);
  const body = group('Body', { top: 50, bottom: 112 }, content);
  const box = panel('alert', { name: 'AlertPanel' }, body, buttons, title, back);
  return script(popUp('Alert', {}, box), alert, {
    Title: title.label,
    TitleSp: sign.node,
    Content: content,
    LblLeft: labelOf(left),
    LblRight: labelOf(right),
    AlertPanel: box,
    LeftButton: left.node,
    RightButton: right.node,
    BackButton: back,
    room: 160,
  });
};
