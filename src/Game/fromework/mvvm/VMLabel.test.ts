import { beforeEach, expect, it } from 'vitest';
import { bindings, Label, node } from '#engine';
import { advance, show } from '#src/headless/testing';
import { VMLabel } from './VMLabel';

let label: Label;
const wallet = { total: 12.5, name: 'A' };

beforeEach(() => {
  bindings.add('Language', { MoneySymbol: '₹' });
  bindings.add('wallet', { ...wallet });
  label = node('Cash').attach(Label, { text: '{{0}}{{1}} {{2}}' });
  label.node.attach(VMLabel, { watchPathArr: ['Language.MoneySymbol', 'wallet.total', 'wallet.name'] });
  show(label.node);
});

/** The texts of the next tenths of a second, until the text stays the same. */
function steps(): string[] {
  const seen = [];
  advance(0.05);
  for (let last = ''; last !== label.text; advance(0.1)) seen.push((last = label.text));
  return seen;
}

it.each([
  [12.5, 20.25, ['₹14.05', '₹15.6', '₹17.15', '₹18.7', '₹20.25', '₹20.25 A']],
  [10, 17, ['₹11', '₹12', '₹13', '₹14', '₹15', '₹17', '₹17 A']],
  [1, 2, ['₹1', '₹2 A']],
  [20, 15, ['₹15 A']],
  ['8', '8', ['₹8 A']],
])('counts from %s to %s', (from, to, shown) => {
  bindings.add('wallet', { ...wallet, total: from });
  steps();
  bindings.set('wallet.total', to);
  expect(steps()).toEqual(shown);
});

it('counts up gold as well, with its symbol', () => {
  bindings.add('Language', { MoneySymbol: 'Gold ' });
  bindings.set('wallet.total', 17.5);
  expect(steps()[0]).toBe('Gold 13.5');
});

it('shows a new text without delay, and ends at the latest of several values', () => {
  bindings.set('wallet.total', 100);
  advance(0.25);
  bindings.set('wallet.name', 'B');
  expect(label.text).toBe('₹100 B');
  bindings.set('wallet.total', 200);
  bindings.set('wallet.total', 150);
  advance(1);
  expect(label.text).toBe('₹150 B');
});

it('shows a single value without counting', () => {
  const plain = node('Plain').attach(Label);
  plain.node.attach(VMLabel, { watchPath: 'wallet.total' });
  show(plain.node);
  expect(plain.text).toBe('12.5');
  bindings.set('wallet.total', 99);
  expect(plain.text).toBe('99');
});
