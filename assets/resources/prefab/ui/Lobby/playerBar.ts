import { handler, type Label, type Node } from '#engine';
import {
  button,
  color,
  everywhere,
  Filling,
  glyph,
  group,
  head,
  lang,
  panel,
  picture,
  popUp,
  pressable,
  roundButton,
  row,
  text,
  topBar,
} from '#kit';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { RedDotKey } from '#src/Game/client/global/enum/game/Game';
import type { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';
import { VMLabel } from '#src/Game/fromework/mvvm/VMLabel';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';

// The player, the money and the tools across the top of the lobby.

const HEAD = 66;
const PURSE = { left: 222, width: 218 };
const BONUS = 444;
/** Gold mode has no support button, but longer amounts. */
const bonusWidth = () => (GlobalValue.getInstance().isCashGame ? 112 : 140);

/** An amount of the wallet with the symbol of its money. */
export function amount(label: Label, path: string): Label {
  label.node.attach(VMLabel, { watchPathArr: ['Language.MoneySymbol', path], template: '{{0}}{{1}}' });
  return label;
}

export function playerBar(ui: LobbyView) {
  const start = BONUS + bonusWidth();
  const SupportButton = roundButton('blue', 'head', {
    name: 'SupportButton',
    taps: handler(ui, 'onServiceClicked'),
  });
  SupportButton.node.add(shoulder(RedDotKey.ServiceUnread));
  const mail = roundButton('blue', 'mail', { name: 'EMailButton', taps: handler(ui, 'onMailClicked') });
  mail.node.add(shoulder(RedDotKey.Mail));
  const withdraw = button('teal', lang('DT_WITH'), {
    name: 'Withdraw',
    left: start + 170,
    width: 130,
    height: 54,
    taps: handler(ui, 'onWalletClicked'),
  });
  withdraw.node.add(redDotBadge(['withdrawal_status'], { x: 60, y: 24 }).node);
  const addCash = button('gold', lang('DT_AC'), {
    name: 'AddCash',
    left: start + 6,
    width: 156,
    height: 54,
    glyph: 'plus',
    taps: handler(ui, 'onAddCashClicked'),
  });
  const sign = picture('lobby/logo', { width: 128, height: 35 });
  const right = GlobalValue.getInstance().isCashGame ? 262 : 200;
  const gap = group('Logo', { left: start + 306, right, top: 6, width: 156, height: 76 }, sign);
  gap.attach(Filling, { content: sign.node, most: 1.55 });
  const bar = topBar(
    addCash,
    withdraw,
    gap,
    row(
      { right: 24 },
      roundButton('blue', 'bill', { name: 'DetailsButton', taps: handler(ui, 'onRecentClicked') }),
      mail,
      SupportButton,
      roundButton('blue', 'gear', { name: 'MoreButton', taps: handler(ui, 'onSettingClicked') }),
    ),
  );
  return { bar, SupportButton: SupportButton.node };
}

const shoulder = (key: string): Node => redDotBadge([key], { x: 18, y: 20 }).node;

/** The player and the money. `coinAni` lets coins fly here, with a copy of the purses over open windows. */
export function userView(ui: LobbyView, vip: Node) {
  const UserHeadImage = head(HEAD, { name: 'HeadImage' });
  const HeadBorder = picture('seat/frame-0', { name: 'Border', width: HEAD + 7, height: HEAD + 7 });
  const userHead = group(
    'UserHead',
    { left: 20, top: 11, width: HEAD, height: HEAD },
    UserHeadImage,
    HeadBorder,
  );
  pressable(userHead, handler(ui, 'onUserHeadClicked'));
  const UserName = text('label', '', {
    name: 'Name',
    left: 104,
    top: 13,
    width: 110,
    lines: 1,
    align: 'left',
    weight: 700,
  });
  const lab_uid = text('caption', '', {
    name: 'lab_uid',
    left: 104,
    top: 46,
    width: 110,
    lines: 1,
    align: 'left',
  });

  const light = picture('white/glow', {
    name: 'light',
    left: PURSE.left - 20,
    top: -20,
    width: 266,
    height: 128,
    color: color.gold,
    active: false,
  });
  const root = group('UserView', everywhere(), light, userHead, UserName, lab_uid, cash(ui), bonus(ui), vip);
  return { root, UserHeadImage, HeadBorder: HeadBorder.node, UserName, lab_uid };
}

function cash(ui: LobbyView): Node {
  const { width } = PURSE;
  const back = picture(
    'ui/purse',
    { name: 'Button', x: width / 2, width, height: 50 },
    picture('chip/rupee', { x: 25 - width / 2, scale: 1.08 }),
    glyph('down', 22, { x: width / 2 - 24, color: color.gold }),
  );
  pressable(back, handler(ui, 'onCashClicked'));
  const label = text('money', '', {
    name: 'Cash',
    x: 56,
    width: width - 98,
    lines: 1,
    align: 'left',
    size: 26,
  });
  const at = { left: PURSE.left, top: 19, width, height: 50, anchorX: 0 };
  return group('UserCash', at, back, amount(label, 'wallet.total'));
}

function bonus(ui: LobbyView): Node {
  const width = bonusWidth();
  const label = text('label', '', {
    name: 'Bonus',
    x: 40 - width / 2,
    width: width - 40,
    lines: 1,
    align: 'left',
    color: color.money,
  });
  const bag = picture('props/bag', { x: 20 - width / 2, width: 40, height: 40 });
  const at = { left: BONUS, top: 19, width, height: 50 };
  const made = group('UseBonus', at, bag, amount(label, 'wallet.bonus'));
  pressable(made, handler(ui, 'onBonusClicked'));
  return made;
}

/** What the balance is made of, below the purse. */
export function balances(ui: LobbyView) {
  const lines = [
    ['BA_TB', 'wallet.total'],
    ['WALLET_DEPOSIT', 'wallet.cash'],
    ['WB_WIN', 'wallet.withdraw'],
  ] as const;
  const CardDropPanel = panel(
    'own',
    { name: 'CardDropPanel', plain: true, left: PURSE.left - 60, top: 92, width: 470, height: 190 },
    ...lines.flatMap(([title, path], i) => {
      const y = 50 - 50 * i;
      return [
        text('label', lang(title), { x: -206, y, width: 240, lines: 1, align: 'left', color: color.soft }),
        amount(
          text('number', '', { x: 206, y, width: 164, lines: 1, align: 'right', color: color.money }),
          path,
        ),
      ];
    }),
  );
  const taps = handler(ui, 'onCashDropCloseClicked');
  return {
    CardDropView: popUp('CashDropView', { clear: true, outside: taps, active: false }, CardDropPanel),
    CardDropPanel,
  };
}
