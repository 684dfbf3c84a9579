import { ports } from '#engine';
import { toNumber } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { num2single } from '#src/Game/fromework/global/TNumber';
import { CompositeUtil } from './CompositeUtil';

// The phone keeps for each player and game which chip was chosen last.

export const chipKey = () => `${user.uid}CompositeChipIndex${CompositeUtil.Game.GameMethod}`;

/** In units; the first one when the room has no such chip. None before the room is known. */
export function savedChip(): number | undefined {
  const { bet_fee_currency: chips } = CompositeUtil.Game.Model;
  const value = chips[toNumber(ports().store.get(chipKey()))] ?? chips[0];
  return value === undefined ? undefined : num2single(value);
}

/** `chip` in units */
export function saveChip(chip: number): void {
  const index = CompositeUtil.Game.Model.bet_fee_currency.findIndex((value) => num2single(value) === chip);
  if (index >= 0) ports().store.set(chipKey(), String(index));
}
