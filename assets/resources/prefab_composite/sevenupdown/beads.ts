import { Prefab, script } from '#engine';
import { beads } from '#src/Game/Composite/SevenUpDown/Script/beadLook';
import { SUDRecordSmall } from '#src/Game/Composite/SevenUpDown/Script/SUDRecordSmall';
import { bead, beadRow, resultRow } from '../common/results';

/** The sum of a round on the colour of its area; golden rays mark a gold round. */
export const sumBead = (size: number): Prefab =>
  new Prefab('Sum', () => bead(size, beads[0], 'diceGames/gold-bead'));

/** The latest results, from x to the right. */
export function latestSums(x: number) {
  const { root, parts } = resultRow(x, beadRow(sumBead(30)));
  return script(root, SUDRecordSmall, parts);
}
