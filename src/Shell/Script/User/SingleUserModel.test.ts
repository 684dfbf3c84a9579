import { beforeEach, expect, it, vi } from 'vitest';
import { bindings, ports } from '#engine';
import { endRun } from '#src/engine/restart';
import { useHeadless } from '#src/headless/testing';
import { SingleUserModel } from './SingleUserModel';

beforeEach(() => {
  useHeadless();
  endRun();
});
const model = () => SingleUserModel.Instance;

it('keeps coins to two decimals, even below 0', () => {
  bindings.set('SingleUser.money', model().money);
  model().subMoney(model().money - 99.99);
  model().addMoney(50);
  expect(model().money).toBe(149.99);
  model().subMoney(200.1);
  expect(model().money).toBe(-50.11);
});

it('brings the stored player back, with whole coins, and begins anew from what cannot be read', () => {
  const { store } = ports();
  store.set('broken', '{');
  model().init('broken', 'Asha');
  model().subMoney(model().money - 99.99);
  endRun();
  model().init('broken', 'Kim');
  expect([bindings.get('SingleUser.name'), model().money]).toEqual(['Asha', 99]);
  const id = model().getGuestID();
  expect(id).toMatch(/^Guest_\d{6}$/);
  expect(model().getGuestID()).toBe(id);
});

it.each([
  [0, [0, 0, 1, 2, 1]],
  [0.999, [29, 29, 29, 29, 29]],
])('names all opponents by one random number, %d', (draw, places) => {
  const names = ['', '2', '3', '4', '5'].map((n) => `SingleUser.otherName${n}`);
  const all = Array.from({ length: 30 }, (_, i) => {
    vi.spyOn(ports(), 'random').mockReturnValue((i + 0.5) / 30);
    model().setOtherName();
    return bindings.get(names[0]!);
  });
  vi.spyOn(ports(), 'random').mockReturnValue(draw);
  model().setOtherName();
  expect(names.map((path) => all.indexOf(bindings.get(path)))).toEqual(places);
});
