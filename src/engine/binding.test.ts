import { beforeEach, expect, it, vi } from 'vitest';
import { bindings, type Change, Component, node } from '#engine';

let heard: [string, unknown, unknown][] = [];
const hear = ({ path, value, old }: Change) => void heard.push([path, value, old]);

beforeEach(() => {
  bindings.endWatches();
  heard = [];
  bindings.add('wallet', { total: 5, plays: { 14: ['a'] } });
});

it('tells the new and the old value, also of a value that is set again', () => {
  const plays = bindings.get('wallet.plays');
  bindings.watch('wallet.total', hear);
  bindings.watch('wallet.plays', hear);
  bindings.set('wallet.total', 7);
  bindings.set('wallet.total', 7);
  bindings.set('wallet.plays', plays);
  expect(heard).toEqual([
    ['wallet.total', 7, 5],
    ['wallet.total', 7, 7],
    ['wallet.plays', plays, plays],
  ]);
});

it('reads and watches below a value, with keys that begin with a digit', () => {
  bindings.watch('wallet.plays.14', hear);
  expect(bindings.get('wallet.plays.14.0')).toBe('a');
  bindings.set('wallet.plays', { 14: ['b'] });
  expect(heard).toEqual([['wallet.plays.14', ['b'], ['a']]]);
});

it('lets a tag be removed and added again under its watchers', () => {
  bindings.add('Language', { '14_1': 'win' });
  bindings.watch('Language.14_1', hear);
  bindings.remove('Language');
  expect([bindings.has('Language'), bindings.text('Language.14_1'), heard]).toEqual([false, '', []]);
  bindings.add('Language', { '14_1': 'जीत' });
  bindings.set('Language.14_1', 'win');
  expect(heard).toEqual([
    ['Language.14_1', 'जीत', undefined],
    ['Language.14_1', 'win', 'जीत'],
  ]);
});

it('answers nothing for what is missing, and writes to no record that is not there', () => {
  expect([bindings.get('no.such'), bindings.text('no.such'), bindings.number('wallet.x')]).toEqual([
    undefined,
    '',
    0,
  ]);
  const line = vi.spyOn(console, 'error').mockImplementation(() => {});
  bindings.set('no.such', 1);
  expect([bindings.has('no'), line.mock.calls]).toEqual([false, [['no record for the value "no.such"']]]);
});

it('ends the watches of a component with it', () => {
  class Amount extends Component {}
  const owner = node('amount').attach(Amount);
  bindings.watch('wallet.total', hear, owner);
  bindings.set('wallet.total', 1);
  owner.destroy();
  bindings.set('wallet.total', 2);
  expect(heard).toEqual([['wallet.total', 1, 5]]);
});
