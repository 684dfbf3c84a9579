import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import {
  ArmatureDisplay,
  ClipPlayer,
  clone,
  FOREVER,
  frameSource,
  loop,
  Node,
  node,
  type Seconds,
  SkeletonPlayer,
  Sprite,
  scenes,
  type Timelines,
} from '#engine';

const chest: Timelines = {
  open: {
    length: 1,
    tracks: {
      lid: { angle: { 0: 0, 0.5: [90, 'quadIn'] }, y: { 0: 0, 0.5: 40 } },
      glow: { opacity: { 0.5: 0, 1: 200 }, color: { 0: 0xff0000, 1: 0x0000ff }, scale: { 0: 1, 1: 3 } },
      face: { frame: { 0: 'shut', 0.5: 'open' }, zIndex: { 0: -1, 0.5: 7 } },
    },
    events: [0.75],
  },
  shake: { length: 0.5, times: 2, tracks: { lid: { x: { 0: 0, 0.25: 8, 0.5: 0 } } } },
};
const { get } = frameSource;
const frame = { image: '', cut: { x: 0, y: 0, width: 9, height: 9 }, width: 9, height: 9, border: null };
const frames = (seconds: Seconds) => {
  for (let i = 0; i < Math.round(seconds * 60); i++) loop.step(1000 / 60);
};
const figure = () =>
  node(
    'chest',
    {},
    node('lid', { x: 5, y: 10, angle: 10 }),
    node('glow', { scaleX: -0.5, scaleY: 0.5, opacity: 30 }),
    node('face'),
  );
let root: Node;
const lid = () => root.child('lid')!;
let log: string[];
const says = (text: string) => () => void log.push(text);

beforeEach(() => {
  log = [];
  frameSource.get = (path) => ({ ...frame, path });
  root = figure();
  root.child('face')!.attach(Sprite, { path: 'shut' });
  scenes.run('Test', () => node('Canvas', {}, root));
});
afterEach(() => {
  frameSource.get = get;
});

it('moves, turns, scales, fades, tints, sorts and swaps the nodes by their keys', () => {
  const display = root.attach(ArmatureDisplay, { animations: chest });
  display.play('open');
  const look = () => {
    const [glow, face] = [root.child('glow')!, root.child('face')!];
    return [
      [lid().x, lid().y, lid().angle],
      [glow.scaleX, glow.scaleY, glow.opacity, glow.color],
      [face.get(Sprite)?.path, face.zIndex],
    ].map((values) => values.map((v) => (typeof v === 'number' ? Math.round(v * 100) / 100 : v)));
  };
  expect(look()).toEqual([
    [5, 10, 10],
    [-0.5, 0.5, 0, 0xff0000],
    ['shut', -1],
  ]);
  frames(0.25);
  expect(look()).toEqual([
    [5, 30, 32.5],
    [-0.75, 0.75, 0, 0xbf0040],
    ['shut', -1],
  ]);
  frames(0.75);
  expect(look()).toEqual([
    [5, 50, 100],
    [-1.5, 1.5, 200, 0x0000ff],
    ['open', 7],
  ]);
  display.toSetupPose();
  expect(look()).toEqual([
    [5, 10, 10],
    [-0.5, 0.5, 30, 0xffffff],
    ['shut', 0],
  ]);
});

it('plays as often as asked, at its time scale, and tells of the first event and of the end', () => {
  const display = root.attach(ArmatureDisplay, { animations: chest, timeScale: 2 });
  display.onceEvent(says('event'));
  display.play('open', 2, says('opened'));
  frames(0.35);
  expect(log).toEqual([]);
  frames(0.05);
  expect(log).toEqual(['event']);
  frames(0.55);
  display.onceEvent(says('no event but the end'));
  expect(log).toEqual(['event']);
  frames(0.05);
  display.play('shake', undefined, says('shaken'));
  frames(0.45);
  expect(log).toEqual(['event', 'no event but the end', 'opened']);
  frames(0.05);
  expect(log.at(-1)).toBe('shaken');
});

it('names a missing animation or node in one line, and completes all the same', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const display = root.attach(ArmatureDisplay, {
    animations: { lost: { length: 0.1, tracks: { hinge: { x: { 0: 1 } } } } },
  });
  display.onceEvent(says('event'));
  display.play('none', FOREVER, () => {
    says('end')();
    display.play('lost', 1, says('end'));
  });
  expect(log).toEqual([]);
  frames(0.2);
  expect(log).toEqual(['event', 'end', 'end']);
  expect(error.mock.calls).toEqual([
    ['no animation "none" on "chest"'],
    ['no node "hinge" on "chest" for the animation "lost"'],
  ]);
  error.mockRestore();
});

it('takes pictures into its slots and shows one armature of several', () => {
  const cup = node('cup', {}, node('plain', {}, node('die')), node('gold', {}, node('die')));
  root.add(cup);
  const display = cup.attach(ArmatureDisplay, {
    animations: { roll: { length: 1, tracks: { die: { y: { 0: 0, 1: 40 } } } } },
  });
  display.armature = 'gold';
  display.play('roll');
  const face = display.slot('die')!.add(new Node('face'));
  frames(1);
  expect(cup.children.map((c) => [c.name, c.active, c.child('die')!.y])).toEqual([
    ['plain', false, 0],
    ['gold', true, 40],
  ]);
  expect([face.parent, display.slot('tz1')]).toEqual([cup.find('gold/die'), null]);
});

it('queues animations, pauses, and begins each with everything at rest', () => {
  const player = root.attach(SkeletonPlayer, { animations: chest });
  player.play('open', true, says('opened'));
  frames(1.5);
  player.queue('shake', false, says('shaken'));
  player.paused = true;
  frames(1);
  player.paused = false;
  frames(0.4);
  expect([log, lid().angle]).toEqual([[], 100]);
  frames(0.1);
  expect([log, lid().angle]).toEqual([['opened'], 10]);
  frames(0.25);
  expect(lid().x).toBeCloseTo(13, 9);
  frames(0.25);
  expect([log, lid().x]).toEqual([['opened', 'shaken'], 5]);
});

it('plays a clip by itself, on the node too, and reports it finished', () => {
  const panel = node('panel', { x: 100 });
  const slide: Timelines = { in: { length: 0.5, tracks: { '.': { x: { 0: -60, 0.5: 0 } } } } };
  panel.attach(ClipPlayer, { animations: slide, autoplay: 'in' });
  panel.on('finished', (e) => log.push(`${e.name} ${e.detail}`));
  root.add(panel);
  expect(panel.x).toBe(40);
  frames(0.25);
  panel.x = 200; // moved by its screen meanwhile
  frames(0.25);
  expect([panel.x, log]).toEqual([200, ['finished in']]);
});

it('stands still while inactive, ends with its node, and is copied in its pose at rest', () => {
  const player = root.attach(SkeletonPlayer, { animations: chest });
  player.play('open', false, says('opened'));
  frames(0.5);
  const copy = clone(root);
  expect([Math.round(lid().y), copy.child('lid')!.y]).toEqual([50, 10]);
  root.active = false;
  frames(1);
  root.active = true;
  expect(player.node.child('glow')!.opacity).toBeCloseTo(0, 9);
  player.onceEvent(() => root.destroy());
  frames(1);
  expect(log).toEqual([]);
});
