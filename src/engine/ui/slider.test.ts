import { expect, it } from 'vitest';
import { Component, handler, node, ProgressBar, Slider, Sprite, touches } from '#engine';
import { show } from '#src/headless/testing';

class Screen extends Component {
  calls: number[] = [];
  onSlide(slider: Slider) {
    this.calls.push(slider.progress);
  }
}

it('follows the finger from anywhere on its track, and calls its handlers only for the finger', () => {
  const handle = node('handle', { width: 40, height: 40 });
  const track = node('track', { x: -640, y: -360, anchorX: 0, width: 200, height: 10 }, handle);
  const screen = track.attach(Screen);
  const slider = track.attach(Slider, { handle, slides: [handler(screen, 'onSlide')] });
  show(track);
  slider.progress = 0.2;
  expect([handle.x, screen.calls]).toEqual([40, []]);
  touches.begin({ x: 100, y: 20 });
  touches.move({ x: 150, y: 300 });
  touches.move({ x: 900, y: 300 });
  touches.end({ x: 900, y: 300 });
  expect(screen.calls).toEqual([0.5, 0.75, 1]);
  // a handle that is touched beside its middle does not jump
  touches.begin({ x: 190, y: 0 });
  touches.move({ x: 170, y: 0 });
  touches.end({ x: 170, y: 0 });
  expect(screen.calls.slice(3)).toEqual([0.9]);
});

it('fills a bar by its size, or by the part of its picture that shows', () => {
  const bar = node('bar', { width: 120, height: 10 });
  const plain = node('progress').attach(ProgressBar, { bar, progress: 0.25 });
  expect(bar.width).toBe(30);
  plain.progress = 7;
  expect(bar.width).toBe(120);
  const filled = node('bar', { width: 120, height: 10 });
  const sprite = filled.attach(Sprite, { mode: 'bar', fillStart: 1, fillRange: -1 });
  const backwards = node('progress').attach(ProgressBar, { bar: filled, progress: 0.25 });
  expect([filled.width, sprite.fillRange]).toEqual([120, -0.25]);
  backwards.progress = Number.NaN;
  expect(Math.abs(sprite.fillRange)).toBe(0);
});
