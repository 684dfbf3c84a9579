import { handler, script } from '#engine';
import { button, color, flyingCoin, group, lang, listRow, picture, pulsing, text } from '#kit';
import { SelfRank } from '#src/Game/client/logic/ui/TheCharits/SelfRank';
import { player, reward } from './player';

const WIDTH = 796;
const HEIGHT = 84;
const RANK = -350;

export function ownRow() {
  const ui = new SelfRank();
  const { parts, bindings } = player(-278, -234, 10);
  const Rank = text('number', '', { x: RANK, width: 60, lines: 1 });
  const Plus = text('number', '+', { x: 32, y: 3, size: 26, color: color.money, active: false }).node;
  Rank.node.add(Plus);
  const open = reward(148, 76);
  const Reward = group('reward', { ...open.at, active: false }, ...open.parts);
  const done = reward(148, 76);
  const Claimed = group(
    'claimed',
    { ...done.at, active: false },
    ...done.parts,
    text('label', lang('CONTEST_CLAIMED'), { x: 156, width: 128, lines: 1, color: color.win }),
  );
  const CanClaim = pulsing(picture('ui/rim', { width: WIDTH + 6, height: HEIGHT + 6, active: false })).node;
  const ClaimButton = button('gold', lang('CONTEST_CLAIM'), {
    x: 320,
    y: 2,
    width: 130,
    height: 60,
    active: false,
    taps: handler(ui, 'onReward'),
  });
  const row = listRow(
    'picked',
    { x: 168, y: -262, width: WIDTH, height: HEIGHT },
    Rank,
    ...parts,
    Reward,
    Claimed,
    CanClaim,
    ClaimButton,
  );
  const { jingbi: Coin, light: Glow } = flyingCoin();
  script(row, ui, {
    Rank,
    Plus,
    Reward,
    RewardAmount: open.Amount,
    Claimed,
    ClaimedAmount: done.Amount,
    CanClaim,
    ClaimButton,
    Coin,
    Glow,
    ...bindings,
  });
  return { SelfRank: ui, Coin, Glow };
}
