import { handler, type Node, script } from '#engine';
import { button, color, flyingCoin, group, lang, picture, popUp, pulsing, row, text } from '#kit';
import { RewardView } from '#src/Game/client/component/pop/RewardView';
import { deal } from '../../active/deal';

/** A reward, with its picture on a light. */
const reward = (name: string, path: string, size: number, caption: string): Node =>
  picture(
    'offers/cell',
    { name, width: 214, height: 200 },
    picture('white/glow', { y: 42, width: 210, height: 180, color: color.gold, opacity: 130 }),
    picture(path, { y: 44, width: size, height: size }),
    text('label', lang(caption), { y: -24, width: 190, lines: 1, size: 22, color: color.soft }),
    group(
      'Money',
      { y: -62 },
      text('money', '', { name: 'Count', width: 194, lines: 1, size: 48, weight: 800 }),
    ),
  ).node;

export default () => {
  const view = new RewardView();
  const close = handler(view, 'onCloseClicked');
  const heading = text('body', '', { name: 'Tips', y: 38, width: 640, lines: 1 });
  // pictures have air round them, coins have none
  const cash = reward('Cash', 'chip/rupee', 92, 'ADD_CASH');
  const bonus = reward('Bonus', 'props/bag', 132, 'ADD_BON');
  const gold = reward('Gold', 'props/chest', 132, 'REWARD_GOLD');
  const lights = [
    [-150, 286, 30],
    [154, 276, 26],
    [-206, 206, 20],
    [212, 200, 22],
  ] as const;
  const box = deal(
    'violet',
    {
      title: lang('MONTHCARD_REWARD_TODAY'),
      picture: picture('props/treasure', { y: 206, scale: 1.75 }),
      close,
    },
    ...lights.map(([x, y, size]) => pulsing(picture('white/sparkle', { x, y, width: size, height: size }))),
    heading,
    row({ name: 'Rewards', gap: 22, height: 200, y: -78 }, cash, bonus, gold),
    button('gold', lang('REWARD_COLLECT'), { y: -229, width: 330, taps: close }),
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
