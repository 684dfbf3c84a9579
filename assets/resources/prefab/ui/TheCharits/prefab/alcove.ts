import { handler, type Part, SkeletonPlayer, type Timelines } from '#engine';
import { button, color, glyph, group, lang, picture, text } from '#kit';
import type { TheCharits } from '#src/Game/client/logic/ui/TheCharits/TheCharits';

const X = -420;

/** The left side: the cups that can be won, the period, and the ways to the history and the rules. */
export function alcove(ui: TheCharits) {
  const Period = text('label', '', { x: 16, width: 244, lines: 1, weight: 700, color: color.money });
  const place = { y: -279, width: 152, height: 58, size: 22 };
  const view = group(
    'alcove',
    { x: X },
    picture('contest/alcove', { y: 51 }),
    picture('contest/podium', { y: 4, anchorX: 0.5, anchorY: 1 - 10 / 176, scale: 0.94 }),
    cups(),
    picture(
      'ui/field',
      { y: -207, width: 316, height: 56 },
      glyph('clock', 28, { x: -124, color: color.money }),
      Period,
    ),
    button('blue', lang('CONTEST_HISTORY'), { ...place, x: -82, taps: handler(ui, 'ClickHistory') }),
    button('blue', lang('CONTEST_RULES'), { ...place, x: 82, taps: handler(ui, 'onClickRule') }),
  );
  return { view, Period };
}

const rising = (from: number) => ({
  y: { 0: -40, [from]: -40, [from + 0.45]: [0, 'backOut'] as const },
  scale: { 0: 0.4, [from]: 0.4, [from + 0.45]: [1, 'backOut'] as const },
  opacity: { 0: 0, [from]: 0, [from + 0.15]: 255 },
});
/** The best cup comes last. */
const opening: Timelines = {
  open: { length: 1.2, tracks: { cup3: rising(0.15), cup2: rising(0.4), cup1: rising(0.7) } },
};
function cups(): Part {
  const all = group(
    'cups',
    {},
    picture('contest/cup1', { name: 'cup1', y: 70, scale: 1.24 }),
    picture('contest/cup2', { name: 'cup2', x: -92, y: 4, scale: 0.84 }),
    picture('contest/cup3', { name: 'cup3', x: 92, y: -17, scale: 0.78 }),
  );
  all.attach(SkeletonPlayer, { animations: opening, autoplay: 'open' });
  return all;
}
