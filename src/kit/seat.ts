import type { Label, Sprite } from '#engine';
import { head, headFrame } from './head';
import { picture } from './picture';
import { type At, group } from './place';
import { pulsing } from './pulse';
import { text } from './text';
import { color } from './tokens';

/** Uploaded pictures are as large; on the table they are drawn smaller. */
const PICTURE = 128;
const DRAWN = 76;
const small = { scale: DRAWN / PICTURE };

/**
 * A place at a table. The head stands a little above the seat's point, the plate with the name below it; `turn` is the
 * ring that runs out. Everything that only shows at times is there and switched off, each text with its plate.
 */
export function seatShape(at: At = {}) {
  const above = { y: 8 };
  const off = { active: false };
  // the built-in pictures are round
  const picked = head(PICTURE, { ...above, ...small, clip: null });
  const frame = headFrame(PICTURE, { name: 'VipFrame', ...above, ...small, ...off });
  const glow = (name: string, tint: number) =>
    picture('white/glow', { ...above, name, width: 170, height: 170, color: tint, ...off }).node;
  const win = glow('Win', color.gold);
  const light = pulsing(glow('Light', color.turn));
  const turn = picture('seat/ring', { ...above, name: 'Turn', mode: 'radial', color: color.turn, ...off });
  turn.fill = { upright: false, start: 0.25, range: -1, center: { x: 0.5, y: 0.5 } };
  const state = text('caption', '', { width: 72, lines: 2, weight: 700, color: color.white });
  const veil = { width: DRAWN, height: DRAWN, color: color.night, opacity: 168 };
  const name = text('caption', '', { width: 106, lines: 1, color: color.main });
  const points = text('caption', '', { width: 84, lines: 1, size: 17, weight: 700, color: color.money });
  const seconds = clock(21);
  const extra = clock(18);
  const dealer = picture('seat/dealer', { x: -39, y: -14, ...off }).node;
  const ready = picture('ui/check-on', { name: 'Ready', x: 39, y: -14, width: 30, height: 30, ...off }).node;
  const taken = group(
    'Taken',
    {},
    win,
    light,
    picture('seat/back', above),
    picked,
    headFrame(DRAWN, above),
    frame,
    turn,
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
  return { root, taken, empty, head: picked, frame: frame.node, turn, light, dealer, ready, win, ...texts };
}

const clock = (size: number): Label =>
  text('label', '', { size, width: 30, lines: 1, weight: 800, color: color.onGold });

const plate = (label: Label, at: At): Sprite =>
  picture('seat/time', { name: 'Time', ...at, active: false }, label);
