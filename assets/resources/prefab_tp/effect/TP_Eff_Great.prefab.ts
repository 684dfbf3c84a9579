import { greatWin } from '../../prefab_composite/common/greatWin';

/** For who has won a full pot. */
export default () => greatWin();
