import { script } from '#engine';
import { everywhere, group, picture } from '#kit';
import { LudoScene } from '#src/Game/Ludo/LudoScene';

export default () => {
  const bg = group('bg', everywhere(), picture('ludo/ground'));
  const UILayer = group('UILayer', everywhere());
  const TopLayer = group('TopLayer', everywhere());
  return script(group('Canvas', {}, bg, UILayer, TopLayer), LudoScene, { bg, UILayer, TopLayer });
};
