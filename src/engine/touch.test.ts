import { expect, it } from 'vitest';
import { InputBlocker, node, PolygonArea, touches } from '#engine';
import { reported, show, tap } from '#src/headless/testing';

const SIZE = { width: 100, height: 100 };
const AT = { x: 640, y: 360 };

it('stops at a blocker, whether what lies behind is a sibling or a parent', () => {
  const heard: string[] = [];
  const cover = node('cover', SIZE);
  const blocker = cover.attach(InputBlocker);
  const below = node('below', SIZE);
  const panel = node('panel', SIZE, below, cover);
  for (const n of [below, panel]) n.on('touch-end', () => heard.push(n.name));
  show(panel);
  tap(AT);
  expect(heard).toEqual([]);
  blocker.enabled = false;
  tap(AT);
  expect(heard).toEqual(['below', 'panel']);
});

it('finds a node by its polygon, and none that has shrunk to nothing', () => {
  const area = node('area', SIZE);
  area.attach(PolygonArea, {
    points: [
      { x: 0, y: 0 },
      { x: 100, y: 0 },
      { x: 0, y: 100 },
    ],
  });
  let taps = 0;
  area.on('touch-end', () => taps++);
  show(area);
  for (const [x, y] of [
    [90, 5],
    [45, 45],
    [60, 60],
    [-5, 5],
  ] as const)
    tap({ x: AT.x + x, y: AT.y + y });
  expect(taps).toBe(2);
  area.scale = 0;
  tap({ x: AT.x + 5, y: AT.y + 5 });
  expect(taps).toBe(2);
});

it('cancels a touch only for nodes that lose it; a failing handler does not block the next touch', () => {
  const heard: string[] = [];
  const inner = node('inner', SIZE);
  const middle = node('middle', SIZE, inner);
  const outer = node('outer', SIZE, middle);
  for (const n of [inner, middle, outer]) {
    for (const name of ['touch-cancel', 'touch-end']) n.on(name, () => heard.push(`${n.name} ${name}`));
  }
  show(outer);
  touches.begin(AT);
  touches.steal(outer);
  touches.end(AT);
  expect(heard.splice(0)).toEqual(['inner touch-cancel', 'middle touch-cancel', 'outer touch-end']);
  inner.on('touch-end', () => {
    throw new Error('broken');
  });
  tap(AT);
  tap(AT);
  expect([reported().length, heard.length]).toEqual([2, 2]);
});
