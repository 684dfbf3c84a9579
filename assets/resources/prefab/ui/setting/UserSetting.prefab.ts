import { ClipPlayer, handler, type Label, type Node, type Part, script, type Timelines } from '#engine';
import {
  button,
  color,
  column,
  type Glyph,
  glyph,
  group,
  lang,
  listRow,
  panel,
  picture,
  popUp,
  pressable,
  progressBar,
  row,
  text,
} from '#kit';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { RedDotKey } from '#src/Game/client/global/enum/game/Game';
import { UserSetting } from '#src/Game/client/logic/ui/settings/UserSetting';
import { VMLabel } from '#src/Game/fromework/mvvm/VMLabel';

const WIDTH = 560;
const INNER = 484;
const AWAY = -WIDTH - 60;
const slides: Timelines = {
  SettingLeftIn: { length: 0.2, tracks: { '.': { x: { 0: AWAY, 0.2: [0, 'circOut'] } } } },
  SettingLeftOut: { length: 0.15, tracks: { '.': { x: { 0: 0, 0.15: AWAY } } } },
};

export default () => {
  const ui = new UserSetting();
  const close = handler(ui, 'onCloseClicked');
  const vip = programme(ui);
  const account = entry('user', '', handler(ui, 'onChangeUserClicked'));
  bound(account.label, '{{0}} (ID:{{1}})', 'Language.USER_STRING_USERINFO', 'user.uid');
  const kyc = entry('shield', 'DOC_KYC', handler(ui, 'onKYCClicked'));
  const bonus = entry('star', 'DE_BONUS', handler(ui, 'onBonusBalanceClicked'), 'wallet.cash');
  const refer = entry('users', 'REFER_TITLE', handler(ui, 'onReferClicked'), 'referearn.total');
  const entries = [vip.node, account.node, kyc.node, bonus.node, refer.node];
  const box = panel(
    'own',
    { left: 24, width: WIDTH, height: 640, close, active: false },
    column({ y: 278, anchorY: 1, gap: 10 }, ...entries),
  );
  const MainPanel = box.attach(ClipPlayer, { animations: slides });
  return script(popUp('UserSetting', { outside: close }, MainPanel), ui, {
    MainPanel,
    VIPNode: vip.node,
    KYCNode: kyc.node,
    ReferNode: refer.node,
    ...vip.parts,
  });
};

function programme(ui: UserSetting) {
  const level = bound(text('number', '', { x: -130, y: 74, align: 'left' }), 'VIP {{0}}', 'user.vip_level');
  const parts = {
    VIPUpgrade: text('caption', '', { x: INNER / 2 - 16, y: 74, maxWidth: 240, align: 'right' }),
    VIPExpProgress: progressBar(0, { x: 53, y: 38, width: 366 }),
    VIPExp: text('caption', '', { x: -130, y: 12, align: 'left' }),
  };
  const shop = button('gold', lang('VIP_TITLE_VIP_STORE'), {
    width: 216,
    height: 54,
    taps: handler(ui, 'onVIPShopClicked'),
  });
  shop.node.add(redDotBadge([RedDotKey.VIPShop], { x: 100, y: 24 }).node);
  const node = group(
    'VIPNode',
    { width: INNER, height: 200 },
    picture('ui/well', { width: INNER, height: 200 }),
    picture('props/crown', { x: -186, y: 46, width: 90, height: 90 }),
    level,
    ...Object.values(parts),
    row(
      { y: -56, gap: 16 },
      button('teal', lang('VIP_TITLE_PRIVILEGE'), {
        width: 216,
        height: 54,
        taps: handler(ui, 'onVIPPrivilegeClicked'),
      }),
      shop,
    ),
  );
  return { node, parts: { ...parts, VIPShopButton: shop.node } };
}

/** `money`: the path of an amount to show. */
function entry(sign: Glyph, caption: string, taps: ReturnType<typeof handler>, money = '') {
  const label = text('row', caption && lang(caption), {
    x: 64 - INNER / 2,
    width: money ? 200 : 360,
    lines: 1,
    align: 'left',
  });
  const parts: Part[] = [
    glyph(sign, 32, { x: 32 - INNER / 2, color: color.gold }),
    label,
    glyph('right', 24, { x: INNER / 2 - 24, color: color.gold }),
  ];
  if (money) {
    const amount = text('money', '', { x: INNER / 2 - 50, width: 160, lines: 1, align: 'right', size: 25 });
    parts.push(bound(amount, '{{0}}{{1}}', 'Language.MoneySymbol', money));
  }
  const { node } = pressable(listRow('plain', { width: INNER, height: 74 }, ...parts), taps, { scale: 0.98 });
  return { node, label } satisfies { node: Node; label: Label };
}

function bound(label: Label, template: string, ...watchPathArr: readonly string[]): Label {
  label.node.attach(VMLabel, { watchPathArr, template });
  return label;
}
