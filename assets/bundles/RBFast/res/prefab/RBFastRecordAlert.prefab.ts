import { lang } from '#kit';
import { redBlackFast } from '#src/Game/Composite/RedAndBlack/redBlackFast';
import { recordsWindow } from '../../../../resources/prefab_composite/fast/records';

const counts = [
  { ground: 'fast/bead-red', title: lang('FAST_RED') },
  { ground: 'fast/bead-orange', title: lang('FAST_JOKER') },
  { ground: 'fast/bead-black', title: lang('FAST_BLACK') },
];

export default () =>
  recordsWindow('RBFastRecordAlert', redBlackFast, counts, {
    width: 50,
    height: 50,
    points: { size: 23 },
    suit: 19,
  });
