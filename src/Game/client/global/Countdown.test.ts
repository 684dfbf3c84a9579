import { afterEach, expect, test } from 'vitest';
import { loop } from '#engine';
import * as Countdown from './Countdown';

let log: (boolean | number)[] = [];
const note = (value: boolean | number) => void log.push(value);
const pass = (seconds: number) => {
  for (let i = 0; i < seconds; i++) loop.step(1000);
};

afterEach(() => {
  Countdown.clear();
  log = [];
});

test.each([
  { from: 3, calls: [2, 1, true, 0] },
  { from: 0, calls: [false, -1] },
  { from: -99, calls: [-100, -101, -102, -103, -104] },
])('reports the seconds, and the end if any, in order when it starts from $from', ({ from, calls }) => {
  Countdown.creat(from, note, note);
  pass(5);
  expect(log).toEqual(calls);
});

test('a countdown that is ended early completes once, even if its own callback ends it again', () => {
  const tag = Countdown.creat(10, (done) => {
    note(done);
    Countdown.deleta(tag, false);
  });
  Countdown.deleta(tag);
  Countdown.deleta(tag, false);
  Countdown.creat(10, note);
  Countdown.clear();
  pass(11);
  expect(log).toEqual([true, false]);
});
