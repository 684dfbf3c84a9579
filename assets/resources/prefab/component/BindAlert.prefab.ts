import { handler, script } from '#engine';
import { button, lang, panel, popUp, text, titleBar } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { BindAlert } from '#src/Game/client/component/pop/BindAlert';

export default () => {
  const alert = new BindAlert();
  const title = titleBar('');
  const content = text('body', '', { name: 'Content', y: 103, width: 480, lines: 2 });
  const phone = text('row', '', { name: 'PhoneLab', y: 40, size: 28, weight: 700 });
  const code = numericField(lang('LOGIN_HINT_OTP'), {
    name: 'CodeInput',
    x: -78,
    y: -28,
    width: 280,
    glyph: 'lock',
    passesTap: true,
  });
  const seconds = text('number', '', { name: 'Time', x: 152, y: -28 });
  const retry = button('teal', lang('PROMPT_RETRY'), {
    name: 'RetryButton',
    x: 152,
    y: -28,
    width: 148,
    height: 54,
    taps: handler(alert, 'onRetryClicked'),
  });
  const box = panel(
    'own',
    { name: 'AlertPanel', width: 560, height: 400, title, close: handler(alert, 'onBackClicked') },
    content,
    phone,
    code,
    seconds,
    retry,
    button('gold', lang('DOC_SUBMIT'), {
      name: 'SubmitButton',
      y: -132,
      taps: handler(alert, 'onSubmitClicked'),
      key: 'Enter',
    }),
  );
  return script(popUp('BindAlert', {}, box), alert, {
    Title: title.label,
    Content: content,
    PhoneLab: phone,
    Time: seconds,
    AlertPanel: box,
    CodeInput: code,
    RetryButton: retry,
  });
};
