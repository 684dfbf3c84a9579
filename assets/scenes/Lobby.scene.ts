import { script } from '#engine';
import { sceneRoot } from '#kit';
import { LobbyScene } from '#src/Game/client/logic/LobbyScene';

export default () => {
  const { canvas, ...layers } = sceneRoot('lobby');
  return script(canvas, LobbyScene, layers);
};
