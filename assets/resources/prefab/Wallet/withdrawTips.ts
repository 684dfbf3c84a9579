import { type Handler, handler, type Node, type Part } from '#engine';
import { button, lang, panel, picture, popUp, pressable, row, type Text, text } from '#kit';
import type { WalletWithdraw } from '#src/Game/client/logic/Wallet/WalletWithdraw';

const games = [
  { path: 'games/patti', name: 'GAME_3PATTI' },
  { path: 'games/rummy', name: 'GAME_RUMMY' },
  { path: 'games/dt', name: 'GAME_DT' },
];

/** What stands in the way of a withdrawal, and what it costs. */
export function withdrawTips(screen: WalletWithdraw) {
  const close = handler(screen, 'onCloseTipNode');
  const premium = button('gold', lang('DT_AC'), { width: 240, taps: handler(screen, 'onCashBuy') });
  const deposit = button('gold', lang('DT_AC'), { width: 240, taps: handler(screen, 'onClickAddCash') });
  const shortcuts = games.map(({ path, name }, i) =>
    shortcut(path, lang(name), handler(screen, 'onJoinGame', String(i))),
  );
  const rule = text('body', '', { y: 10, width: 540 });
  return {
    premium: tip('WithdrawNode', close, lang('WITHDRAW_PREMIUM'), premium),
    how: tip('WithdrawNodeTips', close, lang('WITHDRAW_PREMIUM_HOW'), deposit),
    short: tip('WithdrawTipNode', close, lang('WITHDRAW_SHORT'), ...shortcuts),
    rule: popUp(
      'WithdrawTipLayer',
      { active: false },
      panel(
        'own',
        {
          width: 620,
          height: 330,
          title: lang('DT_NOTICE'),
          close: handler(screen, 'onCommissionCloseClicked'),
        },
        rule,
      ),
    ),
    ruleText: rule,
  };
}

const tip = (name: string, close: Handler, why: Text, ...ways: readonly Part[]): Node =>
  popUp(
    name,
    { active: false, outside: close },
    panel(
      'own',
      { width: 620, height: 360, title: lang('DT_NOTICE'), close },
      text('body', why, { y: 88, width: 540, lines: 2 }),
      row({ y: -58, gap: 30, height: 130 }, ...ways),
    ),
  );

const shortcut = (path: string, name: Text, taps: Handler): Part =>
  pressable(
    picture(
      'ui/well',
      { name: 'Game', width: 160, height: 156 },
      picture(path, { y: 16, width: 110, height: 110 }),
      text('label', name, { y: -58, width: 150, lines: 1 }),
    ),
    taps,
  );
