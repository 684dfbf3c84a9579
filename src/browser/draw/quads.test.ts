import { expect, it } from 'vitest';
import { bar, borderScale, radial, sliced, type Triangles, tiled } from './quads';

const picture = { width: 40, height: 20 };
const border = { left: 10, top: 5, right: 10, bottom: 5 };
const widths = (quads: ReturnType<typeof sliced>) => quads.slice(0, 3).map((quad) => quad.to.width);

it('keeps the borders of nine slices, unless the box is too small for them', () => {
  const quads = sliced({ width: 100, height: 50 }, picture, border);
  expect(widths(quads)).toEqual([10, 80, 10]);
  expect(quads.at(-1)).toEqual({
    to: { x: 90, y: 45, width: 10, height: 5 },
    from: { x: 0.75, y: 0.75, width: 0.25, height: 0.25 },
  });
  expect(widths(sliced({ width: 10, height: 50 }, picture, border))).toEqual([5, 5, 5]);
});

it('shrinks the borders so that they fit into a small box', () => {
  const [box, margin] = [{ width: 10, height: 50 }, 2];
  const scale = borderScale(box, border, margin);
  const drawn = { width: 10 + 2 * margin * scale, height: 50 + 2 * margin * scale };
  expect([scale, borderScale(drawn, border)]).toEqual([0.625, 0.625]);
});

it('lays tiles from the bottom left and cuts the last ones', () => {
  const quads = tiled({ width: 100, height: 30 }, picture);
  expect(quads).toHaveLength(6);
  expect(quads[0]?.to).toEqual({ x: 0, y: 10, width: 40, height: 20 });
  expect(quads.at(-1)).toEqual({
    to: { x: 80, y: 0, width: 20, height: 10 },
    from: { x: 0, y: 0.5, width: 0.5, height: 0.5 },
  });
});

const fill = { upright: false, start: 0, range: 1, center: { x: 0.5, y: 0.5 } };

it.each([
  [
    { start: 0.25, range: 0.5 },
    { x: 10, y: 0, width: 20, height: 20 },
  ],
  [
    { start: 1, range: -0.25 },
    { x: 30, y: 0, width: 10, height: 20 },
  ],
  [
    { range: 0.25, upright: true },
    { x: 0, y: 15, width: 40, height: 5 },
  ],
  [
    { start: 0.5, range: 3 },
    { x: 20, y: 0, width: 20, height: 20 },
  ],
  [{ range: 0 }, undefined],
])('fills the bar of %o', (part, box) => {
  expect(bar(picture, { ...fill, ...part })[0]?.to).toEqual(box);
});

it.each([
  [{ range: 1 }, 800],
  [{ start: 0.75, range: 0.25 }, 200],
  [{ start: -3.1, range: -0.5 }, 400],
  [{ range: 0.25, center: { x: 0, y: 0 } }, 800],
  [{ range: 5 }, 800],
  [{ range: 0 }, 0],
])('fills the part of a circle of %o', (part, area) => {
  expect(areaOf(radial(picture, { ...fill, ...part }))).toBeCloseTo(area, 0);
});

function areaOf({ positions, indices }: Triangles): number {
  let sum = 0;
  for (let i = 0; i < indices.length; i += 3) {
    const [a, b, c] = [...indices.subarray(i, i + 3)].map((n) => positions.subarray(n * 2, n * 2 + 2));
    sum += Math.abs((b![0]! - a![0]!) * (c![1]! - a![1]!) - (c![0]! - a![0]!) * (b![1]! - a![1]!)) / 2;
  }
  return sum;
}
