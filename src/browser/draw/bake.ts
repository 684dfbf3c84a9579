import type { Rect, SpritePicture } from '#engine';

/** A copy of a part of an image, without its colours or tinted from its corners. */
export function bake(
  image: CanvasImageSource,
  cut: Rect,
  look: Pick<SpritePicture, 'gray' | 'corners'>,
): HTMLCanvasElement {
  const { x, y, width, height } = cut;
  const { canvas, context } = sheet(width, height);
  context.drawImage(image, x, y, width, height, 0, 0, width, height);
  if (look.gray) takeColours(context, width, height);
  if (look.corners) {
    context.globalCompositeOperation = 'multiply';
    // the middles of the four pixels come to lie on the corners
    context.drawImage(corners(look.corners), 0.5, 0.5, 1, 1, 0, 0, width, height);
    context.globalCompositeOperation = 'destination-in';
    context.drawImage(image, x, y, width, height, 0, 0, width, height);
  }
  return canvas;
}

function takeColours(context: CanvasRenderingContext2D, width: number, height: number): void {
  const pixels = context.getImageData(0, 0, width, height);
  const { data } = pixels;
  for (let i = 0; i < data.length; i += 4) {
    data[i] = data[i + 1] = data[i + 2] = lightness(data[i]!, data[i + 1]!, data[i + 2]!);
  }
  context.putImageData(pixels, 0, 0);
}

/** How light a colour looks, 0 to 255. */
const lightness = (red: number, green: number, blue: number) => 0.299 * red + 0.587 * green + 0.114 * blue;

/** A colour as the grey of the same lightness. */
export const grayOf = (color: number): number =>
  Math.round(lightness(color >> 16, (color >> 8) & 255, color & 255)) * 0x010101;

function corners([bottomLeft, bottomRight, topRight, topLeft]: readonly number[]): HTMLCanvasElement {
  const { canvas, context } = sheet(2, 2);
  [topLeft, topRight, bottomLeft, bottomRight].forEach((color, i) => {
    context.fillStyle = css(color ?? 0xffffff);
    context.fillRect(i % 2, i >> 1, 1, 1);
  });
  return canvas;
}

export const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;

export function sheet(width: number, height: number) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(width));
  canvas.height = Math.max(1, Math.ceil(height));
  const context = canvas.getContext('2d', { willReadFrequently: false });
  if (!context) throw new Error('no drawing surface');
  return { canvas, context };
}
