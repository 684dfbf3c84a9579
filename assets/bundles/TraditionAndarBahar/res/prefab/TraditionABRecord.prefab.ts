import { Prefab } from '#engine';
import { sides } from '#src/Game/Composite/TraditionAndarBahar/Script/sideLook';
import { TraditionABRecord } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionABRecord';
import { bead, sidesBoard } from '../../../../resources/prefab_composite/common/results';

export default () =>
  sidesBoard('TraditionABRecord', new TraditionABRecord(), new Prefab('Side', () => bead(46, sides[0])));
