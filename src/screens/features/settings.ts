import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { followed, panel, type Screens } from '../ways';

const settings = { ...panel(UIPath.LobbySetting), until: 'LobbySetting' };

export default {
  settings,
  language: followed(settings, calling('onClickLanguage')),
  'user-settings': panel(UIPath.UserSetting),
  'table-settings': panel(UIPath.GameSetting),
  'card-settings': panel(UIPath.GameSetView, 'InitView'),
} satisfies Screens;
