import { handler, type Node, script } from '#engine';
import { button, color, group, lang, panel, picture, popUp, text } from '#kit';
import { WithdrawAlert } from '#src/Game/client/component/WithdrawAlert';

export default () => {
  const alert = new WithdrawAlert();
  const won = look('WinNode', 'WITHDRAW_LUCKY', 'WITHDRAW_YOURS');
  const lost = look('LoseNode', 'WITHDRAW_YOURS', 'WITHDRAW_BETTER');
  const box = panel(
    'own',
    { width: 620, height: 420, title: lang('WB_WITH'), close: handler(alert, 'onBackClicked') },
    picture('white/glow', { x: -170, y: 30, width: 320, height: 320, color: color.gold, opacity: 70 }),
    picture('withdraw/bank', { x: -170, y: 30, scale: 1.5 }),
    won,
    lost,
    button('gold', lang('WITHDRAW_GO'), {
      y: -130,
      width: 300,
      height: 76,
      taps: handler(alert, 'onWithdrawClicked'),
    }),
  );
  return script(popUp('WithdrawAlert', {}, box), alert, { AlertPanel: box, WinNode: won, LoseNode: lost });
};

const look = (name: string, first: string, second: string): Node =>
  group(
    name,
    { x: 110, active: false },
    text('money', lang(first), { y: 70, width: 320, lines: 2, size: 34, weight: 800 }),
    text('body', lang(second), { y: -10, width: 320, lines: 2 }),
  );
