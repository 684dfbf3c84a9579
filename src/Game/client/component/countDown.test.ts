import { expect, it, vi } from 'vitest';
import { Label, loop, node, ports } from '#engine';
import { advance, useHeadless } from '#src/headless/testing';
import { countDown } from './countDown';

it('counts down to 0 by the clock, even if the phone has slept, and stops with its component', () => {
  useHeadless();
  const label = node('time').attach(Label);
  const seen: number[] = [];
  const see = (left: number) => void seen.push(left);
  countDown(label, 60, see);
  advance(2);
  loop.step(30_000);
  expect([seen.slice(0, 3), seen.at(-1)]).toEqual([[60, 59, 58], 28]);
  countDown(label, 3, see);
  seen.length = 0;
  loop.step(10_000);
  advance(5);
  expect([seen, loop.timerCount]).toEqual([[0], 0]);

  countDown(label, -5, see);
  expect([seen, loop.timerCount]).toEqual([[0, 0], 0]);
  countDown(label, 60, see);
  label.node.destroy();
  advance(3);
  expect([seen, loop.timerCount]).toEqual([[0, 0, 60], 0]);
});

it("goes on when the phone's clock is set back", () => {
  const seen: number[] = [];
  countDown(node('time').attach(Label), 20, (left) => seen.push(left));
  advance(2);
  const { now } = ports();
  vi.spyOn(ports(), 'now').mockImplementation(() => now() - 600_000);
  advance(3);
  expect(seen).toEqual([20, 19, 18, 18, 17, 16]);
});
