import { expect, it, vi } from 'vitest';
import { app, audio, Button, Node, Sound, Sprite, SpriteFrame, scenes } from '#engine';
import { startClient } from '#src/headless/testing';
import { changeInteractable } from './component/changeInteractable';
import { Global, GroundState } from './Fromework';
import { EventHelper } from './global/event/EventHelper';

it('keeps the buses for the whole run, but watches only in the start scene whether the app is shown', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await startClient();
  const { Net, Global: bus } = EventHelper.Instance;
  const sound = () => audio.play(new Sound('x', 'x.mp3', 10), { loop: true });
  const first = sound();
  app.emit('hidden', undefined);
  expect([Global.Instance.GroundState, audio.isPlaying(first)]).toEqual([GroundState.HIDE, true]);
  app.emit('shown', undefined);
  expect([Global.Instance.GroundState, audio.isPlaying(first)]).toEqual([GroundState.SHOW, false]);
  scenes.run('Next', () => new Node('Canvas'));
  const second = sound();
  app.emit('shown', undefined);
  expect([audio.isPlaying(second), Net.root?.isValid, bus.root?.isValid]).toEqual([true, true, true]);
});

it('switches buttons between their own frame and their first grey one', () => {
  const [normal, a, b] = ['normal', 'a', 'b'].map(
    (path) => new SpriteFrame(path, path, { x: 0, y: 0, width: 9, height: 9 }, 9, 9, null),
  );
  const node = new Node();
  const sprite = node.attach(Sprite, { frame: normal ?? null });
  const button = node.attach(Button);
  const shown = (on: boolean, gray = a) => {
    changeInteractable(button, on, gray);
    return sprite.path;
  };
  changeInteractable(button, false);
  expect(sprite.path).toBe('normal');
  expect([shown(true), shown(false), shown(true, b), shown(false, b), shown(false, a)]).toEqual([
    'normal',
    'a',
    'normal',
    'a',
    'a',
  ]);
});
