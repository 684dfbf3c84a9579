import { expect, it, vi } from 'vitest';
import { node, tweens } from '#engine';
import { advance, show } from '#src/headless/testing';
import { MoneyAction } from './MoneyAction';

it('flies the given number of coins, the nearest first, and calls back when the last has arrived', () => {
  const home = node('Table');
  const action = home.attach(MoneyAction, { MoneyNode: node('coin') });
  show(home);
  const done = vi.fn();
  action.playAnimation(30, { x: 0, y: 0 }, { x: 500, y: 0 }, undefined, done);
  expect(home.children.length).toBe(30);
  advance(0.12);
  const far = home.children.map(({ x, y }) => Math.hypot(500 - x, y));
  expect(far[0]).toBeGreaterThan(300);
  expect(far).toEqual(far.toSorted((a, b) => a - b));
  advance(0.75);
  expect(home.children.length).toBeLessThan(15);
  expect(done).not.toHaveBeenCalled();
  advance(0.2);
  expect([home.children.length, done.mock.calls.length, tweens.count]).toEqual([0, 1, 0]);
});
