import { expect, it } from 'vitest';
import { Button, Layout, type Node, node, ScrollView, Slider, scrollAt, touches } from '#engine';
import { advance, show } from '#src/headless/testing';

const FRAME = 1 / 60;
const ROW = 100;
const HEIGHT = 300;
const MIDDLE = { x: 640, y: 360 };

/** Rows of buttons in a view 300 high in the middle of the screen, and a log of their events. */
function list(count: number) {
  const heard: string[] = [];
  const content = node('content', { anchorY: 1 });
  content.attach(Layout, { direction: 'vertical' });
  const addRows = (from: number, to: number) => {
    for (let i = from; i < to; i++) {
      const row = content.add(node(`${i}`, { width: 200, height: ROW }));
      row.attach(Button);
      row.on('click', () => heard.push(`tap ${i}`));
    }
  };
  addRows(0, count);
  const root = node('list', { width: 200, height: HEIGHT, clip: 'box' }, content);
  const scroll = root.attach(ScrollView, { content });
  for (const name of ['scroll-began', 'scroll-ended', 'scroll-to-top', 'scroll-to-bottom']) {
    root.on(name, () => heard.push(name));
  }
  return { root, scroll, content, heard, addRows };
}
const shown = (count: number) => {
  const made = list(count);
  show(made.root);
  advance(FRAME);
  return made;
};

/** From the middle of the screen, a step each frame. */
function drag(...steps: readonly number[]): void {
  let { x, y } = MIDDLE;
  touches.begin({ x, y });
  for (const step of steps) {
    y += step;
    touches.move({ x, y });
    advance(FRAME);
  }
}
const lift = () => touches.end(MIDDLE);
const flick = (by: number) => {
  drag(by, by, by);
  lift();
};

it('leaves a tap to the row, takes a swipe from it and follows the finger', () => {
  const { scroll, heard } = shown(10);
  drag(4, -4);
  lift();
  expect(heard.splice(0)).toEqual(['tap 1']);
  drag(10, 30, 20, 0, 0, 0, 0, 0, 0, 0, 0);
  expect(scroll.offset.y).toBe(50);
  lift();
  advance(1);
  expect(scroll.offset.y).toBe(50);
  expect(heard).toEqual(['scroll-began', 'scroll-ended']);
});

it('runs on after a flick and comes to rest; a touch stops it without a tap', () => {
  const { scroll, heard } = shown(50);
  flick(40);
  const left = scroll.offset.y;
  advance(0.1);
  expect(scroll.offset.y).toBeGreaterThan(left + 50);
  drag(0);
  const stopped = scroll.offset.y;
  advance(0.5);
  lift();
  advance(0.5);
  expect(scroll.offset.y).toBe(stopped);
  expect(heard).toEqual(['scroll-began', 'scroll-ended']);
  flick(40);
  advance(5);
  expect(heard.length).toBe(4);
});

it('stretches beyond its edges, comes back, and reports the edge once per drag', () => {
  const { scroll, heard } = shown(5);
  scroll.scrollToEdge('bottom');
  heard.length = 0;
  for (const _ of [1, 2]) {
    drag(10, 50, 50, -20, 20);
    expect(scroll.offset.y).toBe(200 + 100 * 0.4);
    lift();
    advance(1);
    expect(scroll.offset.y).toBe(200);
  }
  expect(heard).toEqual([
    'scroll-began',
    'scroll-to-bottom',
    'scroll-ended',
    'scroll-began',
    'scroll-to-bottom',
    'scroll-ended',
  ]);
  scroll.bounce = false;
  drag(10, 50, 50);
  expect(scroll.offset.y).toBe(200);
  lift();
});

it('goes to an offset, an edge or a row in the time that is given', () => {
  const { scroll } = shown(10);
  const after = (go: () => void, seconds: number) => {
    go();
    advance(seconds);
    return scroll.offset.y;
  };
  expect(scroll.maxOffset).toEqual({ x: 0, y: 700 });
  expect(after(() => scroll.scrollTo({ y: 120 }), 0)).toBe(120);
  expect(after(() => scroll.scrollTo({ y: 9999 }, 0.5), 0.5)).toBe(700);
  expect(after(() => scroll.scrollToRow(4, 0.5), 0.5)).toBe(400);
  const half = after(() => scroll.scrollToEdge('top', 0.5), 0.25);
  expect(half).toBeGreaterThan(0);
  expect(half).toBeLessThan(400);
  expect(after(() => scroll.scrollToEdge('top'), 0.5)).toBe(0);
  expect(after(() => scrollAt(MIDDLE, 0, 30), 0)).toBe(30);
});

it('scrolls to a row that was just added, and keeps its place until rows are removed', () => {
  const { scroll, content, addRows } = shown(4);
  addRows(4, 10);
  scroll.scrollToRow(5);
  expect(scroll.offset.y).toBe(500);
  addRows(10, 20);
  advance(FRAME);
  expect(scroll.offset.y).toBe(500);
  for (const row of content.children.slice(6)) row.destroy();
  advance(FRAME);
  expect(scroll.offset.y).toBe(300);
});

it('goes on scrolling when the row under the finger is replaced', () => {
  const { scroll, content, addRows } = shown(10);
  drag();
  content.destroyChildren();
  addRows(0, 10);
  advance(FRAME);
  touches.move({ ...MIDDLE, y: 390 });
  touches.move({ ...MIDDLE, y: 440 });
  expect(scroll.offset.y).toBe(50);
  lift();
});

it('leaves a sideways swipe to the view inside it, and any to a slider', () => {
  const { root, scroll, content } = list(10);
  const [first, second] = content.children as [Node, Node];
  const wide = first.add(node('wide', { width: 600, height: ROW }));
  const inner = first.attach(ScrollView, { content: wide, horizontal: true, vertical: false });
  const slider = second.attach(Slider);
  show(root);
  advance(FRAME);
  const swipe = (from: number, x: number, y: number) => {
    touches.begin({ x: 640, y: from });
    touches.move({ x: 640 + x / 4, y: from + y / 4 });
    touches.move({ x: 640 + x, y: from + y });
    const moved = [inner.offset.x, scroll.offset.y, slider.progress];
    touches.cancel();
    advance(1);
    return moved;
  };
  expect(swipe(460, -80, 40)).toEqual([60, 0, 0]);
  expect(swipe(360, 40, 80)).toEqual([60, 0, 0.7]);
  expect(swipe(460, 40, 80)).toEqual([60, 60, 0.7]);
});

it('has only the rows near its box drawn', () => {
  const { scroll, content } = shown(1000);
  const drawn = () => content.children.filter((row) => !row.unseen).map((row) => row.name);
  expect(drawn()).toEqual(['0', '1', '2', '3']);
  scroll.scrollToRow(500);
  advance(FRAME);
  expect(drawn()).toEqual(['499', '500', '501', '502', '503']);
  const row = content.children[7] as Node;
  row.remove();
  expect(row.unseen).toBe(false);
});
