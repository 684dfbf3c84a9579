import { handler, script } from '#engine';
import { button, color, group, ink, inked, lang, picture, pressable, roundButton, row, text } from '#kit';
import { ArrowChoice } from '#src/Game/client/logic/ui/TurntableActivity/ArrowChoice';
import { JackpotCounter } from '#src/Game/client/logic/ui/TurntableActivity/JackpotCounter';
import type { SeasonDraws } from '#src/Game/client/logic/ui/TurntableActivity/SeasonDraws';
import type { TurntableActivity } from '#src/Game/client/logic/ui/TurntableActivity/TurntableActivity';

// What stands in the middle of the ring: the jackpot, and the button to start.

/** The distance between the digits, and between the rows in which they roll. */
const PITCH = 36.4;
const ROW = 40;

export function counter(): JackpotCounter {
  const digit = (y: number) => text('number', '0', { y, size: 38, weight: 800, color: color.rubyDeep });
  const Strips = Array.from({ length: 7 }, () => group('strip', {}, digit(ROW), digit(0), digit(-ROW)));
  const cells = Strips.map((strip, i) => {
    const window = group('mask', { width: 34, height: ROW, clip: 'box' }, strip);
    return picture('season/digit', { x: (3 - i) * PITCH }, window);
  });
  const title = text('title', lang('SEASON_JACKPOT'), { y: 52, maxWidth: 220 });
  return script(picture('season/counter', { y: 9 }, ...cells, title), JackpotCounter, { Strips });
}

export function choice(ui: TurntableActivity, draws: SeasonDraws): ArrowChoice {
  const taps = handler(ui, 'onStartTurnClick');
  const place = { y: -62, width: 212, height: 72 };
  const caption = (look: typeof ink.gold) => ({
    title: text('button', lang('SEASON_START'), { size: 32, maxWidth: 130, ...inked(look) }),
    count: text('button', '', { x: 62, size: 27, ...inked(look) }),
  });
  const [lit, gray] = [caption(ink.gold), caption(ink.off)];
  const Start = button('gold', '', { ...place, taps });
  Start.node.add(lit.title.node);
  Start.node.add(lit.count.node);
  const StartOff = pressable(picture('ui/button-off-tall', place, gray.title, gray.count), taps);
  const step = (sign: 'minus' | 'plus', x: number, way: string) =>
    roundButton('blue', sign, { x, y: -134, width: 48, taps: handler(draws, 'onReduceOrAddClick', way) });
  const [Fewer, More] = [step('minus', -66, '1'), step('plus', 66, '2')];
  const Chosen = [0, 1, 2].map((i) =>
    group('chosen', { width: 17 }, picture(`season/arrow${i}`, { scale: 0.5 })),
  );
  const all = group('choice', {}, Start, StartOff, Fewer, More, row({ y: -134, gap: 3 }, ...Chosen));
  return script(all, ArrowChoice, {
    Start: Start.node,
    StartOff: StartOff.node,
    Fewer,
    More,
    Chosen,
    Titles: [lit.title, gray.title],
    Counts: [lit.count, gray.count],
  });
}
