import type { Label, Node, Sprite } from '#engine';
import { head, headFrame } from './head';
import { picture } from './picture';
import { type At, group } from './place';
import { pulsing } from './pulse';
import { text } from './text';
import { color } from './tokens';

/** The width of uploaded pictures, and the width at which a table shows them. */
const PICTURE = 128;
const DRAWN = 76;

/**
 * A player's head at a table, `size` wide. From the bottom: the light of a turn, the picture in its ring, the
 * frame of a VIP level, and the ring that runs out with the turn. Light, frame and turn are off at first.
 */
export function seatHead(size: number, at: At = {}) {
  const scale = size / DRAWN;
  const light = pulsing(glow('Light', color.turn, scale));
  const picked = head(size);
  const frame = headFrame(size, { name: 'VipFrame', scale: 1, active: false }).node;
  const turn = picture('seat/ring', {
    name: 'Turn',
    mode: 'radial',
    scale,
    color: color.turn,
    active: false,
  });
  turn.fill = { upright: false, start: 0.25, range: -1, center: { x: 0.5, y: 0.5 } };
  const back = picture('seat/back', { scale });
  const frames = group('Frames', {}, headFrame(size), frame);
  const root = group('Head', { width: size, height: size, ...at }, light, back, picked, frames, turn);
  return { root, head: picked, frames, frame, turn, light };
}

/**
 * A place at a table. The head stands a little above the seat's point, the plate with the name below it;
 * `turn` is the ring that runs out. What shows only at times is inactive at first, each text together with
 * its plate.
 */
export function seatShape(at: At = {}) {
  const above = { y: 8 };
  const off = { active: false };
  const win = Object.assign(glow('Win', color.gold), above);
  const { root: round, frames: _, ...parts } = seatHead(PICTURE, { ...above, scale: DRAWN / PICTURE });
  const state = text('caption', '', { width: 72, lines: 2, weight: 700, color: color.white });
  const veil = { width: DRAWN, height: DRAWN, color: color.night, opacity: 168 };
  const name = text('name', '', { width: 112, lines: 1 });
  const points = text('amount', '', { width: 84, lines: 1, size: 17, weight: 700, color: color.money });
  const seconds = clock(21);
  const extra = clock(18);
  const dealer = picture('seat/dealer', { x: -39, y: -14, ...off }).node;
  const ready = picture('ui/check-on', { name: 'Ready', x: 39, y: -14, width: 30, height: 30, ...off }).node;
  const taken = group(
    'Taken',
    {},
    win,
    round,
    group('State', { ...above, ...off }, picture('white/circle', veil), state),
    picture('seat/plate', { name: 'Name', y: -40, width: 118, height: 30 }, name),
    picture('ui/pill', { name: 'Points', y: -67, width: 94, height: 24, ...off }, points),
    plate(extra, { x: -36, y: 38, width: 28, height: 28 }),
    plate(seconds, { x: 36, y: 38 }),
    dealer,
    ready,
  );
  const empty = group('Empty', {}, picture('seat/empty', above));
  const root = group('Seat', { width: 118, height: 120, ...at }, empty, taken);
  const texts = { name, points, state, seconds, extra };
  return { root, taken, empty, ...parts, dealer, ready, win, ...texts };
}

/** Moves a seat's name plate beside the head, for a seat in the corner, and adds the hand's points. */
export function scorePlate(name: Label): Label {
  const at = { y: -11, width: 112, lines: 1 };
  const score = text('label', '', { ...at, size: 20, weight: 700, color: color.money });
  const { parent: plate } = name.node;
  if (plate) Object.assign(plate, { x: 108, y: 8, width: 124, height: 52 }).add(score.node);
  Object.assign(name.node, { y: 12, width: 116 });
  return score;
}

const glow = (name: string, tint: number, scale = 1): Node =>
  picture('white/glow', { name, width: 170, height: 170, scale, color: tint, active: false }).node;

const clock = (size: number): Label =>
  text('label', '', { size, width: 30, lines: 1, weight: 800, color: color.onGold });

const plate = (label: Label, at: At): Sprite =>
  picture('seat/time', { name: 'Time', ...at, active: false }, label);
