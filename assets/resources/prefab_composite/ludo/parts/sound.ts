import type { Handler, Node } from '#engine';
import { button, glyph, group, lang, panel, picture, pressable } from '#kit';

/** The panel with the switch for sound. `isLit`: the looks named ON show while there is sound. */
export function soundPanel(isLit: boolean, taps: Handler, close: Handler) {
  const sign = (name: string, isOn: boolean) => glyph(isOn ? 'sound' : 'mute', 52, { name, x: -60 }).node;
  const look = (name: string, isOn: boolean) =>
    picture(isOn ? 'ui/toggle-on' : 'ui/toggle', { name, x: 50, scale: 1.3 }).node;
  const parts = {
    ON_State: look('ON_State', isLit),
    Sound_On_Icon: sign('Sound_On_Icon', isLit),
    Off_State: look('Off_State', !isLit),
    Sound_Off_Icon: sign('Sound_Off_Icon', !isLit),
  };
  const Off_State_bg = group('Off_State_bg', { y: 26, width: 260, height: 80 }, ...Object.values(parts));
  const root: Node = panel(
    'alert',
    { name: 'setBg', title: lang('LUDO_SETTINGS') },
    pressable(Off_State_bg, taps),
    button('gold', lang('GENGXIN_QUEDING'), { name: 'soundButton', y: -93, taps: close, key: 'Escape' }),
  );
  return { root, parts };
}
