// What the stand-in service shows in the lobby's banner and in its notices, as an operator would draw it.
import { frame } from './frame.mjs';
import { withoutRupees } from './moneys.mjs';
import { drawGarland } from './scenery.mjs';
import { glow, group, path, picture, rect, text, times } from './svg.mjs';
import { gem, gradient, ink, tokens } from './tokens.mjs';

const size = [204, 478];
const [width, height] = size;
const middle = width / 2;
/** The size of a notice. */
const wide = [832, 468];

/** Just an object and a number each, because players of all languages and both money modes see them. */
export const banners = [
  banner('festival', gem.ruby, 'props/treasure', '+10%'),
  banner('vip', gem.sapphire, 'props/crown', 'VIP'),
  banner('rules', gem.emerald, 'props/tasks', '?'),
  notice('gift', gem.amethyst, 'props/gift', '+10%'),
  notice('friends', gem.turquoise, 'refer/alcove', '+5%'),
  notice('cards', gem.sapphire, 'props/month', '×30'),
].map(withoutRupees);

function banner(name, colours, art, number) {
  return frame(name, size, () => [
    rect([0, 0, width, height], 0, { fill: colours }),
    rays(middle, 194, 1),
    glow(middle, 200, 130, 120, tokens.color.gold[200], 0.75),
    group({ x: -118 }, drawGarland([0, 0, 220, 68])),
    group({ x: middle }, drawGarland([0, 0, 220, 68])),
    prop(art, middle, 206, 200),
    shining(middle, 346, number, 66),
    button(middle, 420),
  ]);
}

function notice(name, colours, art, number) {
  const [across, down] = wide;
  return frame(name, wide, () => [
    rect([0, 0, across, down], 0, { fill: colours }),
    rays(570, 236, 2.4),
    glow(570, 236, 270, 260, tokens.color.gold[200], 0.75),
    times(4, (index) => group({ x: index * 220 - 20 }, drawGarland([0, 0, 220, 68]))),
    prop(art, 570, 262, 360),
    shining(220, 220, number, 128),
    button(220, 364, 1.6),
  ]);
}

const rays = (x, y, scale) =>
  times(18, (index) =>
    group({ x, y, turn: index * 20, scale }, path('M0 0L-34 -330H34Z', { fill: '#FFFFFF', opacity: 0.06 })),
  );

function prop(name, x, y, side) {
  const { width: w, body } = picture(name);
  return group({ x: x - side / 2, y: y - side / 2, scale: side / w }, body);
}

function shining(x, y, words, letters) {
  const look = { size: letters, stroke: ink, strokeWidth: 5, strokeLinejoin: 'round', opacity: 0.55 };
  return [text(x, y + 2, words, look), text(x, y, words, { size: letters, fill: '#FFE08A' })];
}

function button(x, y, scale = 1) {
  const look = tokens.button.kinds.gold;
  return group(
    { x, y, scale },
    rect([-60, -17, 120, 42], 16, { fill: look.lip }),
    rect([-60, -21, 120, 42], 16, { fill: look.face ?? gradient.goldRim }),
    path('M-6 -11L6 0L-6 11', {
      fill: 'none',
      stroke: look.text,
      strokeWidth: 7,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    }),
  );
}
