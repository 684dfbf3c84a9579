import { type Button, type Handler, handler, type Node, type Part, type Sprite, script } from '#engine';
import {
  button,
  checkbox,
  color,
  type Glyph,
  glyph,
  group,
  ink,
  inked,
  labelOf,
  lang,
  list,
  panel,
  picture,
  pill,
  popUp,
  pressable,
  row,
  sceneRoot,
  text,
} from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { LoginScene } from '#src/Game/client/logic/LoginScene';

type Colors = readonly [ground: number, sign: number];

export default () => {
  const login = new LoginScene();

  const phone = numericField(lang('LOGIN_HINT_PHONE'), {
    glyph: 'phone',
    leftSide: true,
    y: 168,
    width: 492,
    height: 64,
    ended: handler(login, 'onNumberTyped'),
    passesTap: true,
  });
  const code = numericField(lang('LOGIN_HINT_OTP'), {
    glyph: 'lock',
    leftSide: true,
    maxLength: 6,
    passesTap: true,
    x: -94,
    y: 88,
    width: 304,
    height: 64,
  });
  const sendCode = button('teal', lang('LOGIN_BTN_SEND_OTP'), {
    x: 158,
    y: 90,
    width: 176,
    taps: handler(login, 'onClickPhoneOtp'),
  });
  const logIn = button('gold', lang('LOGIN_BTN_PHONE'), {
    y: 2,
    width: 492,
    height: 76,
    taps: handler(login, 'onClickPhone'),
    key: 'Enter',
  });

  const google = platform('G', [0xffffff, 0x1b2b40], 'DL_GOOGLE', 134, handler(login, 'onClickGoogle'));
  const gameCenter = button('blue', lang('DL_GAMECENTER'), {
    width: 134,
    size: 22,
    taps: handler(login, 'onClickGameCenter'),
  });
  const facebook = platform('f', [0x2f6fd6, 0xffffff], 'DL_FACEBOOK', 150, handler(login, 'onClickFacebook'));
  const guest = button('blue', lang('DL_GUEST'), {
    glyph: 'user',
    width: 184,
    size: 22,
    taps: handler(login, 'onClickGuest'),
  });
  const others = row({ y: -122 }, google, gameCenter, facebook, guest);

  const agreement = checkbox({ x: -222, y: -197, width: 56, height: 56 });
  const terms = text('caption', lang('DL_TERMS'), {
    x: -182,
    y: -197,
    width: 420,
    lines: 2,
    align: 'left',
    size: 20,
    weight: 500,
    color: color.soft,
  });
  pressable(terms, handler(login, 'onClickPrivatePolicy'), {});

  const account = panel(
    'own',
    { name: 'Login', x: 330, y: 12, width: 560, height: 520, title: lang('LOGIN_TITLE') },
    phone,
    code,
    sendCode,
    logIn,
    or(),
    others,
    agreement,
    terms,
  );
  const id = text('caption', '', {
    name: 'lab_imei',
    right: 18,
    y: 0,
    align: 'right',
    size: 16,
    weight: 500,
  });

  const { canvas, Background, UILayer, TopLayer } = sceneRoot(
    'login',
    ...brand(),
    promises(),
    account,
    seal(),
    links(login, id),
  );
  const policy = policies(login);
  TopLayer.add(policy.panel);
  return script(canvas, login, {
    Background,
    UILayer,
    TopLayer,
    Input: phone,
    otpInput: code,
    AgreementToggle: agreement,
    otpButton: sendCode,
    otpButtonTitle: labelOf(sendCode),
    GoogleButton: google.node,
    GameCenterButton: gameCenter.node,
    FacebookButton: facebook.node,
    GuestButton: guest.node,
    alert: policy.panel,
    title: policy.title,
    content: policy.pages.content,
    pages: policy.pages,
    lab_imei: id,
  });
};

/** A button to log in with the account of another platform, whose sign it shows. */
function platform(letter: string, [ground, sign]: Colors, id: string, width: number, taps: Handler): Button {
  const made = button('blue', '', { width, taps });
  const mark = text('button', letter, { size: 24, weight: 800, color: sign });
  const disc = picture('white/circle', { width: 32, height: 32, color: ground }, mark);
  const caption = text('button', lang(id), { size: 22, maxWidth: width - 60, ...inked(ink.blue) });
  made.node.add(row({ gap: 7 }, disc, caption));
  return made;
}

