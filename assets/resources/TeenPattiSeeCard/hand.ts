import { ArmatureDisplay, type Timelines } from '#engine';
import { color, group, lang, picture, pill } from '#kit';

const seen: Timelines = {
  seecard: {
    length: 1.8,
    tracks: {
      Glow: { scale: { 0: 0.3, 0.4: [1, 'quadOut'] }, opacity: { 0: 0, 0.2: 200, 1.4: 160, 1.8: 0 } },
      Name: { scale: { 0: 0, 0.24: [1.15, 'backOut'] }, opacity: { 1.5: 255, 1.8: 0 } },
    },
  },
};

/** Tells the player which hand the cards make that they have just seen; no other cards distract from them. */
export function hand(name: string, light: number = color.teal) {
  const figure = group(
    'Armature',
    {},
    picture('white/glow', { name: 'Glow', width: 380, height: 150, color: light }),
    pill('tip', lang(name), { name: 'Name' }),
  );
  return group('SeeCard', {}, figure).attach(ArmatureDisplay, { animations: seen });
}
