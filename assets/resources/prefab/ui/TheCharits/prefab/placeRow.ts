import { Prefab, script } from '#engine';
import { group, picture, text } from '#kit';
import { TheCharitsItem } from '#src/Game/client/logic/ui/TheCharits/TheCharitsItem';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { player, reward } from './player';

export const WIDTH = 772;
const RANK = -340;

export const place = new Prefab('TheCharitsItem', () => {
  const { parts, bindings } = player(-270, -226, 18);
  const Crown = picture('contest/rank1', { x: RANK, scale: 0.62 });
  const Rank = text('number', '', { x: RANK, width: 70, lines: 1 });
  const { Amount, parts: money, at } = reward(218, 120);
  const Reward = group('reward', at, ...money);
  const Content = group('content', { active: false }, Crown, Rank, ...parts, Reward);
  const Back = picture('', { width: WIDTH, height: 70 }, Content);
  Back.mode = 'sliced';
  return asRow(
    script(Back, TheCharitsItem, { Back, Content, Crown, Rank, Reward, RewardAmount: Amount, ...bindings }),
  ).node;
});
