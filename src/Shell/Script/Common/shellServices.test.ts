import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets, Label, Node, Prefab, ports, Sound, Sprite, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, settled, useHeadless } from '#src/headless/testing';
import { AssetsManager } from './AssetsManager';
import { BundleManager } from './BundleManager';
import { ShellData } from './ShellData';
import { ShellEventMgr } from './ShellEventMgr';
import { ShellMyHead } from './ShellMyHead';
import { SoundManager } from './SoundManager';
import { UIController } from './UIController';

let device: HeadlessPorts;
beforeEach(() => {
  device = useHeadless();
});
afterEach(() => endRun());

it('keeps one bus per scene with one listener per event, and drops it with its table', () => {
  const table = scenes.current.add(new Node());
  const bus = table.attach(ShellEventMgr);
  const second = table.attach(ShellEventMgr);
  expect([second.isValid, ShellEventMgr.Instance]).toEqual([false, bus]);
  const [first, other] = [vi.fn(), vi.fn()];
  bus.add_event_listenner('nextState', table, first);
  bus.add_event_listenner('nextState', table, other);
  bus.dispatch_event('nextState', 3);
  bus.dispatch_event('BackHall');
  expect([first.mock.calls, other.mock.calls]).toEqual([[], [[3]]]);
  table.destroy();
  advance(0.1);
  expect(ShellEventMgr.Instance).toBeNull();
});

it('plays its sounds with switches and volumes that are kept', () => {
  const sound = SoundManager.Instance;
  const playing = () => [...device.sound.playing].map(({ address, volume }) => `${address} ${volume}`);
  sound.addSound('roll', new Sound('roll', 'roll.mp3', 1));
  sound.addSound('tune', new Sound('tune', 'tune.mp3', 9));
  expect([sound.getMusicPercent(), ports().store.get('Key_Game_Music_Percent')]).toEqual(['0.5', '0.5']);
  sound.playMusic('tune');
  sound.playMusic('tune');
  const roll = sound.playEffect('roll');
  expect([playing(), roll]).toEqual([['tune.mp3 0.5', 'roll.mp3 0.5'], expect.any(Number)]);
  sound.setEffectPercent(0);
  expect([playing(), sound.getEffectPercent()]).toEqual([['tune.mp3 0.5'], '0']);
  sound.setEffectEnabled(false);
  expect(sound.playEffect('roll')).toBe(-1);
  sound.setMusicEnabled(false);
  expect(playing()).toEqual([]);
  endRun();
  SoundManager.Instance.init();
  expect([SoundManager.Instance.musicEnable, SoundManager.Instance.effectEnable]).toEqual([false, false]);
});

it('keeps what is loaded from a bundle until it is released, and gives nothing for a missing file', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  assets.use(packaged);
  const never = vi.fn();
  AssetsManager.getInstance().getPrefab('prefab/Shell/none', Prefab, never);
  const bundles = BundleManager.Instance;
  const path = 'prefab/ui/HelpView';
  const asset = await bundles.getBundleResByName('resources', path, Prefab);
  expect([asset, assets.resources.countOf(asset!)]).toEqual([expect.any(Prefab), 1]);
  expect(AssetsManager.getInstance().getRes(path, Prefab)).toBe(asset);
  await bundles.releaseRes('resources', path, Prefab);
  await expect(bundles.getBundleBySource('nowhere')).rejects.toThrow('nowhere');
  await settled();
  expect([AssetsManager.getInstance().getRes(path, Prefab), never.mock.calls]).toEqual([null, []]);
});

it('finds the nodes of a panel by name, the later one of two', () => {
  const panel = new Node('panel');
  const row = panel.add(new Node('row'));
  row.add(new Node('name'));
  const later = panel.add(new Node('name'));
  scenes.current.add(panel);
  expect(panel.attach(UIController).NodeView.get('name')).toBe(later);
});

it("shows the player's stored head, or the one of the settings", () => {
  const seat = () => {
    const node = scenes.current.add(new Node());
    const frames = ['a', 'b', 'c'] as never[];
    const myHead = node.add(new Node()).attach(Sprite);
    const Name = node.add(new Node()).attach(Label);
    node.attach(ShellMyHead, { myHead, Name, myHeads: frames });
    return [myHead.frame, Name.text];
  };
  expect(seat()).toEqual([null, '']);
  device.store.set('MyHeadidx', '2');
  expect(seat()).toEqual(['c', '']);
  Object.assign(ShellData.getInstance(), { LoginType: 2, UserName: 'Asha' });
  expect(seat()).toEqual([null, 'Asha']);
});
