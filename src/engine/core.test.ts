import { afterEach, expect, it, vi } from 'vitest';
import {
  Component,
  clone,
  EventTable,
  type Handler,
  handler,
  loop,
  Node,
  node,
  registerClasses,
  type Seconds,
  scenes,
  script,
  touches,
  view,
} from '#engine';

const FRAME = 1000 / 60;
const frames = (seconds: Seconds) => {
  for (let i = 0; i < Math.round(seconds * 60); i++) loop.step(FRAME);
};

let log: string[] = [];
class Probe extends Component {
  override preload() {
    log.push(`preload ${this.node.name}`);
  }
  override onLoad() {
    log.push(`load ${this.node.name}`);
  }
  override onEnable() {
    log.push(`enable ${this.node.name}`);
  }
  override start() {
    log.push(`start ${this.node.name}`);
  }
  override onDisable() {
    log.push(`disable ${this.node.name}`);
  }
  override onDestroy() {
    log.push(`destroy ${this.node.name}`);
  }
}
const probe = (name: string, ...children: Node[]) => {
  const made = node(name, {}, ...children);
  made.attach(Probe);
  return made;
};
const run = (...children: Node[]) => {
  const canvas = node('Canvas', {}, ...children);
  scenes.run('Test', () => canvas);
  return canvas;
};

afterEach(() => {
  scenes.run('', () => new Node('Canvas'));
  log = [];
});

it('loads a new subtree step by step, inside the add call, and starts it with the next frame', () => {
  const canvas = run();
  canvas.add(probe('a', probe('b')));
  expect(log).toEqual(['preload a', 'preload b', 'load a', 'load b', 'enable a', 'enable b']);
  log = [];
  frames(1 / 60);
  expect(log).toEqual(['start a', 'start b']);
});

it('loads an inactive node when it is first activated, and ends everything with the node', () => {
  const a = probe('a');
  a.active = false;
  run(a);
  expect(log).toEqual([]);
  a.active = true;
  a.active = false;
  a.active = true;
  expect(log).toEqual(['preload a', 'load a', 'enable a', 'disable a', 'enable a']);
  log = [];
  a.destroy();
  expect([log, a.isValid]).toEqual([['disable a', 'destroy a'], false]);
});

it.each([true, false])(
  'starts and stops nothing in a node that its parent switches back at once: active %s',
  (active) => {
    const a = probe('a');
    a.active = active;
    const canvas = run(a);
    canvas.on('active-changed', () => {
      a.active = active;
    });
    log = [];
    a.active = !active;
    expect([a.active, a.running, log]).toEqual([active, active, []]);
  },
);

it('ends the old scene before the new one loads, even when a scene replaces itself', () => {
  run(probe('old'));
  log = [];
  run(probe('new'));
  expect(log.slice(0, 4)).toEqual(['disable old', 'destroy old', 'preload new', 'load new']);
});

it('finds classes by name, with those that they need beside them, and names a missing one', () => {
  class Follower extends Component {
    static readonly requires = [Probe];
  }
  registerClasses({ Follower });
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const owner = node('a');
  expect([owner.attachNamed('Follower'), owner.attachNamed('Nobody')]).toEqual([expect.any(Follower), null]);
  expect(owner.components).toEqual([expect.any(Probe), expect.any(Follower)]);
  expect(error.mock.calls).toEqual([['no component class "Nobody"']]);
});

it('calls the listeners that are bound as an event begins, unless one is taken out on the way', () => {
  const table = new EventTable<string>();
  const heard: string[] = [];
  const late = () => heard.push('late');
  const gone = () => heard.push('gone');
  table.add('x', (event) => {
    heard.push(event);
    table.add('x', late);
    table.remove('x', gone);
  });
  table.add('x', gone);
  table.emit('x', 'first');
  table.emit('x', 'second');
  expect(heard).toEqual(['first', 'second', 'late']);
});

