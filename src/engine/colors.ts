/** Colours are 0xRRGGBB. A share of 0 gives `from`, 1 gives `to`. */
export const mixColors = (from: number, to: number, share: number): number =>
  eachChannel(from, to, (a, b) => a + (b - a) * share);

export const addColors = (a: number, b: number): number => eachChannel(a, b, (x, y) => x + y);

function eachChannel(a: number, b: number, join: (a: number, b: number) => number): number {
  let joined = 0;
  for (const shift of [16, 8, 0]) {
    const channel = Math.round(join((a >> shift) & 255, (b >> shift) & 255));
    joined |= Math.min(255, Math.max(0, channel)) << shift;
  }
  return joined;
}
