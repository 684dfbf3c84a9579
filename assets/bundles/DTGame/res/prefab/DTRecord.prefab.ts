import { Prefab } from '#engine';
import { lang } from '#kit';
import { DTRecord } from '#src/Game/Composite/DragonVSTiger/Script/DTRecord';
import { beads } from '#src/Game/Composite/DragonVSTiger/Script/resultLook';
import { bead, duelBoard } from '../../../../resources/prefab_composite/common/results';

export default () =>
  duelBoard(
    'DTRecord',
    new DTRecord(),
    [
      ['dragonTiger/count-dragon', lang('DT_DRAGON')],
      ['dragonTiger/count-tiger', lang('DT_TIGER')],
    ],
    new Prefab('Winner', () => bead(46, beads[0])),
  );
