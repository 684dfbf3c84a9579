import { ClipPlayer, script, type Timelines, type Track } from '#engine';
import { color, group, lang, picture, pill } from '#kit';
import { TP_Eff_Win } from '#src/Game/client/teenpatti/component/TP_Eff_Win';

/** Where the hand's name stands: above the player's cards, and above the amount that was won. */
const NAME = -38;

const name: Track = { scale: { 0.35: 0, 0.6: [1, 'backOut'] } };
const glow: Track = { scale: { 0: 0.2, 0.4: [1, 'quadOut'] }, opacity: { 0: 0, 0.2: 220, 1.2: 220, 1.5: 0 } };

const pounce: Timelines = {
  tp_tiger: {
    length: 1.5,
    tracks: {
      Glow: glow,
      Clash: { scale: { 0.1: 0.4, 0.4: [3.4, 'quadOut'] }, opacity: { 0.1: 255, 0.5: 0 } },
      Head: {
        scale: { 0: 0.2, 0.28: [1.9, 'backOut'], 1.3: 2 },
        angle: { 0: -14, 0.28: 0, 0.5: 4, 0.7: -3, 0.9: 0 },
      },
      Name: name,
    },
  },
};

/** The angles at which the petals come to rest, from the outer ones inwards. */
const PETALS = [78, -78, 52, -52, 26, -26, 0];
const bloom: Timelines = {
  tp_flower: {
    length: 1.5,
    tracks: {
      Glow: glow,
      ...Object.fromEntries(
        PETALS.map((angle, i): [string, Track] => {
          const at = 0.08 * (PETALS.length - 1 - i);
          return [
            `Petal${i}`,
            {
              angle: { [at]: -angle, [at + 0.3]: [0, 'backOut'] },
              scale: { [at]: 0, [at + 0.2]: [1, 'quadOut'] },
            },
          ];
        }),
      ),
      Name: name,
    },
  },
};

export default () => {
  const light = () => picture('white/glow', { name: 'Glow', width: 620, height: 620, color: color.gold });
  const Tiger = group(
    'Tiger',
    { active: false },
    light(),
    picture('hands/clash', { name: 'Clash' }),
    picture('teenPatti/tiger-head', { name: 'Head', y: 60 }),
    pill('title', lang('TP_TRAIL'), { name: 'Name', y: NAME }),
  );
  Tiger.attach(ClipPlayer, { animations: pounce });
  const Flower = group(
    'Flower',
    { active: false },
    light(),
    group(
      'Lotus',
      { y: -10, scale: 2.6 },
      ...PETALS.map((angle, i) => {
        const path = i < 4 ? 'teenPatti/lotus-petal-back' : 'teenPatti/lotus-petal';
        return picture(path, { name: `Petal${i}`, anchorY: 2 / 66, angle });
      }),
      picture('teenPatti/lotus-heart', { y: 2 }),
    ),
    pill('title', lang('TP_PURE_SEQUENCE'), { name: 'Name', y: NAME }),
  );
  Flower.attach(ClipPlayer, { animations: bloom });
  return script(group('TP_Eff_Win', {}, Tiger, Flower), TP_Eff_Win, { Tiger, Flower });
};