const brand = (): Part[] => [
  ...[-980, -640, -300, 40, 380, 720].map((x) => picture('login/garland', { x, top: -14 })),
  picture('login/moon', { x: -302, y: 154 }),
  picture('login/peacock', { x: -302, y: 52, width: 646, height: 411 }),
  picture('white/glow', { x: -302, y: -145, width: 760, height: 190, color: color.night, opacity: 220 }),
  picture('login/logo', { x: -302, y: -135, width: 506, height: 139 }),
];

/** The reasons to play here. */
function promises(): Node {
  const reasons: readonly (readonly [Glyph, string])[] = [
    ['cards', 'LOGIN_LEFT_TIP1'],
    ['bank', 'LOGIN_LEFT_TIP2'],
    ['head', 'LOGIN_LEFT_TIP3'],
  ];
  const lines = reasons.flatMap(([sign, id], i) => [
    glyph(sign, 22, { x: -282, y: 27 - 27 * i, color: color.gold }),
    text('caption', lang(id), {
      x: -260,
      y: 27 - 27 * i,
      width: 310,
      lines: 1,
      align: 'left',
      size: 20,
      color: color.main,
    }),
  ]);
  const seals = [
    picture('login/shield', { x: 124, y: 13, width: 62, height: 62 }),
    text('caption', lang('LOGIN_LEFT_SECURED'), { x: 124, y: -28, width: 118, lines: 1, color: color.main }),
    picture('login/scales', { x: 246, y: 13, width: 62, height: 62 }),
    text('caption', lang('LOGIN_LEFT_LEGAL'), { x: 246, y: -28, width: 118, lines: 1, color: color.main }),
  ];
  const divider = picture('white/dot', { x: 62, width: 1.4, height: 64, color: color.gold, opacity: 102 });
  const size = { width: 620, height: 96 };
  const ground = picture('white/round', { ...size, color: color.night, opacity: 204 });
  const rim = picture('white/line', { ...size, color: color.gold, opacity: 110 });
  return group('Promises', { x: -302, y: -248, ...size }, ground, rim, ...lines, divider, ...seals);
}

/** What a new player gets. */
const seal = (): Sprite =>
  picture(
    'login/seal',
    { y: 232, angle: 8 },
    text('caption', lang('LOGIN_SEAL_ABOVE'), { y: 30, size: 20, weight: 700, color: color.white }),
    text('money', 'Rs98', { y: 1, size: 38, weight: 800 }),
    text('caption', lang('LOGIN_SEAL_BELOW'), { y: -29, weight: 700, color: color.white }),
  );

const or = (): Node =>
  group(
    'Or',
    { y: -67 },
    ...[-138, 138].map((x) =>
      picture('white/dot', { x, width: 206, height: 1.6, color: color.gold, opacity: 102 }),
    ),
    text('label', lang('DL_OR'), { weight: 700, color: color.soft }),
  );

function links(login: LoginScene, id: Part): Sprite {
  const places = [
    link('LOGIN_LINK_CANCELLATION', handler(login, 'cancelClick')),
    link('LOGIN_LINK_STATES', handler(login, 'stateClick')),
    link('LOGIN_LINK_TERMS', handler(login, 'termClick')),
    link('LOGIN_LINK_PRIVACY', handler(login, 'withdrawClick')),
    link('LOGIN_LINK_REFUND', handler(login, 'privacyClick')),
    link('LOGIN_LINK_ABOUT', handler(login, 'aboutUsClick')),
  ];
  const dot = () => picture('white/circle', { width: 5, height: 5, color: color.gold });
  const line = row({ left: 24, gap: 14 }, ...places.flatMap((place, i) => (i ? [dot(), place] : [place])));
  const ground = { height: 48, left: 0, right: 0, bottom: 0, color: color.night };
  return picture('white/dot', ground, line, id);
}

function link(id: string, taps: Handler): Part {
  const { node } = text('caption', lang(id), { weight: 500, color: color.soft });
  node.add(picture('white/dot', { left: 0, right: 0, bottom: -1, height: 1, opacity: 128 }).node);
  return pressable(node, taps);
}

function policies(login: LoginScene) {
  const page = (name: string, id: string) =>
    text('body', lang(id), { name, x: -320, width: 640, align: 'left', active: false });
  const pages = list(
    { width: 660, height: 400, y: -22 },
    page('item5', 'LOGIN_POLICY_CANCELLATION'),
    page('item6', 'LOGIN_POLICY_STATES'),
  );
  const title = pill('title', '', { name: 'Title' });
  const box = panel('form', { title, close: handler(login, 'closeClick') }, pages);
  return { panel: popUp('alert', { active: false }, box), title: title.label, pages };
}
