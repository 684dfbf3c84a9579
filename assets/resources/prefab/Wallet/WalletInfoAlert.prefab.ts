import { handler, type Node, script } from '#engine';
import { button, color, field, type Glyph, glyph, lang, panel, picture, popUp, text } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { WalletInfoAlert } from '#src/Game/client/logic/Wallet/WalletInfoAlert';

export default (): Node => {
  const alert = new WalletInfoAlert();
  const entry = { width: 492, height: 64 };
  const name = field(lang('WALLET_INFOALERT_NAME'), { y: 42, ...entry, glyph: 'user', maxLength: 60 });
  const phone = numericField(lang('WALLET_INFOALERT_PHONE'), { y: -40, ...entry, glyph: 'phone' });
  const box = panel(
    'own',
    { width: 560, height: 430, close: handler(alert, 'onCloseClicked') },
    promise('phone', 'WALLET_INFOALERT_LOGIN', -246),
    promise('shield', 'WALLET_INFOALERT_PROTECT', 6),
    name,
    phone,
    button('gold', lang('DOC_SUBMIT'), { y: -140, width: 300, taps: handler(alert, 'onSubmitClicked') }),
  );
  return script(popUp('WalletInfoAlert', {}, box), alert, {
    AlertPanel: box,
    NameInput: name,
    PhoneInput: phone,
  }).node;
};

/** A sign, and beside it two lines. */
function promise(sign: Glyph, caption: string, x: number) {
  const words = text('label', lang(caption), { x: 52, width: 184, lines: 2, align: 'left', size: 20 });
  const mark = glyph(sign, 26, { x: 20, color: color.white });
  return picture('', { x, y: 138 }, picture('ui/round-teal', { x: 20, width: 44, height: 44 }), mark, words);
}
