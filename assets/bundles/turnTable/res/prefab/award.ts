import { Button, handler } from '#engine';
import { color, everywhere, frame, group, picture, shine, Turning, text } from '#kit';
import type { TurnTable } from '#src/Game/client/logic/ui/TurnTable/TurnTable';

/** Where a won prize shows: in front of the wheel. */
export const AWARD = { x: -220, y: 18 };

/** The prize that was won, until the player taps it. */
export function awardLayer(ui: TurnTable) {
  const rays = picture('wheel/award-rays', { ...AWARD, scale: 1.3 });
  rays.node.attach(Turning, { round: 24 });
  const showItemIcon = picture('prizes/coins');
  const showItemValue = text('big', '', { maxWidth: 220 });
  showItemValue.gradient = shine.ivory;
  const plate = group(
    'plate',
    AWARD,
    picture('wheel/award-plate', { scale: 1.2 }),
    showItemIcon,
    picture('wheel/award-ribbon', { y: -122 }, showItemValue),
  );
  const veil = picture('white/dot', { ...everywhere(), color: color.dim, opacity: 140 });
  const showItem = group('showItem', { ...everywhere(), active: false }, veil, rays, plate);
  showItem.attach(Button, { clicks: [handler(ui, 'onAwardClicked')], key: 'Escape' });
  return {
    showItem,
    showItemIcon,
    showItemValue,
    phone: frame('wheel/phone'),
    showItemFrames: [frame('prizes/coins'), frame('prizes/notes'), frame('props/bag')],
  };
}
