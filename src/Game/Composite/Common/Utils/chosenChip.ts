import { ports } from '#engine';
import { toNumber } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { num2single } from '#src/Game/fromework/global/TNumber';
import { CompositeUtil } from './CompositeUtil';

// The phone keeps for each player and game which chip was chosen last.

export const chipKey = () => `${user.uid}CompositeChipIndex${CompositeUtil.Game.GameMethod}`;

/**
 * Its place among the room's chips: the first one when the room has no such chip, the highest that the room takes when it
 * refuses it; -1: none.
 */
export function savedPlace(): number {
  const { bet_fee_currency: chips, bet_disable_fee_currency: refused } = CompositeUtil.Game.Model;
  const isTaken = (chip: number | undefined) => chip !== undefined && !refused.includes(chip);
  const saved = toNumber(ports().store.get(chipKey()));
  const place = saved < chips.length ? saved : 0;
  return isTaken(chips[place]) ? place : chips.findLastIndex(isTaken);
}
/** In units. None before the room is known. */
export function savedChip(): number | undefined {
  const value = CompositeUtil.Game.Model.bet_fee_currency[savedPlace()];
  return value === undefined ? undefined : num2single(value);
}

/** `chip` in units */
export function saveChip(chip: number): void {
  const index = CompositeUtil.Game.Model.bet_fee_currency.findIndex((value) => num2single(value) === chip);
  if (index >= 0) ports().store.set(chipKey(), String(index));
}
