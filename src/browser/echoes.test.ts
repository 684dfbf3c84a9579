import { expect, it } from 'vitest';
import { Button, node } from '#engine';
import { show } from '#src/headless/testing';
import { Echoes } from './echoes';

it.each([
  ['quick further taps do not press what the first has uncovered', [0, 150, 300], 0, [false, true, true]],
  ['a later tap presses what is there', [0, 400], 0, [false, false]],
  ['a tap beside the first presses what is there', [0, 150], 60, [false, false]],
])('%s', (_, times, step, expected) => {
  const close = node('close', { width: 200, height: 60 });
  const below = node('below', { width: 200, height: 60 });
  for (const button of [below, close]) button.attach(Button);
  show(node('lobby', {}, below, close));
  const taps = new Echoes();
  const heard = times.map((time, n) => {
    const at = { x: 640 + n * step, y: 360 };
    const isEcho = taps.catchEcho(at, time);
    taps.release(at);
    close.active = false;
    return isEcho;
  });
  expect(heard).toEqual(expected);
});

it('a list can be dragged again at once, even if the finger lands on another row', () => {
  const rows = [0, 1].map(() => node('row', { width: 200, height: 60 }));
  for (const row of rows) row.attach(Button);
  show(node('list', {}, ...rows));
  const taps = new Echoes();
  const from = { x: 640, y: 360 };
  taps.catchEcho(from, 0);
  taps.release({ x: 640, y: 500 });
  rows[1]!.active = false;
  expect(taps.catchEcho(from, 100)).toBe(false);
});

it('taps that go on while a table gives way to the lobby press nothing there', () => {
  const tap = (time: number) => {
    const isEcho = taps.catchEcho({ x: 640, y: 360 }, time);
    taps.release({ x: 640, y: 360 });
    return isEcho;
  };
  const open = (name: string) => {
    const button = node(name, { width: 200, height: 60 });
    button.attach(Button);
    show(button);
  };
  const taps = new Echoes();
  open('back');
  tap(0);
  open('user');
  expect([tap(700), tap(1400)]).toEqual([true, false]);
});
