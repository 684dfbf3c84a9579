import { type Handler, handler, type Part, script } from '#engine';
import { button, color, field, type Glyph, glyph, group, lang, picture, text } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { type Contact, WalletKYCMobile } from '#src/Game/client/logic/Wallet/WalletKYCMobile';

const ROW = { width: 900, height: 160 };
const ENTRY = { width: 480, height: 64 };

/** The player's phone and e-mail address. */
export function kycContacts(): WalletKYCMobile {
  const step = new WalletKYCMobile();
  const phone = numericField(lang('WALLET_INFOALERT_PHONE'), {
    ...ENTRY,
    leftSide: true,
    ended: handler(step, 'onMobileInputEnd'),
    passesTap: true,
  });
  const address = field(lang('WALLET_INFOALERT_EMAIL'), {
    ...ENTRY,
    maxLength: 80,
    ended: handler(step, 'onEmailInputEnd'),
  });
  const first = contactRow('phone', 'KYC_PHONE', phone, {
    confirm: handler(step, 'onMobileConfirmClicked'),
    change: handler(step, 'onMobileChangeClicked'),
  });
  const second = contactRow('mail', 'KYC_EMAIL', address, {
    confirm: handler(step, 'onEmailComfirmClicked'),
    change: handler(step, 'onEmailChangeClicked'),
  });
  first.row.y = 56;
  second.row.y = -124;
  return script(group('Contacts', {}, first.row, second.row), step, {
    Phone: first.contact,
    MobileInput: phone,
    Email: second.contact,
    EmailInput: address,
  });
}

function contactRow(sign: Glyph, caption: string, entry: Part, taps: { confirm: Handler; change: Handler }) {
  const act = { x: 346, height: 62, width: 168 };
  const value = text('row', '', { x: -240, width: 440, lines: 1, align: 'left', weight: 700, size: 28 });
  const form = group(
    'Form',
    {},
    entry,
    button('gold', lang('WITHDRAW_CONFIRM'), { ...act, taps: taps.confirm }),
  );
  const bound = group(
    'Bound',
    { active: false },
    value,
    picture('records/success', { x: 214, width: 34, height: 34 }),
    button('blue', lang('WITHDRAW_CHANGE'), { ...act, taps: taps.change }),
  );
  const { node } = picture(
    'ui/well',
    { name: 'Contact', ...ROW },
    picture('ui/round-blue', { x: -375, width: 84, height: 84 }, glyph(sign, 44, { color: color.white })),
    text('label', lang(caption), { x: -240, y: 50, width: 480, lines: 1, align: 'left', color: color.soft }),
    group('Entry', { y: -18 }, form, bound),
  );
  return { row: node, contact: { form, bound, value } satisfies Contact };
}
