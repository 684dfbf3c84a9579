import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { followed, panel, type Screens, tapping } from '../ways';

const settings = { ...panel(UIPath.LobbySetting), until: 'LobbySetting' };

export default {
  settings,
  language: { ...followed(settings, tapping('LanguageTab')), until: 'glyph/globe' },
  'user-settings': panel(UIPath.UserSetting),
  'table-settings': panel(UIPath.GameSetting),
  'card-settings': panel(UIPath.GameSetView, 'InitView'),
} satisfies Screens;
