import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { changes, clone, frameSource, Node, node, Sprite, type SpritePicture } from '#engine';

const coin: SpritePicture['frame'] = {
  path: 'ui/coin',
  image: 'ui.webp',
  cut: { x: 0, y: 0, width: 80, height: 60 },
  width: 40,
  height: 30,
  border: null,
};
const { get } = frameSource;
beforeEach(() => {
  frameSource.get = (path) => (path === coin.path ? coin : null);
});
afterEach(() => {
  frameSource.get = get;
  changes.clear();
});

it('gives its size to a node that has none, and leaves another as it is', () => {
  const icon = new Node('icon');
  const sprite = icon.attach(Sprite, { path: 'ui/coin' });
  expect([icon.width, icon.height]).toEqual([40, 30]);
  const panel = node('panel', { width: 300, height: 200 });
  panel.attach(Sprite, { path: 'ui/coin', mode: 'sliced' });
  expect([panel.width, panel.height]).toEqual([300, 200]);

  sprite.fit = 'own';
  icon.width = 20;
  const copy = clone(icon).get(Sprite)!;
  expect([copy.frame, copy.fit, copy.node.width]).toEqual([coin, 'own', 20]);
});

it('names a missing picture and shows nothing', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const sprite = new Node().attach(Sprite, { path: 'ui/coin' });
  sprite.path = 'ui/none';
  expect([sprite.frame, error.mock.calls]).toEqual([null, [['no picture "ui/none"']]]);
  error.mockRestore();
});

it('tells the renderer of real changes only, and of none once it has ended', () => {
  const owner = new Node();
  const sprite = owner.attach(Sprite, { mode: 'radial', fillRange: 0 });
  changes.clear();
  sprite.fillRange = 0;
  sprite.gray = false;
  expect(changes.nodes).toEqual([]);
  sprite.fillRange = -0.5;
  expect([changes.nodes, sprite.fill.range]).toEqual([[owner], -0.5]);

  sprite.enabled = false;
  expect(owner.picture).toBeNull();
  sprite.enabled = true;
  expect(owner.picture).toBe(sprite);
  sprite.destroy();
  changes.clear();
  sprite.gray = true;
  expect([owner.picture, changes.nodes]).toEqual([null, []]);
});
