import { head, headFrame } from './head';
import { picture } from './picture';
import { type At, group } from './place';
import { text } from './text';
import { color } from './tokens';

/**
 * A place at a table. The head stands a little above the seat's point, the plate with name and money below it; `turn`
 * is the ring that runs out. Everything that only shows at times is there and switched off.
 */
export function seatShape(at: At = {}) {
  const above = { y: 8 };
  const off = { active: false };
  const picked = head(76, above);
  const frame = headFrame(76, above);
  const turn = picture('seat/ring', { ...above, mode: 'radial', color: color.turn, ...off });
  turn.fillStart = 0.25;
  const state = text('caption', '', { ...above, width: 72, lines: 2, weight: 700, color: color.white });
  const veil = picture('white/circle', {
    ...above,
    width: 76,
    height: 76,
    color: color.night,
    opacity: 168,
    ...off,
  });
  const name = text('caption', '', { y: 9, width: 106, lines: 1, color: color.main });
  const money = text('caption', '', { y: -10, width: 106, lines: 1, weight: 700, color: color.money });
  const plate = picture('seat/plate', { name: 'Plate', y: -44, width: 118, height: 42 }, name, money);
  const seconds = text('label', '', { weight: 800, color: color.onGold });
  const clock = picture('seat/time', { x: 36, y: 38, ...off }, seconds);
  const dealer = picture('seat/dealer', { x: -39, y: -14, ...off });
  const taken = group(
    'Taken',
    {},
    picture('seat/back', above),
    picked,
    frame,
    turn,
    veil,
    state,
    plate,
    clock,
    dealer,
  );
  const empty = picture('seat/empty', { ...above, ...off });
  const root = group('Seat', { width: 118, height: 120, ...at }, empty, taken);
  return {
    root,
    taken,
    empty,
    head: picked,
    frame,
    name,
    money,
    plate,
    turn,
    clock,
    seconds,
    dealer,
    veil,
    state,
  };
}
