import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { followed, panel, type Screens, shortly } from '../ways';

const settings = { ...panel(UIPath.LobbySetting), until: 'LobbySetting' };

export default {
  settings,
  language: { ...followed(settings, shortly('onClickLanguage')), until: 'glyph/globe' },
  'user-settings': panel(UIPath.UserSetting),
  'table-settings': panel(UIPath.GameSetting),
  'card-settings': panel(UIPath.GameSetView, 'InitView'),
} satisfies Screens;
