import { handler, script } from '#engine';
import { type At, button, color, group, labelOf, lang, picture, text } from '#kit';
import { VipPot } from '#src/Game/client/logic/ui/NewVip/VipPot';

/** The prize pot with its coins between its back and its front. */
export function pot(at: At): VipPot {
  const ui = new VipPot();
  const size = { width: 120, height: 120 };
  const Coins = picture('vip/pot-coins', size).node;
  const glow = picture('white/glow', { width: 130, height: 96, color: color.gold, opacity: 70 });
  const jar = group(
    'Pot',
    { x: -135 },
    glow,
    picture('vip/pot-back', size),
    Coins,
    picture('vip/pot-front', size),
  );
  const beside = { x: -75, width: 132, lines: 1, align: 'left' } as const;
  const Amount = text('money', '', { ...beside, y: -15, size: 36, weight: 800 });
  const CollectButton = button('blue', lang('REWARD_COLLECT'), {
    x: 123,
    width: 116,
    height: 54,
    taps: handler(ui, 'onCollectClicked'),
  });
  const title = text('label', lang('VIP_POT'), { ...beside, y: 23, size: 20, color: 0xd6f5f0 });
  const card = picture('vip/pot-card', { ...at, width: 386, height: 102 }, jar, title, Amount, CollectButton);
  return script(card, ui, { Amount, Coins, CollectButton, Caption: labelOf(CollectButton) });
}
