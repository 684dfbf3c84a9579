import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { panel, type Screens } from '../ways';

export default {
  profile: panel(UIPath.UserInfo, 'InitView', 0),
  heads: panel(UIPath.HallHeadChange),
} satisfies Screens;
