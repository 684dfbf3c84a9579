import { beforeEach, expect, it, vi } from 'vitest';
import { Align, bindings, Label, type Node, node, tweens } from '#engine';
import { advance, show } from '#src/headless/testing';
import { VMLabel } from '../../fromework/mvvm/VMLabel';
import { bonusAni, coinAni } from './coinAni';

let top: Node;
let window: Node;
let coin: Node;
let glow: Node;
const done = vi.fn();

function amount(name: string, path: string): Node {
  const label = node(name).attach(Label, { text: '{{0}}{{1}}' });
  return label.node.attach(VMLabel, { watchPathArr: ['Language.MoneySymbol', path] }).node;
}

beforeEach(() => {
  done.mockReset();
  bindings.add('Language', { MoneySymbol: '₹' });
  bindings.add('wallet', { total: 10, bonus: 5 });
  const cash = node('UserCash', { x: 20 }, amount('Cash', 'wallet.total'));
  const bonus = node('UseBonus', {}, amount('Bonus', 'wallet.bonus'));
  const parts = [cash, bonus, node('VIPButton'), node('light', { active: false })];
  const wallet = node('UserView', { y: 200 }, ...parts);
  wallet.attach(Align, { left: 0 });
  coin = node('jingbi', { x: 50, active: false });
  glow = node('light', { active: false });
  window = node('Reward', { x: 10 }, coin, glow);
  top = node('TopLayer', {}, window);
  show(node('UILayer', {}, node('LobbyView', { width: 600 }, wallet)), top);
});

const flight = () => top.child('CoinFlight');
const flying = () => flight()?.children.filter((c) => c.name === 'jingbi' && c.active) ?? [];

it('flies 18 coins to the wallet while their window is hidden, and leaves nothing behind', () => {
  advance(0.1);
  window.active = false;
  coinAni(coin, glow, top, done);
  bindings.set('wallet.total', 60);
  const wallet = flight()!.child('UserView')!;
  expect([wallet.x, wallet.y, wallet.child('VIPButton')?.active]).toEqual([-300, 200, false]);
  advance(0.68);
  const [first] = flying();
  expect(Math.hypot(first!.x - (20 + 150 - 300), first!.y - 200)).toBeLessThan(30);
  expect(wallet.child('light')?.active).toBe(false);
  advance(0.1);
  expect(wallet.child('light')?.active).toBe(true);
  expect(wallet.find('UserCash/Cash')?.get(Label)?.text).toBe('₹60');
  expect(done).not.toHaveBeenCalled();
  advance(0.8);
  expect([done.mock.calls.length, top.children, tweens.count]).toEqual([1, [window], 0]);
});

it('counts up the balance with the currency sign of the money mode', () => {
  bindings.add('Language', { MoneySymbol: 'Gold ' });
  advance(0.1);
  coinAni(coin, glow, top);
  bindings.set('wallet.total', 60);
  advance(0.05);
  expect(flight()?.find('UserView/UserCash/Cash')?.get(Label)?.text).toBe('Gold 20');
});

it('flies bonus coins to the bonus balance', () => {
  bonusAni(coin, glow, top, done);
  advance(0.68);
  expect(Math.hypot(flying()[0]!.x - (-36 - 300), flying()[0]!.y - 200)).toBeLessThan(30);
});

it('ends with the window that it came from', () => {
  coinAni(coin, glow, top, done);
  advance(0.3);
  window.destroy();
  advance(3);
  expect([done.mock.calls, top.children]).toEqual([[], []]);
});

it('is over at once if there is no wallet', () => {
  show(top);
  coinAni(coin, glow, top, done);
  expect([done.mock.calls.length, flight()]).toEqual([1, null]);
});