it('sends an event down from the root and back up, until a listener stops it', () => {
  const leaf = node('leaf');
  const root = node('root', {}, node('middle', {}, leaf));
  const heard: string[] = [];
  for (const [at, capture] of [
    [leaf, false],
    [root, false],
    [root, true],
  ] as const) {
    at.on('x', () => heard.push(`${at.name} ${capture}`), undefined, capture);
  }
  leaf.dispatch('x');
  root.child('middle')!.on('x', (event) => event.stop());
  leaf.dispatch('x');
  expect(heard).toEqual(['root true', 'leaf false', 'root false', 'root true', 'leaf false']);
});

it.each([
  [2400, 1080, 1600],
  [1000, 1000, 1280],
])('shows a device of %d x %d an area of %d x 720', (width, height, expected) => {
  view.fit({ width, height });
  const { width: seen, height: high, frame } = view;
  view.fit({ width: 1280, height: 720 });
  expect([seen, high, frame]).toEqual([expected, 720, { width, height }]);
});

it('runs a schedule on time, even several times a frame, and pauses it while the node is inactive', () => {
  const a = probe('a');
  run(a);
  const p = a.get(Probe)!;
  let calls = 0;
  const count = () => void calls++;
  p.schedule(count, 0.01);
  frames(1);
  expect(calls).toBe(100);
  a.active = false;
  frames(1);
  a.active = true;
  p.schedule(count, 0.5, 3);
  frames(5);
  expect(calls).toBe(103);
});

it('counts a long pause of the app as a quarter of a second', () => {
  const passed: Seconds[] = [];
  class Clock extends Component {
    override update(dt: Seconds) {
      passed.push(dt);
    }
  }
  const a = node('a');
  a.attach(Clock);
  run(a);
  for (const pause of [100, 10_000]) loop.step(pause);
  expect(passed).toEqual([0.1, 0.25]);
});

it('draws siblings by z-order, then by the order of adding', () => {
  const parent = node('p', {}, node('a'), node('b'), node('c'));
  parent.child('a')!.zIndex = 2;
  parent.add(node('d'), 1);
  parent.child('a')!.zIndex = 0;
  expect(parent.children.map((c) => c.name).join('')).toBe('abcd');
});

it('measures from the bottom left of the visible area, through turns and mirrors', () => {
  const card = node('card', { x: 100, y: 50, width: 40, height: 20, angle: 90, scaleX: -1 });
  run(card);
  const p = card.toWorld({ x: 10, y: 0 });
  expect([Math.round(p.x), Math.round(p.y)]).toEqual([740, 400]);
  const back = card.toLocal(p);
  expect([Math.round(back.x), Math.round(back.y)]).toEqual([10, 0]);
  const box = card.worldBox;
  expect([box.width, box.height].map(Math.round)).toEqual([20, 40]);
});

it('gives a touch to the topmost node that listens, and then to its parents', () => {
  const below = node('below', { width: 100, height: 100 });
  const above = node('above', { width: 50, height: 50 });
  const canvas = run(below, above);
  const heard: string[] = [];
  for (const n of [below, above, canvas]) n.on('touch-start', (e) => heard.push(e.current.name));
  touches.begin({ x: 640, y: 360 });
  touches.end({ x: 640, y: 360 });
  touches.begin({ x: 680, y: 360 });
  touches.end({ x: 680, y: 360 });
  expect(heard).toEqual(['above', 'Canvas', 'below', 'Canvas']);
});

class Row extends Component {
  title!: Node;
  calls?: Handler;
  tapped() {}
}

it('points the fields and handlers of a copied node to the copy', () => {
  const title = node('title');
  const made = new Row();
  const row = script(node('row', { x: 5 }, title), made, { title, calls: handler(made, 'tapped', 'x') });
  const copy = clone(row.node).get(Row)!;
  expect(copy.title).toBe(copy.node.child('title'));
  expect(copy.title).not.toBe(title);
  expect([copy.calls?.component, copy.node.x]).toEqual([copy, 5]);
});
