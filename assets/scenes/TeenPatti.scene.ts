import { script } from '#engine';
import { picture, sceneRoot } from '#kit';
import { TeenPattiScene } from '#src/Game/client/logic/TeenPattiScene';

export default () => {
  const { canvas, ...layers } = sceneRoot(picture('teenPatti/ground'));
  return script(canvas, TeenPattiScene, layers);
};
