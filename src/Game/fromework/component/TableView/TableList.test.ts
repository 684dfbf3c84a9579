import { expect, it } from 'vitest';
import { Component, handler, Layout, type Node, node, Prefab, ScrollView } from '#engine';
import { advance, show } from '#src/headless/testing';
import { ListViewItem } from '../listView/ListViewItem';
import { TableList } from './TableList';

class Owner extends Component {
  rendered: string[] = [];
  entries = 'abcdefghijklmnopqrstuvwxyz';
  onRender(row: Node, index: number) {
    row.name = this.entries[index] ?? 'none';
    this.rendered.push(row.name);
  }
}

function start(count: number) {
  const content = node('content', { width: 100 });
  content.attach(Layout, { direction: 'vertical', spacingY: 10, padding: { top: 2, bottom: 3 } });
  const view = node('view', { width: 100, height: 100 }, content);
  const root = node('list', { width: 100, height: 100 }, view);
  const owner = node('owner', {}, root).attach(Owner);
  root.attach(ScrollView, { content });
  const list = root.attach(TableList, {
    DefaultItem: new Prefab('row', () => node('row', { width: 100, height: 30 }).attach(ListViewItem)),
    renderEvents: [handler(owner, 'onRender')],
  });
  list.numItems = count;
  show(owner.node);
  const scroll = root.get(ScrollView)!;
  /** The rows in sight, each with its distance from the top of the view. */
  const seen = () =>
    content.children
      .filter((row) => row.active)
      .map((row) => `${row.name}${Math.round(50 - 15 - row.y - content.y)}`)
      .sort()
      .join(' ');
  return { list, owner, root, content, scroll, seen };
}

it('shows a long list with a few rows that it reuses', () => {
  const { scroll, content, seen, root, owner } = start(26);
  expect(seen()).toBe('a2 b42 c82');
  scroll.scrollTo({ y: 100 });
  expect(seen()).toBe('c-18 d22 e62');
  let ends = 0;
  root.on('scroll-to-bottom', () => ends++);
  scroll.scrollTo({ y: 10_000 }, 1);
  advance(2);
  expect([seen(), ends]).toEqual(['x-13 y27 z67', 1]);
  expect(content.children.length).toBeLessThan(6);
  const all = content.children.map((row) => row.get(ListViewItem));
  expect(all.filter((item) => item?.isShowing).length).toBe(3);
  expect(owner.rendered.length).toBeGreaterThan(20);
});

it('keeps its place and shows the rows anew when their number is set', () => {
  const { list, scroll, owner, seen } = start(10);
  scroll.scrollTo({ y: 82 });
  owner.entries = owner.entries.toUpperCase();
  list.numItems = 20;
  expect(seen()).toBe('C0 D40 E80');
  list.numItems = 3;
  expect(seen()).toBe('A-13 B27 C67');
  list.numItems = 0;
  expect(seen()).toBe('');
  list.numItems = 2;
  advance(0.1);
  expect(seen()).toBe('A2 B42');
});
