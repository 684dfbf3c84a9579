import { handler, type Node, script } from '#engine';
import { button, flyingCoin, group, lang, panel, picture, popUp, row, text } from '#kit';
import { RewardView } from '#src/Game/client/component/pop/RewardView';

const reward = (name: string, path: string, caption: string): Node =>
  group(
    name,
    { width: 180, height: 200 },
    picture('white/glow', { y: 26, width: 190, height: 190, color: 0xffc247, opacity: 90 }),
    picture(path, { y: 34, width: 124, height: 124 }),
    text('label', lang(caption), { y: -48, width: 180, lines: 1 }),
    group('Money', { y: -82 }, text('money', '', { name: 'Count', width: 180, lines: 1 })),
  );

export default () => {
  const view = new RewardView();
  const close = handler(view, 'onCloseClicked');
  const heading = text('body', '', { name: 'Tips', y: 130, width: 600, lines: 1 });
  const cash = reward('Cash', 'props/bag', 'ADD_CASH');
  const bonus = reward('Bonus', 'props/gift', 'ADD_BON');
  const gold = reward('Gold', 'props/chest', 'REWARD_GOLD');
  const box = panel(
    'own',
    { width: 700, height: 420, title: lang('MONTHCARD_REWARD_TODAY'), close },
    heading,
    row({ name: 'Rewards', gap: 24, height: 200, y: 10 }, cash, bonus, gold),
    button('gold', lang('REWARD_COLLECT'), { y: -142, width: 220, taps: close }),
  );
  const coin = flyingCoin();
  return script(popUp('RewardView', {}, coin.light, coin.jingbi, box), view, {
    Panel: box,
    Tips: heading,
    Cash: cash,
    Bonus: bonus,
    Gold: gold,
    ...coin,
  });
};
