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

/** Names the hand that a player's cards make, once the player has seen them. */
export function hand(name: string, light: number = color.teal) {
  const figure = group(
    'Armature',
    {},
    picture('white/glow', { name: 'Glow', width: 380, height: 150, color: light }),
    pill('tip', lang(name), { name: 'Name' }),
  );
  return group('SeeCard', {}, figure).attach(ArmatureDisplay, { animations: seen });
}
