import { ABRecord } from '#src/Game/Composite/AndarBahar/Script/ABRecord';
import { sidesBoard } from '../../../../resources/prefab_composite/common/results';

export default () => sidesBoard('ABRecord', new ABRecord());
