// What the stand-in service shows in the lobby's banner, as an operator would draw it.
import { frame } from './frame.mjs';
import { drawGarland } from './scenery.mjs';
import { glow, group, path, picture, rect, text, times } from './svg.mjs';
import { gem, gradient, ink, tokens } from './tokens.mjs';

const size = [204, 478];
const [width, height] = size;
const middle = width / 2;

export const banners = [
  banner('festival', gem.ruby, 'props/treasure', ['Festival', 'Deposit bonus', 'Up to 10%'], 'Get it'),
  banner('vip', gem.sapphire, 'props/crown', ['VIP', 'Fifteen levels', 'Prizes weekly'], 'Look'),
  banner('rules', gem.emerald, 'props/tasks', ['New here?', 'Learn rummy', 'in a minute'], 'Read'),
];

function banner(name, colours, art, [title, line, promise], action) {
  return frame(name, size, () => [
    rect([0, 0, width, height], 0, { fill: colours }),
    times(18, (index) =>
      group(
        { x: middle, y: 224, turn: index * 20 },
        path('M0 0L-34 -330H34Z', { fill: '#FFFFFF', opacity: 0.06 }),
      ),
    ),
    glow(middle, 236, 130, 120, tokens.color.gold[200], 0.75),
    group({ x: -118 }, drawGarland([0, 0, 220, 68])),
    group({ x: middle }, drawGarland([0, 0, 220, 68])),
    prop(art),
    shining(96, title, title.length > 8 ? 34 : 42),
    text(middle, 136, line, { size: 21, fill: '#FFFFFF' }),
    shining(372, promise, 29),
    button(action),
  ]);
}

function prop(name) {
  const { width: w, body } = picture(name);
  const scale = 168 / w;
  return group({ x: middle - 84, y: 166, scale }, body);
}

function shining(y, words, letters) {
  const look = { size: letters, stroke: ink, strokeWidth: 5, strokeLinejoin: 'round', opacity: 0.55 };
  return [text(middle, y + 2, words, look), text(middle, y, words, { size: letters, fill: '#FFE08A' })];
}

function button(words) {
  const look = tokens.button.kinds.gold;
  const box = [middle - 66, 402, 132, 42];
  return [
    rect([box[0], box[1] + 4, box[2], box[3]], 16, { fill: look.lip }),
    rect(box, 16, { fill: look.face ?? gradient.goldRim }),
    text(middle, 423, words, { size: 21, fill: look.text }),
  ];
}
