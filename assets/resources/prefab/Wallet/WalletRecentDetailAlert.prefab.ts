import { handler, type Node, script } from '#engine';
import { button, color, lang, panel, picture, popUp, richText, row, text } from '#kit';
import { WalletRecentDetailAlert } from '#src/Game/client/logic/Wallet/WalletRecentDetailAlert';
import { factLine, factLines } from './factLine';

export default (): Node => {
  const alert = new WalletRecentDetailAlert();
  const line = (caption: string) => factLine(lang(caption), 672);
  const [id, date, type] = [line('TS_TI'), line('RECORDS_DATE'), line('RECORDS_TYPE')];
  const title = text('label', '', { y: 30, color: color.soft });
  const sign = picture('records/success', { width: 40, height: 40, active: false });
  const detail = richText('money', '—', { size: 42, weight: 800, maxWidth: 600, color: color.money });
  const close = handler(alert, 'onBackClicked');
  const box = panel(
    'own',
    { width: 760, height: 492, title: lang('RECORDS_DETAILS'), close },
    picture(
      'ui/well',
      { y: 122, width: 692, height: 122 },
      title,
      row({ y: -18, gap: 10, height: 60 }, sign, detail),
    ),
    factLines(-23, [id, date, type]),
    button('teal', lang('RECORDS_CONTACT'), {
      glyph: 'head',
      y: -174,
      width: 300,
      taps: handler(alert, 'onContactClicked'),
    }),
  );
  return script(popUp('WalletRecentDetailAlert', { outside: close }, box), alert, {
    ID: id.value,
    Data: date.value,
    Type: type.value,
    OtherTitle: title,
    OtherDetail: detail,
    Sign: sign,
  }).node;
};
