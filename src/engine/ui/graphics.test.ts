import { expect, it } from 'vitest';
import { clone, Graphics, Mask, Node, type Paint } from '#engine';

const gold: Paint = { color: 0xffc247, alpha: 1 };

it('fills and outlines the same path, and begins a new one after that', () => {
  const pen = new Node().attach(Graphics);
  pen.rect(0, 0, 20, 10).fill(gold.color).stroke(gold.color, 2);
  pen.moveTo(0, 0).arc(0, 0, 5, 0, 180).close().fill(gold.color, 0.5);
  const box = [['box', 0, 0, 20, 10, 0]];
  expect(pen.shapes).toEqual([
    { path: box, fill: gold, line: null },
    { path: box, fill: null, line: { ...gold, width: 2 } },
    {
      path: [['move', 0, 0], ['arc', 0, 0, 5, 0, Math.PI], ['close']],
      fill: { ...gold, alpha: 0.5 },
      line: null,
    },
  ]);

  const copy = clone(pen.node).get(Graphics)!;
  pen.clear();
  expect([pen.shapes.length, copy.shapes.length]).toEqual([0, 3]);
});

it('cuts off children while the mask is enabled', () => {
  const view = new Node();
  const mask = view.attach(Mask);
  const clips = [view.clip];
  mask.shape = 'ellipse';
  clips.push(view.clip, clone(view).clip);
  mask.enabled = false;
  clips.push(view.clip, clone(view).clip);
  expect(clips).toEqual(['box', 'ellipse', 'ellipse', null, null]);
});
