import { script } from '#engine';
import { everywhere, frame, group, picture } from '#kit';
import { ShellCDown } from '#src/Shell/Script/Common/ShellCDown';

export default () => {
  const countDown = picture('ludo/count3', { name: 'countDown' });
  const spriteFrames = [3, 2, 1, 0].map((number) => frame(`ludo/count${number}`));
  return script(group('Cdown', everywhere(), countDown), ShellCDown, { countDown, spriteFrames });
};
