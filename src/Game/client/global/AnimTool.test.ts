import { beforeEach, expect, it } from 'vitest';
import { assets, type Node, node, SkeletonPlayer, type Timelines } from '#engine';
import { advance, settled, show, useHeadless } from '#src/headless/testing';
import { playEmoji } from './AnimTool';

const blink = { length: 0.5, tracks: {} };
const animations: Timelines = {
  Appear: blink,
  Appear_idle: blink,
  Broken: blink,
  explode: blink,
  Explode: blink,
  PourTea: blink,
  Heart: blink,
  Hand: blink,
};
let table: Node;

beforeEach(() => {
  useHeadless();
  assets.use({
    prefab: async (path) => () => node(path).attach(SkeletonPlayer, { animations }),
    scene: async () => undefined,
    bundle: async () => undefined,
  });
  table = node('Emojis');
  show(table);
});

const thrown = () => table.children.map(({ name, x, y }) => [name, Math.round(x), Math.round(y)]);

it('throws an egg in an arc, breaks it on the target, and clears it away', async () => {
  playEmoji({ x: 0, y: 0 }, { x: 600, y: 100 }, table, 10, 1);
  await settled();
  advance(0.78);
  expect(thrown()).toEqual([['emojiSpine/JiDan', 0, 0]]);
  advance(0.15);
  const [egg] = table.children;
  expect(egg!.x).toBeGreaterThan(50);
  expect(egg!.x).toBeLessThan(550);
  expect(egg!.y).toBeGreaterThan(30);
  expect(egg!.angle).toBeGreaterThan(100);
  advance(0.4);
  expect([thrown(), egg!.angle]).toEqual([[['emojiSpine/JiDan', 600, 100]], 0]);
  advance(0.4);
  expect(thrown()).toEqual([]);
});

it.each([
  [7, 'pours beside the target, turned to it', [['emojiSpine/ShuiHu', 470, 90]], -1],
  [
    8,
    'leaves a second figure with the thrower',
    [
      ['emojiSpine/BiXin', 300, 100],
      ['emojiSpine/BiXin', 10, -20],
    ],
    1,
  ],
])('emoji %i %s', async (index, _, places, mirror) => {
  playEmoji({ x: 0, y: 0 }, { x: 300, y: 100 }, table, index, mirror);
  await settled();
  advance(1.5);
  expect([thrown(), table.children[0]?.scaleX]).toEqual([places, mirror]);
  advance(1);
  expect(thrown()).toEqual([]);
});

it('throws nothing for an emoji that does not exist', async () => {
  playEmoji({ x: 0, y: 0 }, { x: 300, y: 100 }, table, 19, 1);
  await settled();
  expect(thrown()).toEqual([]);
});
