import { ClipPlayer, type Degrees, Prefab, script, type Timelines, type Track } from '#engine';
import { type At, group, picture, text } from '#kit';
import { VSArrow } from '#src/Game/client/teenpatti/component/VSArrow';

/** How far a blade swings in to where it rests. */
const swing = (from: Degrees): Track => ({
  angle: { 0: from, 0.22: [0, 'quadIn'], 0.3: [from / 12, 'quadOut'], 0.38: 0 },
  opacity: { 0: 0, 0.08: 255 },
});
const clash: Timelines = {
  vs: {
    length: 1.3,
    tracks: {
      LeftBlade: swing(57),
      RightBlade: swing(-57),
      Clash: { scale: { 0.2: 0.3, 0.42: [1.9, 'quadOut'] }, opacity: { 0.18: 0, 0.24: 255, 0.45: 0 } },
      Shield: { scale: { 0.24: 0, 0.5: [1, 'backOut'] } },
      '.': { opacity: { 0: 255, 1.15: 255, 1.3: 0 } },
    },
  },
};

/** Two blades meet behind a shield. */
export const versus = (at: At = {}) => {
  const hilt = { anchorY: 1 - 98 / 176, scaleY: 0.88 };
  const node = group(
    'VS',
    at,
    picture('hands/blade', { name: 'LeftBlade', ...hilt, angle: 33, scaleX: -0.88 }),
    picture('hands/blade', { name: 'RightBlade', ...hilt, angle: -33, scaleX: 0.88 }),
    picture('hands/clash', { name: 'Clash', opacity: 0 }),
    picture('hands/shield', { name: 'Shield' }, text('heading', 'VS', { size: 40 })),
  );
  node.attach(ClipPlayer, { animations: clash });
  return node;
};

export default () => {
  const Arrow = picture('teenPatti/arrow', { name: 'Arrow' });
  return script(group('Compare', {}, Arrow), VSArrow, { Arrow, VS: new Prefab('VS', versus) });
};
