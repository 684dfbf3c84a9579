import { handler, script } from '#engine';
import { everywhere, group, lang, picture, pill, wayOut } from '#kit';
import { LudoScene } from '#src/Game/Ludo/LudoScene';

export default () => {
  const scene = new LudoScene();
  const WaitNode = group(
    'Wait',
    { ...everywhere(), active: false },
    wayOut(handler(scene, 'onBackClicked')),
    // below the tips
    pill('tip', lang('COMMON_LOADING'), { y: -70 }),
  );
  const bg = group('bg', everywhere(), picture('ludo/ground'), WaitNode);
  const UILayer = group('UILayer', everywhere());
  const TopLayer = group('TopLayer', everywhere());
  return script(group('Canvas', {}, bg, UILayer, TopLayer), scene, { bg, UILayer, TopLayer, WaitNode });
};
