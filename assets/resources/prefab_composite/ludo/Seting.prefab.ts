import { handler, script } from '#engine';
import { button, glyph, group, lang, panel, picture, popUp, pressable } from '#kit';
import { Seting } from '#src/Game/Ludo/Seting';

export default () => {
  const ui = new Seting();
  const sign = (name: string, path: 'mute' | 'sound') => glyph(path, 52, { name, x: -60 }).node;
  const look = (name: string, path: string) => picture(path, { name, x: 50, scale: 1.3 }).node;
  const parts = {
    ON_State: look('ON_State', 'ui/toggle'),
    Sound_On_Icon: sign('Sound_On_Icon', 'mute'),
    Off_State: look('Off_State', 'ui/toggle-on'),
    Sound_Off_Icon: sign('Sound_Off_Icon', 'sound'),
  };
  const soundNode = group('soundNode', { y: 26, width: 260, height: 80 }, ...Object.values(parts));
  const box = panel(
    'alert',
    { name: 'setBg', title: lang('LUDO_SETTINGS') },
    pressable(soundNode, handler(ui, 'onSoundClicked')),
    button('gold', lang('GENGXIN_QUEDING'), {
      name: 'soundButton',
      y: -93,
      taps: handler(ui, 'onCloseClicked'),
    }),
  );
  return script(popUp('Seting', {}, box), ui, parts);
};
