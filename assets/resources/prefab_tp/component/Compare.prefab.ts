import { ClipPlayer, Prefab, script } from '#engine';
import { clash, group, picture, versus } from '#kit';
import { VSArrow } from '#src/Game/client/teenpatti/component/VSArrow';

const VS = new Prefab('VS', () => versus().attach(ClipPlayer, { animations: { vs: clash } }).node);

export default () => {
  const Arrow = picture('teenPatti/arrow', { name: 'Arrow' });
  return script(group('Compare', {}, Arrow), VSArrow, { Arrow, VS });
};
