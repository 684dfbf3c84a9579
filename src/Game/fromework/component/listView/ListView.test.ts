import { beforeEach, expect, it } from 'vitest';
import { Component, Layout, node, Prefab, ScrollView } from '#engine';
import type { HeadlessPorts } from '#src/headless/ports';
import { advance, show, useHeadless } from '#src/headless/testing';
import { ListView } from './ListView';
import { asRow } from './ListViewItem';

let device: HeadlessPorts;
let calls: string[];
beforeEach(() => {
  device = useHeadless();
  calls = [];
});

class Row extends Component {
  name = '';
  onItemInitCallFunc(data: string, index: number) {
    this.name = data;
    calls.push(`${data}${index}`);
  }
  onItemEnterCallFunc() {
    calls.push(`+${this.name}`);
  }
  onItemExitCallFunc() {
    calls.push(`-${this.name}`);
  }
}
const rowPrefab = new Prefab('row', () => asRow(node('row', { width: 200, height: 50 }).attach(Row)));

/** Three rows of 50 and a gap of 10 are in sight. */
function list(settings: { Frame?: boolean } = {}): ListView {
  const content = node('content', { width: 200, anchorY: 1 });
  content.attach(Layout, { direction: 'vertical', spacingY: 10 });
  const root = node('list', { width: 200, height: 150 }, node('view', { width: 200, height: 150 }, content));
  root.attach(ScrollView, { content });
  const made = root.attach(ListView, { DefaultItem: rowPrefab, ...settings });
  show(root);
  return made;
}
const rows = (view: ListView) => view.getAllItems().map((row) => row.get(Row)?.name);
const heard = () => calls.splice(0).join(' ');

it('builds a row for each entry, and tells each when it comes into sight and leaves', () => {
  const view = list();
  view.datas = ['a', 'b', 'c', 'd', 'e'];
  expect(heard()).toBe('a0 b1 c2 d3 e4');
  advance(0.1);
  expect(heard()).toBe('+a +b +c');
  view.scrollToIndex(3, 0.5);
  advance(1);
  expect(heard().split(' ').sort().join(' ')).toBe('+d +e -a -b');
  view.scrollView.scrollTo({ y: 0 });
  expect(heard()).toBe('+a +b -d -e');
});

it('changes the rows, and the given array only if asked to', () => {
  const view = list();
  const datas = ['a', 'b', 'c', 'd'];
  view.datas = datas;
  view.insertItems(['x', 'y'], 2, true);
  expect([rows(view), datas]).toEqual([
    ['a', 'b', 'x', 'y', 'c', 'd'],
    ['a', 'b', 'x', 'y', 'c', 'd'],
  ]);
  view.removeItem(0);
  view.changeItem('z', 1, true);
  view.addItems(['e']);
  view.changeItem('none', 9, true);
  expect([rows(view), datas]).toEqual([
    ['b', 'z', 'y', 'c', 'd', 'e'],
    ['b', 'z', 'y', 'c', 'd'],
  ]);
  expect([view.getItem(-1), view.getItem(0)?.get(Row)?.name, view.getItem(5)]).toEqual([null, 'b', null]);
});

it('empties the old array when it gets another one, but not when it gets the same again', () => {
  const view = list();
  const first = ['a', 'b'];
  view.datas = first;
  view.datas = first;
  expect([rows(view), first]).toEqual([
    ['a', 'b'],
    ['a', 'b'],
  ]);
  view.datas = ['c'];
  expect([rows(view), first]).toEqual([['c'], []]);
  view.removeAllItems();
  expect([rows(view), view.datas]).toEqual([[], []]);
});

it('builds a long list over several frames, and scrolls when it is built', () => {
  const view = list({ Frame: true });
  // each look at the clock takes a millisecond: two rows a frame
  let now = 0;
  Object.assign(device, { now: () => ++now });
  view.scrollToIndex(4, 0);
  view.datas = ['a', 'b', 'c', 'd', 'e', 'f'];
  expect(rows(view)).toEqual(['a', 'b']);
  advance(1 / 60);
  expect([rows(view).length, view.scrollView.offset.y]).toEqual([4, 0]);
  advance(3 / 60);
  expect([rows(view).length, view.scrollView.offset.y]).toEqual([6, 200]);

  view.datas = ['a', 'b', 'c', 'd'];
  view.datas = ['x', 'y', 'z'];
  advance(0.2);
  expect(rows(view)).toEqual(['x', 'y', 'z']);
});
