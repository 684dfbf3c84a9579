import { handler, script } from '#engine';
import { button, lang, panel, popUp, text } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { ReferBindAlert } from '#src/Game/client/logic/ui/Referearn/ReferBindAlert';

export default () => {
  const alert = new ReferBindAlert();
  const CodeInput = numericField(lang('REFER_CODE_HINT'), {
    glyph: 'user',
    y: -8,
    width: 400,
    height: 64,
    passesTap: true,
  });
  const AlertPanel = panel(
    'own',
    {
      width: 560,
      height: 400,
      title: lang('REFER_INVITATION_TITLE'),
      close: handler(alert, 'onBackClicked'),
    },
    text('body', lang('REFER_INVITATION_CODE_1'), { y: 98, width: 480, lines: 1 }),
    text('label', lang('REFER_INVITATION_CODE_2'), { y: 58, width: 480, lines: 1 }),
    CodeInput,
    button('gold', lang('REFER_SUBMIT_CODE_TITLE'), {
      y: -132,
      width: 260,
      taps: handler(alert, 'onSubmitClicked'),
    }),
  );
  return script(popUp('ReferBindAlert', {}, AlertPanel), alert, { AlertPanel, CodeInput });
};
