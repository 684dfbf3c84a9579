import type { Button, Handler, Part, Sprite } from '#engine';
import { pressable } from './button';
import { picture } from './picture';
import type { At } from './place';
import { type Text, text } from './text';
import { color } from './tokens';

interface TileOptions extends At {
  readonly taps?: Handler | undefined;
}

/** The colours of game tiles; neighbours should differ. */
export type Gem = 'ruby' | 'sapphire' | 'emerald' | 'amethyst' | 'amber' | 'turquoise';

/** The lit arch of a game, 166 x 246, with its picture and its name at the foot. */
export function gameTile(
  gem: Gem,
  path: string,
  name: Text,
  options: TileOptions = {},
  ...parts: readonly Part[]
): Button {
  const { taps, ...at } = options;
  const show = picture(path, { y: 11, scale: 0.86 });
  const caption = text('row', name, {
    y: -96,
    width: 146,
    lines: 1,
    weight: 800,
    shadow: { color: color.night, x: 0, y: -2 },
  });
  return pressable(picture(`lobby/tile-${gem}`, { name: 'Tile', ...at }, show, caption, ...parts), taps);
}

/** A small picture with its name below, 90 x 90; a badge or a clock goes on it. */
export function shortcut(
  path: string,
  name: Text,
  options: TileOptions = {},
  ...parts: readonly Part[]
): Button {
  const { taps, ...at } = options;
  const show = picture(path, { y: 15, width: 70, height: 70 });
  const caption = text('caption', name, { y: -32, width: 98, lines: 1, color: color.main });
  return pressable(
    picture('', { name: 'Shortcut', width: 90, height: 90, ...at }, show, caption, ...parts),
    taps,
  );
}

/** What the player has: a coin and an amount in gold, 212 x 50 unless its size is given. */
export function purse(options: At = {}, ...parts: readonly Part[]): Sprite {
  const { width = 212, height = 50 } = options;
  const coin = picture('chip/rupee', { x: (height - width) / 2, scale: height / 41 });
  const room = { x: height * 1.2 - width / 2, width: width - height * 1.6, lines: 1, align: 'left' } as const;
  const amount = text('money', '', { name: 'Amount', ...room });
  return picture('ui/purse', { name: 'Purse', width, height, ...options }, coin, amount, ...parts);
}
