import { expect, it } from 'vitest';
import { Component, clone, handler, node, PageView, touches } from '#engine';
import { advance, show } from '#src/headless/testing';

class Screen extends Component {
  turned: number[] = [];
  onTurn(view: PageView) {
    this.turned.push(view.currentPage);
  }
}

const WIDTH = 400;
function pager(count: number) {
  const content = node('content', { height: 100 });
  const root = node('pages', { width: WIDTH, height: 100, clip: 'box' }, content);
  const screen = root.attach(Screen);
  const view = root.attach(PageView, { content, turns: [handler(screen, 'onTurn')] });
  const template = node('page', { width: 300, height: 100 });
  for (let i = 0; i < count; i++) view.addPage(clone(template));
  show(root);
  return { view, screen, middles: () => view.pages.map((page) => Math.round(page.worldBox.x + 150 - 640)) };
}
const swipe = (step: number, frames: number) => {
  touches.begin({ x: 640, y: 360 });
  for (let i = 1; i <= frames; i++) {
    touches.move({ x: 640 + i * step, y: 360 });
    advance(1 / 60);
  }
  touches.end({ x: 640 + frames * step, y: 360 });
  advance(1);
};

it.each([
  ['a quick short swipe', -20, 4, 2],
  ['a slow long swipe', -4, 70, 2],
  ['a slow short swipe', -4, 20, 1],
  ['a quick swipe back', 20, 4, 0],
])('settles on a page after %s', (_, step, frames, page) => {
  const { view, screen, middles } = pager(4);
  view.scrollToPage(1, 0);
  screen.turned = [];
  swipe(step, frames);
  expect([view.currentPage, middles()[page]]).toEqual([page, 0]);
  expect(screen.turned).toEqual(page === 1 ? [] : [page]);
});

it('turns to a page in the time given, even when the pages are new', () => {
  const { view, screen, middles } = pager(3);
  view.scrollToPage(2, 0.5);
  advance(0.25);
  expect(middles()[2]).toBeGreaterThan(0);
  advance(0.25);
  expect(middles()).toEqual([-800, -400, 0]);
  view.removeAllPages();
  view.addPage(node('page', { width: 300 }));
  advance(1 / 60);
  expect([view.currentPage, middles(), screen.turned]).toEqual([0, [0], [2]]);
});
