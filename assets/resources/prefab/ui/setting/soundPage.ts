import { handler } from '#engine';
import { type At, group, lang, slider, text, toggle } from '#kit';
import type { SoundSettings } from '#src/Game/client/logic/ui/settings/SoundSettings';

/** The volumes and the switch for vibration, 640 x 240, with the parts that `SoundSettings` binds. */
export function soundPage(ui: SoundSettings, at: At = {}) {
  const line = (caption: string, y: number) =>
    text('row', lang(caption), { x: -300, y, width: 240, lines: 1, align: 'left' });
  const parts = {
    MusicProgress: slider(0, { x: 130, y: 84, width: 340, taps: handler(ui, 'onMusicChange') }),
    SoundProgress: slider(0, { x: 130, kind: 'teal', width: 340, taps: handler(ui, 'onSoundChange') }),
    Vibration: toggle({ x: 261, y: -84, taps: handler(ui, 'onSoundToggle', '1') }),
  };
  const lines = [line('SS_MUSIC', 84), line('MORE_SOUND', 0), line('SS_VIB', -84)];
  return { node: group('Sound', at, ...lines, ...Object.values(parts)), parts };
}
