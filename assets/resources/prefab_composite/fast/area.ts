import { type Component, handler, Layout, type Node, type Part, script } from '#engine';
import { type At, color, group, picture, pressable, text } from '#kit';
import { FastArea } from '#src/Game/Composite/FastRoom/FastArea';
import { amounts } from '../common/areas';

interface AreaLook extends At {
  readonly width: number;
  readonly height: number;
  /** The colour of its ground. */
  readonly tone: string;
  /** The width of the pill with the stakes. */
  readonly pill: number;
}

const odds = () => text('number', '', { size: 19, weight: 800, color: color.money });

/** The name and the odds of an area, side by side in its middle. */
export const captioned = (title: Part) => {
  const Odds = odds();
  const line = group('Caption', { y: 17 }, title, amounts({ height: 29 }, Odds));
  line.attach(Layout, { spacingX: 11 });
  return { line, Odds };
};

/** The title of an area, with the odds at a fixed place at the right. */
export const listed = (rightAt: number, ...title: readonly Part[]) => {
  const Odds = odds();
  const line = group('Caption', { y: 16 }, ...title, amounts({ x: rightAt, height: 29 }, Odds));
  return { line, Odds };
};

/** A tap calls `onAreaClicked` of the window, with the number of the area. */
export function fastArea(
  ui: Component & { onAreaClicked: (...args: never[]) => void },
  index: number,
  { tone, pill, ...at }: AreaLook,
  { line, Odds }: ReturnType<typeof captioned>,
): { readonly node: Node; readonly area: FastArea } {
  const { width, height } = at;
  const light = { width: Math.min(width, 2 * height), height: height * 1.3, opacity: 46 };
  const WinLight = picture('fast/area-lit', { name: 'WinLight', width, height, active: false }).node;
  const inside = { width: width - 10, height: height - 10, active: false };
  const OwnLine = picture('white/line', { name: 'OwnLine', color: color.main, ...inside }).node;
  const Flash = picture('white/round', { name: 'Flash', ...inside }).node;
  const Shade = picture('white/round', { name: 'Shade', color: color.night, opacity: 150, ...inside }).node;

  const SelfBet = text('number', '', { size: 19, color: color.money });
  const Slash = text('number', '/', { size: 19 });
  const AllBet = text('number', '', { size: 19 });
  const stakes = group('Stakes', {}, SelfBet, Slash, AllBet);
  stakes.attach(Layout, { spacingX: 4 });
  const back = picture(
    'betting/pill',
    { name: 'Amounts', y: 15 - height / 2 + 7, width: pill, height: 26 },
    stakes,
  );

  const ground = picture(
    `fast/area-${tone}`,
    { name: `Area${index}`, ...at },
    picture('white/glow', light),
    line,
    back,
    OwnLine,
    group('Flashes', { opacity: 90 }, Flash),
    Shade,
    WinLight,
  );
  pressable(ground, handler(ui, 'onAreaClicked', `${index}`), {}).isNotPlaySound = true;
  const area = script(ground, FastArea, {
    Odds,
    SelfBet,
    Slash,
    AllBet,
    OwnLine,
    WinLight,
    Flash,
    Shade,
  });
  return { node: ground.node, area };
}
