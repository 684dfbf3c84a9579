import { expect, it, vi } from 'vitest';
import { Node, node, Prefab, tweens } from '#engine';
import { advance, show } from '#src/headless/testing';
import { Flights } from './Flights';

const HERE = { x: 0, y: 0 };
const there = { to: { x: 100, y: 50 }, duration: 1 };

it('shows a limited number of pieces: a new one lands the oldest early, and each is reused', () => {
  const make = vi.fn(() => new Node('Chip'));
  const table = node('Table');
  const flights = table.attach(Flights, { piece: new Prefab('Chip', make), most: 3 });
  show(table);
  const landed: string[] = [];
  const first = flights.lay(HERE);
  flights.fly(first, there, () => landed.push('first'));
  for (const name of ['second', 'third']) flights.fly(flights.lay(HERE), there, () => landed.push(name));
  advance(0.5);
  expect([first.x, first.y].map(Math.round)).toEqual([50, 25]);
  flights.fly(flights.lay(HERE), there, () => landed.push('fourth'));
  expect([landed, table.children.length]).toEqual([['first'], 3]);
  advance(0.6);
  expect(landed).toEqual(['first', 'second', 'third']);

  flights.clear();
  advance(1);
  expect([landed.length, table.children, tweens.count]).toEqual([3, [], 0]);
  for (let n = 0; n < 3; n++) flights.lay(HERE);
  expect(make).toHaveBeenCalledTimes(3);
});
