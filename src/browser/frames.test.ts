import { expect, it, vi } from 'vitest';
import { loop } from '#engine';
import { runFrames } from './frames';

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
