import { ArmatureDisplay, type Timelines } from '#engine';
import { color, group, lang, picture, pill } from '#kit';

const seen: Timelines = {
  seecard: {
    length: 1.8,
    tracks: {
      Glow: { scale: { 0: 0.3, 0.4: [1, 'quadOut'] }, opacity: { 0: 0, 0.2: 200, 1.4: 160, 1.8: 0 } },
      Hand: {
        scale: { 0: 0, 0.24: [1.5, 'backOut'] },
        opacity: { 1.5: 255, 1.8: 0 },
        y: { 0: -30, 0.3: [0, 'quadOut'] },
      },
      Name: { scale: { 0.12: 0, 0.36: [1, 'backOut'] }, opacity: { 1.5: 255, 1.8: 0 } },
    },
  },
};

/** Tells the player which hand the cards make that they have just seen. */
export function hand(picturePath: string, name: string, light: number = color.teal) {
  const figure = group(
    'Armature',
    {},
    picture('white/glow', { name: 'Glow', width: 380, height: 300, color: light }),
    picture(picturePath, { name: 'Hand', y: 34 }),
    pill('tip', lang(name), { name: 'Name', y: -44 }),
  );
  return group('SeeCard', {}, figure).attach(ArmatureDisplay, { animations: seen });
}
