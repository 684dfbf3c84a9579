import { greatWin } from '../../prefab_composite/common/greatWin';

/** For a player who has won a full pot. */
export default () => greatWin();
