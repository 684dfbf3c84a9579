import { script } from '#engine';
import { frame, picture, popUp } from '#kit';
import { CDown } from '#src/Game/Ludo/CDown';

export default () => {
  const countDown = picture('ludo/count3', { name: 'countDown' });
  const spriteFrames = [0, 1, 2, 3].map((number) => frame(`ludo/count${number}`));
  return script(popUp('Cdown', { clear: true }, countDown), CDown, { countDown, spriteFrames });
};
