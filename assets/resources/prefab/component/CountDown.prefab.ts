import { handler, script } from '#engine';
import { button, group, lang, pill } from '#kit';
import { CountDown } from '#src/Game/client/component/pop/CountDown';

export default () => {
  const countdown = new CountDown();
  const { node, label } = pill('tip', '', { maxWidth: 900 });
  const taps = handler(countdown, 'onReadyClicked');
  const ready = button('gold', lang('TABLE_READY'), { name: 'ReadyButton', y: -76, taps });
  return script(group('CountDown', {}, node, ready), countdown, { Text: label, ReadyButton: ready.node });
};
