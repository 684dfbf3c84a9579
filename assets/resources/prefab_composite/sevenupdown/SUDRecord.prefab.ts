import { script } from '#engine';
import { lang, picture, text } from '#kit';
import { SUDRecord } from '#src/Game/Composite/SevenUpDown/Script/SUDRecord';
import { resultBoard, resultCount } from '../common/results';
import { latestSums, sumBead } from './beads';

const WIDTH = 976;
/** The size of a bead; the rays of a golden one just fill its cell. */
const BEAD = 41;

export default () => {
  const ui = new SUDRecord();
  const count = () => text('number', '', { size: 24 });
  const Title = text('label', '', { width: 190, lines: 1, align: 'left' });
  const counts = { Num_2_6: count(), Num_7: count(), Num_8_12: count(), DoubleRed: count(), MinMax: count() };
  const { Num_2_6, Num_7, Num_8_12, DoubleRed, MinMax } = counts;
  const foot = picture('betting/strip', { y: -270, width: WIDTH, height: 38 }, latestSums(28 - WIDTH / 2));
  const { root, parts } = resultBoard(
    'SUDRecord',
    ui,
    [
      Title,
      resultCount('betting/cell-blue', '2-6', Num_2_6, 125),
      resultCount('betting/cell-green', '7', Num_7, 110),
      resultCount('betting/cell-red', '8-12', Num_8_12, 130),
      resultCount('ui/well', lang('SUD_DOUBLE_RED'), DoubleRed, 180),
      resultCount('ui/well', lang('SUD_MIN_MAX'), MinMax, 160),
    ],
    { item: sumBead(BEAD), foot },
  );
  return script(root, ui, { ...parts, ...counts, Title });
};
