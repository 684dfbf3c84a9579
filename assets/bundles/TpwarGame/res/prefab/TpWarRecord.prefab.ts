import { lang } from '#kit';
import { TpWarRecord } from '#src/Game/Composite/TeenPattiWar/Script/TpWarRecord';
import { duelBoard } from '../../../../resources/prefab_composite/common/results';
import { cell } from './cell';

export default () =>
  duelBoard(
    'TpWarRecord',
    new TpWarRecord(),
    [
      ['betting/cell-blue', lang('WAR_KING')],
      ['betting/cell-red', lang('WAR_QUEEN')],
    ],
    cell,
  );
