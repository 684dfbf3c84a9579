// What the stand-in service shows in the lobby's banner and in its notices, as an operator would draw it.
import { frame } from './frame.mjs';
import { drawGarland } from './scenery.mjs';
import { glow, group, path, picture, rect, text, times } from './svg.mjs';
import { gem, gradient, ink, tokens } from './tokens.mjs';

const size = [204, 478];
const [width, height] = size;
const middle = width / 2;
/** Of a notice. */
const wide = [832, 468];

export const banners = [
  banner('festival', gem.ruby, 'props/treasure', ['Festival', 'Deposit bonus', 'Up to 10%'], 'Get it'),
  banner('vip', gem.sapphire, 'props/crown', ['VIP', 'Fifteen levels', 'Prizes weekly'], 'Look'),
  banner('rules', gem.emerald, 'props/tasks', ['New here?', 'Learn rummy', 'in a minute'], 'Read'),
  notice('gift', gem.amethyst, 'props/gift', ['Welcome!', 'Your first deposit', 'brings 10% more'], 'Get it'),
  notice(
    'friends',
    gem.turquoise,
    'props/refer',
    ['Play together', 'Bring your friends', 'earn with them'],
    'Look',
  ),
  notice('cards', gem.sapphire, 'props/month', ['Coupons', 'A reward every day', 'for a month'], 'Look'),
];

function banner(name, colours, art, [title, line, promise], action) {
  return frame(name, size, () => [
    rect([0, 0, width, height], 0, { fill: colours }),
    rays(middle, 224, 1),
    glow(middle, 236, 130, 120, tokens.color.gold[200], 0.75),
    group({ x: -118 }, drawGarland([0, 0, 220, 68])),
    group({ x: middle }, drawGarland([0, 0, 220, 68])),
    prop(art, middle, 250, 168),
    shining(middle, 96, title, title.length > 8 ? 34 : 42),
    text(middle, 136, line, { size: 21, fill: '#FFFFFF' }),
    shining(middle, 372, promise, 29),
    button(middle, 423, action),
  ]);
}

function notice(name, colours, art, [title, line, promise], action) {
  const [across, down] = wide;
  return frame(name, wide, () => [
    rect([0, 0, across, down], 0, { fill: colours }),
    rays(600, 236, 2.4),
    glow(600, 236, 250, 240, tokens.color.gold[200], 0.75),
    times(4, (index) => group({ x: index * 220 - 20 }, drawGarland([0, 0, 220, 68]))),
    prop(art, 600, 250, 320),
    shining(236, 142, title, 58),
    text(236, 206, line, { size: 30, fill: '#FFFFFF' }),
    shining(236, 282, promise, 44),
    button(236, 382, action, 1.5),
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

function button(x, y, words, scale = 1) {
  const look = tokens.button.kinds.gold;
  return group(
    { x, y, scale },
    rect([-66, -17, 132, 42], 16, { fill: look.lip }),
    rect([-66, -21, 132, 42], 16, { fill: look.face ?? gradient.goldRim }),
    text(0, 0, words, { size: 21, fill: look.text }),
  );
}
