import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import {
  Component,
  ease,
  FOREVER,
  loop,
  Node,
  type Seconds,
  scenes,
  type Tween,
  tween,
  tweens,
} from '#engine';

const frames = (seconds: Seconds) => {
  for (let i = 0; i < Math.round(seconds * 60); i++) loop.step(1000 / 60);
};
const card = (name = 'card') => scenes.current.child('Canvas')!.add(new Node(name));

beforeEach(() => scenes.run('Test', () => new Node('Canvas')));
afterEach(() => tweens.stopAll());

it('moves numbers to a goal or by a difference, and mixes colours by channel', () => {
  const a = Object.assign(card(), { x: 10, angle: 30, color: 0xff0080 });
  tween(a).to(1, { x: 110, color: 0x00ff80 }, ease.quadIn).by(0.5, { angle: 360, x: -10 }).start();
  frames(0.5);
  expect([Math.round(a.x), a.color]).toEqual([35, 0xbf4080]);
  frames(0.5);
  expect([a.x, a.angle, a.color]).toEqual([110, 30, 0x00ff80]);
  frames(0.5);
  expect([a.x, a.angle, tweens.count]).toEqual([100, 390, 0]);
});

it.each<[string, (t: Tween<Node>) => Tween, number]>([
  ['a jump', (t) => t.jumpTo(1, { x: 100, y: 0 }, 40, 2), 40],
  ['a hop by a distance', (t) => t.jumpBy(1, { x: 100, y: 0 }, 15), 11.25],
  [
    'a curve',
    (t) =>
      t.curveTo(
        1,
        [
          { x: 0, y: 40 },
          { x: 100, y: 40 },
        ],
        { x: 100, y: 0 },
      ),
    22.5,
  ],
])('makes the arc of %s', (_name, way, height) => {
  const a = card();
  way(tween(a)).start();
  frames(0.25);
  expect(a.y).toBeCloseTo(height, 9);
  frames(0.75);
  expect([a.x, a.y]).toEqual([100, 0]);
});

it('carries left-over time into the next step, into the next round and into a tween that a step starts', () => {
  const a = card();
  tween(a)
    .repeat(100, tween(a).by(0.01, { x: 1 }))
    .start();
  let ticks = 0;
  const tick = () =>
    void tween(a)
      .by(0.01, { y: 1 })
      .call(() => ++ticks < 100 && tick())
      .start();
  tick();
  frames(0.5);
  expect([Math.round(a.x), Math.round(a.y)]).toEqual([50, 50]);
  frames(0.5 + 1 / 60);
  expect([Math.round(a.x), ticks, tweens.count]).toEqual([100, 100, 0]);
});

it('waits for the last of parallel steps, and tells a step how far it has come', () => {
  const [a, b] = [card('a'), card('b')];
  const shares: number[] = [];
  const log: string[] = [];
  tween(a)
    .parallel(
      tween(b)
        .to(0.2, { x: 5 })
        .call(() => log.push('b')),
      tween(a)
        .progress(4 / 60, (share) => shares.push(share))
        .call(() => log.push('a')),
    )
    .call(() => log.push('done'))
    .start();
  frames(0.2);
  expect([shares, log]).toEqual([
    [0.25, 0.5, 0.75, 1],
    ['a', 'b', 'done'],
  ]);
});

it('can be started again and be a part of several others at once', () => {
  const a = Object.assign(card(), { x: 0 });
  const hop = tween(a).by(0.1, { x: 10 });
  hop.start();
  frames(0.1);
  hop.start();
  frames(0.1);
  expect(a.x).toBe(20);
  tween(a).append(hop).append(hop).start();
  frames(0.2);
  expect(a.x).toBe(40);
  const light = Object.assign(card('light'), { opacity: 0 });
  tween(light).blink(2).set({ active: false }).start();
  frames(1.5);
  expect(light.opacity).toBeCloseTo(255, 9);
  frames(0.5);
  expect([light.opacity, light.active]).toEqual([0, false]);
});

class Meter extends Component {
  fill = 0;
}

it('stands still while its node is inactive or off the tree, or its component is disabled', () => {
  const a = card();
  const meter = a.attach(Meter);
  tween(a).to(1, { x: 60 }).start();
  tween(meter).to(1, { fill: 60 }).start();
  frames(0.1);
  a.active = false;
  frames(0.5);
  a.active = true;
  meter.enabled = false;
  frames(0.1);
  a.remove();
  frames(0.5);
  expect([a.x, meter.fill, tweens.count].map(Math.round)).toEqual([12, 6, 2]);
});

it.each<[string, (a: Node) => void]>([
  ['the node is destroyed', (a) => a.destroy()],
  ['it is stopped by its tag', () => tweens.stopTag(1232)],
  ['it is stopped by its target', (a) => tweens.stopTarget(a)],
  ['all are stopped', () => tweens.stopAll()],
  ['the scene changes', () => scenes.run('', () => new Node('Canvas'))],
])('runs no later step once %s, even within a frame', (_name, end) => {
  const a = card();
  const later = vi.fn();
  tween(a)
    .tag(1232)
    .call(() => end(a))
    .call(later)
    .start();
  tween(a)
    .tag(1232)
    .parallel(tween(card('other')).call(later).delay(0).call(later))
    .start();
  frames(0.1);
  expect([later.mock.calls.length, tweens.count]).toEqual([0, 0]);
});

it('survives a failing task and an endless round that takes no time', () => {
  const report = vi.spyOn(loop, 'report').mockImplementation(() => {});
  const a = card();
  const rounds = vi.fn();
  const fails = () => {
    throw new Error('broken');
  };
  tween(a).call(fails).set({ x: 5 }).repeat(FOREVER, tween(a).call(rounds)).start();
  frames(0.1);
  expect([report.mock.calls.length, a.x, rounds.mock.calls.length]).toEqual([1, 5, 6]);
  report.mockRestore();
});
