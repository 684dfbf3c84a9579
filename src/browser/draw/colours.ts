/** How much of a colour's lightness is that of its red, green and blue. */
export const LIGHTNESS = [0.299, 0.587, 0.114] as const;

/** Its red, green and blue, from 0 to 1. */
export const partsOf = (color: number): number[] =>
  [color >> 16, (color >> 8) & 255, color & 255].map((part) => part / 255);

/** A colour as the grey of the same lightness. */
export const grayOf = (color: number): number =>
  Math.round(partsOf(color).reduce((sum, part, i) => sum + part * LIGHTNESS[i]!, 0) * 255) * 0x010101;

/** As the browser reads it. */
export const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;
