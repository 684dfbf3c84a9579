import { expect, it } from 'vitest';
import { Align, Layout, type Node, node, view } from '#engine';
import { advance, show } from '#src/headless/testing';

const FRAME = 1 / 60;
const box = (width: number, height: number) => node('box', { width, height });
const places = (parent: Node) => parent.children.map((c) => [c.x, c.y]);

it.each<[Layout['direction'], Partial<Layout>, number[], number[][]]>([
  [
    'horizontal',
    { padding: { left: 10 } },
    [80, 7],
    [
      [15, 0],
      [35, 0],
      [65, 0],
    ],
  ],
  [
    'vertical',
    { padding: { top: 4, bottom: 1 } },
    [55, 75],
    [
      [0, -9],
      [0, -29],
      [0, -59],
    ],
  ],
  [
    'grid',
    { resize: false },
    [55, 7],
    [
      [5, -5],
      [25, -10],
      [15, -40],
    ],
  ],
])('places children in a %s layout', (direction, settings, size, expected) => {
  const parent = node('parent', { width: 55, height: 7, anchorX: 0, anchorY: 1 });
  for (const side of [10, 20, 30]) parent.add(box(side, side));
  const layout = parent.attach(Layout, { direction, spacingX: 5, spacingY: 5, ...settings });
  layout.updateLayout();
  expect([parent.width, parent.height]).toEqual(size);
  expect(places(parent)).toEqual(expected);
});

it('follows its children before the frame is drawn, even through layouts within layouts', () => {
  const inner = node('inner', {}, box(10, 10), box(10, 10), box(10, 10));
  inner.attach(Layout);
  const outer = node('outer', {}, inner, box(10, 10));
  outer.attach(Layout);
  show(outer);
  const widthAfter = (change: () => void) => {
    change();
    advance(FRAME);
    return outer.width;
  };
  const [a, b] = inner.children as [Node, Node];
  expect(widthAfter(() => {})).toBe(40);
  expect(widthAfter(() => a.destroy())).toBe(30);
  expect(widthAfter(() => (b.active = false))).toBe(20);
  expect(widthAfter(() => (b.width = 50))).toBe(20);
  expect(widthAfter(() => (b.active = true))).toBe(70);
});

it('holds a node to the edges of its parent and of the visible area as they change', () => {
  const inner = box(20, 20);
  inner.attach(Align, { right: 5, centerY: 1 });
  const stretched = node('bar', { x: 33, height: 50 }, inner);
  stretched.attach(Align, { to: 'view', left: 10, right: 30, top: 0 });
  show(node('moved', { x: 100 }, stretched));
  const look = () => [stretched.worldBox.x, stretched.width, stretched.worldBox.y, inner.x, inner.y];
  expect(look()).toEqual([10, 1240, 670, 605, 1]);
  view.fit({ width: 1600, height: 720 });
  const wide = look();
  view.fit({ width: 1280, height: 720 });
  expect(wide).toEqual([10, 1560, 670, 765, 1]);
});
