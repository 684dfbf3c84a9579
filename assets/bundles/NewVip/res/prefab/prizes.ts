import { handler, script } from '#engine';
import { button, color, glyph, lang, listRow, picture, text } from '#kit';
import type { PrizeKind } from '#src/Game/client/logic/ui/NewVip/standing';
import { VipPrize } from '#src/Game/client/logic/ui/NewVip/VipPrize';

const looks = {
  upgrade: { path: 'vip/gift1', title: 'VIP_UPGRADE_PRIZE', button: 'gold' },
  week: { path: 'props/calendar', title: 'VIP_WEEKLY_PRIZE', button: 'teal' },
} as const;

/** A VIP prize. At its right stands the button to claim it, a tick once it is claimed, or a lock. */
export function prize(kind: PrizeKind, y: number): VipPrize {
  const ui = new VipPrize();
  const { path, title, button: look } = looks[kind];
  const beside = { x: -87, width: 134, lines: 1, align: 'left' } as const;
  const Amount = text('money', '', { ...beside, y: -17, weight: 800 });
  const ClaimButton = button(look, lang('REWARD_CLAIM'), {
    x: 106,
    y: 2,
    width: 108,
    height: 62,
    size: 24,
    taps: handler(ui, 'onClaimClicked'),
  });
  const Claimed = picture('ui/check-on', { x: 106, width: 40, height: 40 }).node;
  const Lock = glyph('lock', 36, { x: 106, color: color.hint }).node;
  const row = listRow(
    'other',
    { y, width: 347, height: 98 },
    picture(path, { x: -130, width: 88, height: 88 }),
    text('label', lang(title), { ...beside, y: 18, size: 20, color: color.soft }),
    Amount,
    ClaimButton,
    Claimed,
    Lock,
  );
  return script(row, ui, { kind, Amount, ClaimButton, Claimed, Lock });
}
