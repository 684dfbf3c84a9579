import { ports } from '#engine';
import { toNumber } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { CompositeUtil } from './CompositeUtil';

// The phone keeps for each player and game which chip was chosen last.

export const chipKey = () => `${user.uid}CompositeChipIndex${CompositeUtil.Game.GameMethod}`;

/**
 * Its place among the room's chips, or the first one when the room has no such chip. Where the room refuses it, the next
 * lower one that it takes, or else the lowest; -1: none.
 */
export function savedPlace(): number {
  const { Model } = CompositeUtil.Game;
  const { chips } = Model;
  const saved = toNumber(ports().store.get(chipKey()));
  const place = saved < chips.length ? saved : 0;
  const taken = chips.flatMap((chip, index) => (Model.refuses(chip) ? [] : [index]));
  return taken.findLast((index) => index <= place) ?? taken[0] ?? -1;
}
/** In units. None before the room is known. */
export function savedChip(): number | undefined {
  return CompositeUtil.Game.Model.chips[savedPlace()];
}

/** `chip` in units */
export function saveChip(chip: number): void {
  const index = CompositeUtil.Game.Model.chips.indexOf(chip);
  if (index >= 0) ports().store.set(chipKey(), String(index));
}
