/** The shares of red, green and blue in the lightness of a colour. */
export const LIGHTNESS = [0.299, 0.587, 0.114] as const;

/** The red, green and blue of a colour, from 0 to 1. */
export const partsOf = (color: number): number[] =>
  [color >> 16, (color >> 8) & 255, color & 255].map((part) => part / 255);

/** A colour as the grey of the same lightness. */
export const grayOf = (color: number): number =>
  Math.round(partsOf(color).reduce((sum, part, i) => sum + part * LIGHTNESS[i]!, 0) * 255) * 0x010101;

/** As in CSS: '#ff0000'. */
export const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;
