import { beforeEach, expect, it, vi } from 'vitest';
import {
  assets,
  bindings,
  Component,
  loop,
  type Node,
  node,
  Prefab,
  registerClasses,
  scenes,
  tween,
  tweens,
} from '#engine';
import { advance, settled, show, useHeadless } from '#src/headless/testing';
import { EventHelper } from '../global/event/EventHelper';
import { UIHelper } from './UIHelper';

class Page extends Component {}
registerClasses({ Page });

let helper: UIHelper;
let top: Node;
const layers = () => ['Background', 'UILayer', 'TopLayer'].map((name) => node(name)) as [Node, Node, Node];
const names = (layer: Node | undefined) => layer?.children.map((c) => c.name);
const references = (path: string) => {
  const prefab = assets.resources.get(path, Prefab);
  return prefab ? assets.resources.countOf(prefab) : 0;
};

function enter(): void {
  const made = layers();
  show(...made);
  helper.setLayers(...made);
  top = made[2];
}
async function open(
  path: string,
  how: 'addLayer' | 'changeLayer' | 'addMaskLayer' = 'addLayer',
): Promise<Node> {
  let opened: Node | undefined;
  helper[how](path, (made) => {
    opened = made;
  });
  await settled();
  return opened ?? Promise.reject(new Error(`${path} did not open`));
}

beforeEach(() => {
  assets.forget();
  useHeadless();
  assets.use({
    prefab: async (path) => (path === 'none' ? undefined : () => node(path)),
    scene: async () => undefined,
    bundle: async () => ({ prefabs: new Map([['res/help', () => node('help')]]), scenes: new Map() }),
  });
  helper = new UIHelper();
  enter();
});

it('goes back from screen to screen', async () => {
  await open('a');
  helper.back();
  await open('b');
  await open('c');
  expect(names(helper.uiLayer)).toEqual(['a', 'b', 'c']);
  helper.back();
  expect(names(helper.uiLayer)).toEqual(['a', 'b']);

  await open('d', 'changeLayer');
  helper.back();
  expect([names(helper.uiLayer), references('a')]).toEqual([['d'], 0]);
  await open('e');
  helper.back();
  expect(names(helper.uiLayer)).toEqual(['d']);
});

it('takes a panel along to the next scene if asked to, and can close it there', async () => {
  const [page, other] = [await open('page', 'addMaskLayer'), await open('other', 'addMaskLayer')];
  helper.outlast(page);
  for (let scene = 0; scene < 2; scene++) enter();
  expect([names(top), other.isValid, helper.isOpenMaskLayer('page')]).toEqual([['page'], false, true]);
  helper.removeMaskLayer(page);
  enter();
  expect([names(top), references('page')]).toEqual([[], 0]);
});

it('loads a replaced screen again when the player goes back to it', async () => {
  helper.changeLayer('a');
  helper.changeLayer('b');
  await settled();
  helper.back();
  await settled();
  expect([names(helper.uiLayer), references('a'), references('b')]).toEqual([['a'], 1, 0]);
});

it('knows its panels by path, the latest first', async () => {
  const [first, second] = [await open('shop', 'addMaskLayer'), await open('shop', 'addMaskLayer')];
  expect(helper.getMaskLayer('shop')).toBe(second);
  expect(references('shop')).toBe(2);
  helper.removeMaskLayer(second);
  expect(helper.getMaskLayer('shop')).toBe(first);
  expect(references('shop')).toBe(1);
  helper.removeMaskLayer(first);
  expect([helper.isOpenMaskLayer('shop'), references('shop')]).toEqual([false, 0]);
});

it('opens panels of loaded bundles, with a component by name', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const config = { prefab: 'res/help', clsname: 'Page' };
  const loaded = vi.fn();
  helper.addMaskLayerBundle2('DTGame', config, loaded);
  helper.SetSubBundle('DTGame');
  await settled();
  helper.addMaskLayerBundle2('DTGame', config, loaded);
  helper.addMaskLayerBundle2('DTGame', { prefab: 'res/help' }, loaded);
  helper.addMaskLayerBundle('DTGame', 'res/help', loaded, 50);
  await settled();
  const [[page], [plain]] = loaded.mock.calls as [[Node], [Node]];
  expect([loaded.mock.calls.length, page.get(Page)?.isValid, plain.zIndex]).toEqual([2, true, 50]);
  expect(log).toHaveBeenCalledWith('error config ============={"prefab":"res/help"}');
});

it('shows nothing of what cannot be loaded, or has no component', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const loaded = vi.fn();
  helper.addMaskLayer('none', loaded);
  helper.addMaskLayer2({ prefab: 'page', clsname: 'Nowhere' }, loaded);
  await settled();
  expect([loaded.mock.calls, names(top), references('page')]).toEqual([[], [], 0]);
});

it('closes what was open when the next scene begins', async () => {
  await open('screen');
  const panel = await open('shop', 'addMaskLayer');
  scenes.current.destroy();
  enter();
  expect([panel.isValid, references('screen'), references('shop'), helper.isOpenMaskLayer('shop')]).toEqual([
    false,
    0,
    0,
    false,
  ]);
  await open('a');
  helper.back();
  expect(names(helper.uiLayer)).toEqual(['a']);
});

it('does not open a panel that was requested in an earlier scene', async () => {
  helper.addMaskLayer('late');
  enter();
  await settled();
  expect([names(top), references('late')]).toEqual([[], 0]);
});

it('when given the same layers again, closes its panels but keeps what the scene put there', async () => {
  const made = layers();
  show(...made);
  const [bg, ui, mask] = made;
  mask.add(node('marquee'));
  helper.setLayers(bg, ui, mask);
  await open('shop', 'addMaskLayer');
  helper.setLayers(bg, ui, mask);
  expect([names(mask), references('shop')]).toEqual([['marquee'], 0]);
  expect((await open('screen')).parent).toBe(ui);
});

it('leaves nothing of a panel that was opened and closed a hundred times', async () => {
  class Busy extends Component {
    override onEnable(): void {
      EventHelper.Instance.Global.bind('busy', this.hear, this);
      bindings.watch('user.name', this.hear, this);
      scenes.stage.on('busy', this.hear, this);
      this.schedule(this.hear, 0.1);
      tween(this.node).by(9, { x: 1 }).start();
    }
    readonly hear = () => void heard++;
  }
  let heard = 0;
  assets.use({
    prefab: async () => () => node('panel', {}, node('inner')).attach(Busy),
    scene: async () => undefined,
    bundle: async () => undefined,
  });
  advance(0.1);
  const timers = loop.timerCount;
  for (let n = 0; n < 100; n++) {
    const panel = await open('busy', 'addMaskLayer');
    advance(0.05);
    helper.removeMaskLayer(panel);
  }
  heard = 0;
  EventHelper.Instance.Global.emit('busy');
  bindings.add('user', { name: 'x' });
  scenes.stage.emit('busy');
  advance(1);
  expect([heard, names(top), references('busy'), tweens.count, loop.timerCount - timers]).toEqual([
    0,
    [],
    0,
    0,
    0,
  ]);
});
