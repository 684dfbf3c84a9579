import { handler, InputBlocker, script } from '#engine';
import {
  button,
  closeButton,
  color,
  field,
  glyph,
  group,
  head,
  headFrame,
  labelOf,
  lang,
  panel,
  picture,
  popUp,
  pressable,
  roundButton,
  text,
} from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { UserInfo } from '#src/Game/client/logic/ui/UserInfo/UserInfo';
import { VMLabel } from '#src/Game/fromework/mvvm/VMLabel';

const HEAD = { x: -308, y: 72 };
/** The column beside the head. */
const X = 122;
const WIDTH = 580;

export default () => {
  const info = new UserInfo();
  const shown = head(80);
  pressable(shown, handler(info, 'onHeadClicked'));
  const frame = headFrame(80);
  const camera = roundButton('teal', 'camera', {
    x: HEAD.x + 66,
    y: HEAD.y - 62,
    taps: handler(info, 'showSelectImage'),
  });
  const id = text('label', '', { x: HEAD.x, y: -52, maxWidth: 240, color: color.soft });
  id.node.attach(VMLabel, { watchPathArr: ['user.uid'], template: 'ID:{{0}}' });

  const name = field(lang('WALLET_INFOALERT_NAME'), {
    glyph: 'user',
    x: X - 34,
    y: 158,
    width: WIDTH - 68,
    height: 64,
  });
  const rename = roundButton('teal', 'check', {
    x: X + WIDTH / 2 - 26,
    y: 158,
    width: 52,
    taps: handler(info, 'onChangeNameClicked'),
  });

  const number = text('row', '', { x: 72 - WIDTH / 2, width: WIDTH - 92, lines: 1, align: 'left' });
  const sign = glyph('phone', 32, { x: 36 - WIDTH / 2, color: color.gold });
  const known = picture(
    'ui/well',
    { name: 'PhoneInfoNode', x: X, y: 16, width: WIDTH, height: 80 },
    sign,
    number,
  );
  const edit = button('teal', lang('USER_INFO_EDIT'), {
    x: X,
    y: -90,
    width: 260,
    taps: handler(info, 'onEditClicked'),
  });

  const tips = text('label', lang('USER_INFO_BIND_TIP'), {
    x: X,
    y: 88,
    width: WIDTH,
    lines: 1,
    color: color.soft,
  });
  const phone = numericField(lang('USER_INFO_PHONE_HINT'), {
    glyph: 'phone',
    y: 28,
    width: WIDTH,
    height: 64,
    ended: handler(info, 'refreshOtp'),
    passesTap: true,
  });
  const code = numericField(lang('USER_INFO_OTP_HINT'), {
    glyph: 'lock',
    x: -111,
    y: -50,
    width: WIDTH - 222,
    height: 64,
    passesTap: true,
  });
  const send = button('teal', lang('LOGIN_BTN_SEND_OTP'), {
    x: WIDTH / 2 - 105,
    y: -49,
    width: 210,
    taps: handler(info, 'onSendOTpClicked'),
  });
  const seconds = text('number', '', { active: false });
  const title = labelOf(send).node;
  send.node.add(seconds.node);
  const entries = group('PhoneInputNode', { x: X }, phone, code, send);
  const save = button('gold', lang('USER_INFO_SAVE'), {
    x: X,
    y: -144,
    width: 260,
    taps: handler(info, 'onSaveClicked'),
  });

  const sources = picture(
    'ui/panel-plain',
    { name: 'SelectPanel', x: HEAD.x, y: -110, width: 244, height: 190, active: false },
    button('blue', lang('USER_INFO_CAMERA'), {
      glyph: 'camera',
      y: 36,
      width: 200,
      height: 54,
      taps: handler(info, 'onCameraClicked'),
    }),
    button('blue', lang('USER_INFO_GALLERY'), {
      glyph: 'picture',
      y: -34,
      width: 200,
      height: 54,
      taps: handler(info, 'onCalleryClicked'),
    }),
    closeButton(handler(info, 'hideSelectImage'), { x: 110, y: 88, scale: 0.8 }),
  );
  sources.node.attach(InputBlocker);

  const box = panel(
    'own',
    { width: 900, height: 480, title: lang('USER_STRING_USERINFO'), close: handler(info, 'onCloseClicked') },
    group('Head', { ...HEAD, scale: 1.85 }, shown, frame),
    camera,
    id,
    name,
    rename,
    known,
    edit,
    tips,
    entries,
    save,
    sources,
  );
  return script(popUp('UserInfo', {}, box), info, {
    AlertPanel: box,
    SelectPanel: sources.node,
    UserHeadImage: shown,
    UserHeadFrame: frame.node,
    NameInput: name,
    PhoneInfoNode: known.node,
    PhoneNumber: number,
    EditButton: edit.node,
    PhoneTipsNode: tips.node,
    PhoneInputNode: entries,
    SaveButton: save,
    PhoneInput: phone,
    OTPInput: code,
    SendOTPButton: send,
    SendOTPButtonTitle: title,
    Time: seconds,
  });
};
