import { handler, script } from '#engine';
import { button, lang, panel, popUp, text } from '#kit';
import { SilentUpFinish } from '#src/Game/Silent/SilentUpFinish';

export default () => {
  const ui = new SilentUpFinish();
  const box = panel(
    'alert',
    { title: lang('PROMPT_NOTICE') },
    text('body', lang('UPDATE_READY'), { y: 28, width: 402 }),
    button('gold', lang('UPDATE_RESTART'), { name: 'restart', y: -93, taps: handler(ui, 'onRestart') }),
  );
  return script(popUp('SilentUpFinish', {}, box), ui, {});
};
