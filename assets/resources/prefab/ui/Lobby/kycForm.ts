import { handler } from '#engine';
import { button, color, type FieldOptions, field, group, lang, panel, popUp, type Text, text } from '#kit';
import type { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';
import { NodeColor } from '#src/Game/fromework/component/NodeColor';

/** The form for the player's identity data. */
export function kycForm(ui: LobbyView) {
  const entry = (name: string, title: Text, hint: Text, x: number, y: number, options: FieldOptions = {}) => {
    const box = field(hint, { width: 322, y: -22, ...options });
    const star = text('label', '*', { x: -163, y: 22, align: 'left', size: 32 });
    const label = text('label', title, { x: -146, y: 26, width: 300, lines: 1, align: 'left' });
    star.node.attach(NodeColor, { ColorPath: 'KYC_ZHUYI_HONG' });
    label.node.attach(NodeColor, { ColorPath: 'KYC_ZI' });
    return { box, row: group(name, { x, y }, star, label, box) };
  };
  const aadhaar = entry('AADHAAR_ID', lang('KYC_AADHAAR'), lang('KYC_INPUT_AADHAAR'), -176, 142, {
    kind: 'number',
    maxLength: 12,
  });
  const pan = entry('PAN_CARD_ID', lang('KYC_PAN'), lang('KYC_INPUT_PAN'), 176, 142, {
    maxLength: 10,
    ended: handler(ui, 'checkCardID'),
  });
  const name = entry('FULL_NAME', lang('KYC_NAME'), lang('KYC_INPUT_NAME'), -176, 36);
  const birthday = entry('DATE_OF_BIRTH', lang('KYC_BIRTHDAY_HERE'), 'MM-DD-YYYY', 176, 36, {
    maxLength: 10,
  });
  const state = entry('STATE', lang('KYC_STATE'), '', -176, -70);
  state.box.text = 'Andhra Pradesh';
  const note = text('caption', lang('KYC_NOTE'), { x: 176, y: -82, width: 322, color: color.mute });

  const form = panel(
    'form',
    { title: lang('DOC_KYC'), close: handler(ui, 'closeKycClick') },
    ...[aadhaar, pan, name, birthday, state].map(({ row }) => row),
    note,
    button('gold', lang('DOC_SUBMIT'), { y: -192, width: 240, taps: handler(ui, 'confirm') }),
  );
  return {
    kycLayer: popUp('kycLayer', { active: false }, form),
    editbox1: aadhaar.box,
    editbox2: pan.box,
    editbox3: name.box,
    editbox4: birthday.box,
    editbox5: state.box,
  };
}
