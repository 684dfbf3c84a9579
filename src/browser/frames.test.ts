import { expect, it, vi } from 'vitest';
import { loop } from '#engine';
import { runFrames, watchVisibility } from './frames';

it.each([
  [30, 30],
  [60, 60],
  [75, 60],
  [90, 60],
  [120, 60],
  [144, 60],
])('on a display of %d Hz runs %d frames a second, and loses no time', (hertz, expected) => {
  let show: FrameRequestCallback = () => {};
  vi.stubGlobal('requestAnimationFrame', (callback: FrameRequestCallback) => {
    show = callback;
  });
  vi.spyOn(performance, 'now').mockReturnValue(0);
  const passed: number[] = [];
  vi.spyOn(loop, 'step').mockImplementation((time) => void passed.push(time));
  runFrames();
  for (let n = 1; n <= hertz * 10; n++) show((n * 1000) / hertz);
  expect(Math.round(passed.length / 10)).toBe(expected);
  expect(passed.reduce((sum, time) => sum + time, 0)).toBeCloseTo(10_000, -2);
  vi.unstubAllGlobals();
});

it.each([
  ['a sleep that stops the clock of frames', 1000, 36_000_000],
  ['a date that is set back meanwhile', 5000, -86_400_000],
])('counts all the time that the player was away, despite %s', (_, frames, date) => {
  const document = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('document', document);
  vi.stubGlobal('addEventListener', () => {});
  vi.stubGlobal('requestAnimationFrame', () => {});
  const [clock, today] = [vi.spyOn(performance, 'now').mockReturnValue(0), vi.spyOn(Date, 'now')];
  const slept = vi.spyOn(loop, 'sleep').mockReturnValue();
  const begun = today.mockReturnValue(Date.UTC(2026, 0, 15))();
  runFrames();
  watchVisibility();
  for (const hidden of [true, false]) {
    document.hidden = hidden;
    document.dispatchEvent(new Event('visibilitychange'));
    clock.mockReturnValue(frames);
    today.mockReturnValue(begun + date);
  }
  expect(slept).toHaveBeenCalledWith(Math.max(frames, date));
  vi.unstubAllGlobals();
});
