import { script } from '#engine';
import { sceneRoot } from '#kit';
import { SceneLayers } from '#src/Game/client/logic/SceneLayers';

export default () => {
  const { canvas, ...layers } = sceneRoot('lobby');
  return script(canvas, SceneLayers, layers);
};
