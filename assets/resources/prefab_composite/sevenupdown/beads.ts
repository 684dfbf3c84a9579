import { Prefab, script } from '#engine';
import { picture } from '#kit';
import { beads } from '#src/Game/Composite/SevenUpDown/Script/beadLook';
import { SUDRecordSmall } from '#src/Game/Composite/SevenUpDown/Script/SUDRecordSmall';
import { bead, beadRow, resultRow } from '../common/results';

/** The sum of a round. Golden rays mark a gold round, a small die one in which all pips were red. */
export const sumBead = (size: number): Prefab =>
  new Prefab('Sum', () => {
    const sum = bead(size, beads[0], 'diceGames/gold-bead');
    const corner = size * 0.42;
    sum.Suit = picture('', { x: corner, y: corner, width: corner, height: corner });
    sum.node.add(sum.Suit.node);
    return sum;
  });

/** The latest results, from x to the right. */
export function latestSums(x: number) {
  const { root, parts } = resultRow(x, beadRow(sumBead(30)));
  return script(root, SUDRecordSmall, parts);
}
