import { Prefab, script } from '#engine';
import { group, picture, text } from '#kit';
import { ResultItem } from '#src/Game/Composite/Common/Component/ResultItem';
import { beads } from '#src/Game/Composite/SevenUpDown/Script/beadLook';
import { SUDRecordSmall } from '#src/Game/Composite/SevenUpDown/Script/SUDRecordSmall';
import { resultRow } from '../common/results';

/** The sum of a round on the colour of its area; golden rays mark a gold round. */
export const bead = (size: number): Prefab =>
  new Prefab('Bead', () => {
    const Points = text('number', '', { size: size * 0.54 });
    const Background = picture(beads[0], { width: size, height: size }, Points);
    const rays = size * 1.47;
    const GoldBorder = picture('diceGames/gold-bead', { width: rays, height: rays, active: false }).node;
    const root = group('Bead', { width: size, height: size }, GoldBorder, Background);
    return script(root, ResultItem, { Background, Points, GoldBorder });
  });

/** The latest results, from x to the right. */
export function beadRow(x: number) {
  const { root, parts } = resultRow(x, {
    gap: 21,
    item: bead(30),
    ring: () => picture('diceGames/bead-new'),
  });
  return script(root, SUDRecordSmall, parts);
}
