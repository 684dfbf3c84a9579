import { Scene, UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameType } from '#src/Game/client/global/enum/game/Game';
import { inLobby, panel, type Screens, scene } from '../ways';

const rooms = (family: GameType) => inLobby('PlayButton', 'openPlayList', family);

export default {
  lobby: scene(Scene.Lobby, 'LobbyView'),
  balance: inLobby('CardDropPanel', 'onCashClicked'),
  'identity-papers': inLobby('kycLayer', 'kycClick'),
  'rummy-rooms': rooms(GameType.Rummy),
  'patti-rooms': rooms(GameType.TeenPatti),
  'joker-rooms': rooms(GameType.Game_joker),
  'andar-bahar-rooms': rooms(GameType.Game_Tradition_AB),
  'ludo-rooms': rooms(GameType.Game_LuDo),
  notice: panel(UIPath.Notice, 'showImageView', 2),
} satisfies Screens;
