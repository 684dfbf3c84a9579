import { handler, type Node, type Part, script } from '#engine';
import { button, color, group, lang, panel, picture, popUp, text } from '#kit';
import { WithdrawAlert } from '#src/Game/client/component/WithdrawAlert';

export default () => {
  const alert = new WithdrawAlert();
  const won = look(
    ['WinNode', 'WITHDRAW_LUCKY', 'WITHDRAW_YOURS'],
    picture('white/glow', { ...SHOW, width: 300, height: 300, color: color.gold, opacity: 150 }),
    picture('props/treasure', { ...SHOW, scale: 1.6 }),
  );
  const lost = look(
    ['LoseNode', 'WITHDRAW_YOURS', 'WITHDRAW_BETTER'],
    picture('withdraw/bank', { ...SHOW, scale: 1.5 }),
  );
  const box = panel(
    'own',
    { width: 620, height: 420, title: lang('WB_WITH'), close: handler(alert, 'onBackClicked') },
    picture('white/glow', { ...SHOW, width: 320, height: 320, color: color.gold, opacity: 70 }),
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

const SHOW = { x: -170, y: 30 };

const look = ([name, first, second]: readonly [string, string, string], ...show: readonly Part[]): Node =>
  group(
    name,
    { active: false },
    ...show,
    text('money', lang(first), { x: 110, y: 70, width: 320, lines: 2, size: 34, weight: 800 }),
    text('body', lang(second), { x: 110, y: -10, width: 320, lines: 2 }),
  );
