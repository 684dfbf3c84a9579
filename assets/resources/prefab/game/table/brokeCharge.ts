import { handler, script } from '#engine';
import { group, picture, pill, pressable, roundButton } from '#kit';
import { BrokeChargeCmp } from '#src/Game/client/logic/active/BrokeChargeCmp';

const PLACE = { x: -92, y: 321 };

/** Beside the purse: the way to the shop, or to the package for a player who has run out of money. */
export function brokeCharge(): BrokeChargeCmp {
  const ui = new BrokeChargeCmp();
  const charge = roundButton('gold', 'plus', {
    width: 44,
    taps: handler(ui, 'onRechargeClicked', 'RummyTabel'),
  });
  const clock = pill('clock', '', { y: -20 });
  const heart = picture('props/heart', { y: 4, width: 56, height: 56 });
  const broke = group('Broke', { width: 56, height: 56, active: false }, heart, clock);
  pressable(broke, handler(ui, 'onBrokeClicked'));
  const root = group('BrokeCharge', PLACE, charge, broke);
  return script(root, ui, { ChargeButton: charge.node, BrokeButton: broke, BrokeTime: clock.label });
}
