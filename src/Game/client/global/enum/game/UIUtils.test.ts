import { beforeEach, expect, it, vi } from 'vitest';
import { assets, Button, bindings, Label, loop, node } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { advance, settled, show, useHeadless } from '#src/headless/testing';
import { PopHelper } from '../../PopHelper';
import * as UIUtils from './UIUtils';

beforeEach(() => {
  assets.forget();
  useHeadless();
});

it('disables a button with a countdown, which can start over, then restores its text', () => {
  const label = node('label').attach(Label, { text: 'Send OTP' });
  const button = node('button', {}, label).attach(Button);
  const seen = (seconds: number) => {
    advance(seconds);
    return `${label.text} ${button.interactable}`;
  };
  UIUtils.disableButton(3, button, label);
  expect([seen(0), seen(1)]).toEqual(['3 false', '2 false']);
  UIUtils.disableButton(3, button, label);
  expect([seen(0), seen(1), seen(1), seen(1)]).toEqual(['3 false', '2 false', '1 false', 'Send OTP true']);
  UIUtils.disableButton(60, button, label);
  button.node.destroy();
  advance(1);
  expect(loop.timerCount).toBe(0);
});

it.each([
  ['#590909', 0x590909, 255],
  ['#4F0C0CC8', 0x4f0c0c, 0xc8],
  ['#FFFFFFF', 0xffffff, 255],
  ['', 0x123456, 7],
])('colours a node by "%s"', (text, color, opacity) => {
  const painted = node('node', { color: 0x123456, opacity: 7 });
  UIUtils.setNodeColor(painted, text);
  expect([painted.color, painted.opacity]).toEqual([color, opacity]);
});

it.each([
  [0, 100, 5, [0, 20, 40, 60, 100]],
  [0, 3, 5, [0, 1, 3]],
  [5, 5, 3, [5]],
  [9, 2, 3, [2]],
])('rolls a number from %i to %i in %i steps', (from, to, steps, expected) => {
  expect(UIUtils.getNumberScrollAry(from, to, steps)).toEqual(expected);
});

it('returns a shaken field to its place, even if it is shaken again meanwhile', () => {
  const field = node('field', { x: 30 });
  show(field);
  const done = vi.fn();
  UIUtils.runInputTipsAction(field);
  advance(0.15);
  expect(field.x).not.toBe(30);
  UIUtils.runInputTipsAction(field, done);
  advance(0.5);
  expect([field.x, done.mock.calls.length]).toEqual([30, 1]);
});

it('covers a button while its bundle downloads, and goes on at once if the bundle is there', async () => {
  bindings.add('Language', { DOWNLOAD_DONE: 'completed', DOWNLOAD_FAILED: 'failed' });
  const tips: string[] = [];
  vi.spyOn(PopHelper.Instance, 'showTips').mockImplementation((text) => void tips.push(text));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const waits: unknown[] = [];
  EventHelper.Instance.Global.bind<object>('WAITING_SUB', ({ detail }) => waits.push(detail));
  const button = node('button', { width: 80, height: 40 });
  show(button);
  const covers: string[] = [];
  assets.use({
    prefab: async () => () => node('downTip'),
    scene: async () => undefined,
    bundle: async (name) => {
      covers.push(...button.children.map((c) => `${c.name} ${c.width} ${c.height}`));
      return name === 'NewVip' ? { prefabs: new Map(), scenes: new Map() } : undefined;
    },
  });
  const done = vi.fn();

  UIUtils.showDownTipBundleName('NewVip', button, done);
  await settled();
  expect([covers, button.children, tips]).toEqual([['downtip_122 80 40'], [], ['completed']]);
  expect([done.mock.calls, waits]).toEqual([[], []]);
  UIUtils.showDownTipBundleName('NewVip', button, done);
  expect([done.mock.calls.length, button.children, waits]).toEqual([1, [], [{ show: true }]]);

  UIUtils.showDownTip(button, ResLoader.DTGame, done);
  await settled();
  expect([covers.at(-1), button.children, done.mock.calls.length]).toEqual(['downTip 80 40', [], 2]);
  expect(tips.at(-1)).toBe('failed');
});
