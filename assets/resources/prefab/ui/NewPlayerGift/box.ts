import { SkeletonPlayer, type Timelines } from '#engine';
import { color, group, picture } from '#kit';

/** The lid jumps up, coins rise behind the box, and the peacock opens its tail; then lid and bow float. */
const opening: Timelines = {
  open: {
    length: 0.9,
    tracks: {
      tail: { scale: { 0: 0, 0.5: [1, 'backOut'] } },
      glow: { opacity: { 0.2: 0, 0.6: 130 } },
      coins: { y: { 0.1: -30, 0.5: [0, 'backOut'] } },
      lid: { y: { 0.1: -96, 0.5: [0, 'backOut'] }, angle: { 0.1: -8, 0.5: [0, 'backOut'] } },
      bow: { y: { 0.1: -96, 0.5: [0, 'backOut'] }, angle: { 0.1: -8, 0.5: [0, 'backOut'] } },
    },
  },
  float: {
    length: 2.4,
    tracks: {
      lid: { y: { 0: 0, 0.6: [4, 'sineInOut'], 1.8: [-4, 'sineInOut'], 2.4: [0, 'sineInOut'] } },
      bow: { y: { 0: 0, 0.6: [4, 'sineInOut'], 1.8: [-4, 'sineInOut'], 2.4: [0, 'sineInOut'] } },
    },
  },
};

/** A picture whose anchor is the point [x, y], given from its top left corner. */
const held = (
  name: string,
  [width, height]: readonly [number, number],
  [x, y]: readonly [number, number],
  at: object,
) => picture(`newPlayerGift/${name}`, { anchorX: x / width, anchorY: 1 - y / height, ...at });

export function openBox(): SkeletonPlayer {
  const tilted = { scale: 0.9, angle: 8 };
  const parts = [
    held('tail', [520, 310], [260, 286], { name: 'tail', y: 64 }),
    picture('white/glow', { name: 'glow', y: 190, width: 330, height: 260, color: color.main, opacity: 130 }),
    held('gift-coins', [180, 96], [90, 58], { name: 'coins', y: 170, scale: 0.92 }),
    held('gift-box', [200, 136], [100, 47], { y: 114, scale: 0.92 }),
    held('gift-lid', [220, 44], [110, 20], { name: 'lid', x: -4, y: 248, ...tilted }),
    held('gift-bow', [136, 90], [68, 42], { name: 'bow', x: -7, y: 268, ...tilted }),
  ];
  return group('Gift', {}, ...parts).attach(SkeletonPlayer, { animations: opening });
}
