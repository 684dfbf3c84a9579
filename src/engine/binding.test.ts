import { beforeEach, expect, it, vi } from 'vitest';
import { bindings, type Change, Component, node } from '#engine';

let heard: [string, unknown, unknown][] = [];
const hear = ({ path, value, old }: Change) => void heard.push([path, value, old]);

beforeEach(() => {
  bindings.endWatches();
  heard = [];
  bindings.add('purse', { total: 5, plays: { 14: ['a'] } });
});

it('tells the new and the old value, even if the same value is set again', () => {
  const plays = bindings.get('purse.plays');
  bindings.watch('purse.total', hear);
  bindings.watch('purse.plays', hear);
  bindings.set('purse.total', 7);
  bindings.set('purse.total', 7);
  bindings.set('purse.plays', plays);
  expect(heard).toEqual([
    ['purse.total', 7, 5],
    ['purse.total', 7, 7],
    ['purse.plays', plays, plays],
  ]);
});

it('reads and watches below a value, with keys that begin with a digit', () => {
  bindings.watch('purse.plays.14', hear);
  expect(bindings.get('purse.plays.14.0')).toBe('a');
  bindings.set('purse.plays', { 14: ['b'] });
  expect(heard).toEqual([['purse.plays.14', ['b'], ['a']]]);
});

it('lets a tag be removed and added again under its watchers', () => {
  bindings.add('Words', { '14_1': 'win' });
  bindings.watch('Words.14_1', hear);
  bindings.remove('Words');
  expect([bindings.has('Words'), bindings.text('Words.14_1'), heard]).toEqual([false, '', []]);
  bindings.add('Words', { '14_1': 'जीत' });
  bindings.set('Words.14_1', 'win');
  expect(heard).toEqual([
    ['Words.14_1', 'जीत', undefined],
    ['Words.14_1', 'win', 'जीत'],
  ]);
});

it('gives an empty value for what is missing, and does not write to a missing record', () => {
  expect([bindings.get('no.such'), bindings.text('no.such'), bindings.number('purse.x')]).toEqual([
    undefined,
    '',
    0,
  ]);
  const line = vi.spyOn(console, 'error').mockImplementation(() => {});
  bindings.set('no.such', 1);
  expect([bindings.has('no'), line.mock.calls]).toEqual([false, [['no record for the value "no.such"']]]);
});

it('ends the watches of a component when it is destroyed', () => {
  class Amount extends Component {}
  const owner = node('amount').attach(Amount);
  bindings.watch('purse.total', hear, owner);
  bindings.set('purse.total', 1);
  owner.destroy();
  bindings.set('purse.total', 2);
  expect(heard).toEqual([['purse.total', 1, 5]]);
});
