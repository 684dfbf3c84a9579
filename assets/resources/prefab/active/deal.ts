import type { Handler, Label, Node, Part } from '#engine';
import {
  type At,
  type ButtonOptions,
  button,
  color,
  group,
  labelOf,
  picture,
  type Text,
  text,
  titleBar,
} from '#kit';
import { offerPanel } from './offerPanel';

const WIDTH = 760;
const HEIGHT = 460;
const Y = -60;

interface DealOptions {
  readonly title: Text;
  /** Rises above the panel's upper edge. */
  readonly picture: Part;
  readonly close: Handler;
}

/** A complete offer; the returned node is what slides in or pops up. */
export function deal(
  tone: Parameters<typeof offerPanel>[0],
  { title, picture: show, close }: DealOptions,
  ...parts: readonly Part[]
): Node {
  const box = offerPanel(tone, { y: Y, width: WIDTH, height: HEIGHT, rays: { x: 0, y: 210 }, close });
  const glow = picture('white/glow', { y: 190, width: 460, height: 380, color: color.gold, opacity: 120 });
  const whole = { width: WIDTH, height: HEIGHT - 2 * Y + 60 };
  return group('AlertPanel', whole, glow, box, show, titleBar(title, { y: 84, maxWidth: 640 }), ...parts);
}

/** An amount with its picture, on a dark cell. */
export function figure(
  path: string,
  caption: Text,
  at: At = {},
): { readonly node: Node; readonly amount: Label } {
  const { width = 228 } = at;
  const beside = { x: 90 - width / 2, width: width - 100, lines: 1, align: 'left' } as const;
  const amount = text('money', '', { ...beside, y: -17, size: 42, weight: 800 });
  const heading = text('label', caption, { ...beside, y: 24, size: 20, color: color.soft });
  // pictures have air round them, coins have none
  const size = path.startsWith('chip/') ? 58 : 92;
  const show = picture(path, { x: 48 - width / 2, width: size, height: size });
  const { node } = picture(
    'offers/cell',
    { name: 'Figure', height: 112, ...at, width },
    show,
    heading,
    amount,
  );
  return { node, amount };
}

/** The button to pay. Its caption is the price. */
export function payButton(
  taps: Handler,
  options: ButtonOptions = {},
): { readonly node: Node; readonly price: Label } {
  const made = button('gold', '', {
    y: -224,
    width: 330,
    height: 80,
    taps,
    ...options,
  });
  return { node: made.node, price: labelOf(made) };
}
