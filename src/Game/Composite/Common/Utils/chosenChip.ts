import { ports } from '#engine';
import { toNumber } from '#src/Game/client/model/common/record';
import { user } from '#src/Game/client/model/user';
import { CompositeUtil } from './CompositeUtil';

// For each player and game, the phone remembers which chip was chosen last.

export const chipKey = () => `${user.uid}CompositeChipIndex${CompositeUtil.Game.GameMethod}`;

/**
 * The index of the remembered chip among the room's chips; 0 if the room has fewer. If the room refuses that
 * chip, the index of the next lower one that it accepts, or else of the lowest that it accepts; -1: none.
 */
export function savedPlace(): number {
  const { Model } = CompositeUtil.Game;
  const { chips } = Model;
  const saved = toNumber(ports().store.get(chipKey()));
  const place = saved < chips.length ? saved : 0;
  const taken = chips.flatMap((chip, index) => (Model.refuses(chip) ? [] : [index]));
  return taken.findLast((index) => index <= place) ?? taken[0] ?? -1;
}
/** In units; undefined until the room has sent its chips. */
export function savedChip(): number | undefined {
  return CompositeUtil.Game.Model.chips[savedPlace()];
}

/** `chip` in units */
export function saveChip(chip: number): void {
  const index = CompositeUtil.Game.Model.chips.indexOf(chip);
  if (index >= 0) ports().store.set(chipKey(), String(index));
}
