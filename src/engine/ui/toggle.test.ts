import { expect, it } from 'vitest';
import { Component, clone, handler, type Node, node, Toggle, ToggleGroup } from '#engine';
import { show, tap } from '#src/headless/testing';

class Screen extends Component {
  calls: string[] = [];
  onTab(toggle: Toggle, text: string) {
    this.calls.push(`${text} ${toggle.checked}`);
  }
}

/** A strip of tabs, the second one checked. */
const strip = (group: Partial<ToggleGroup> | null) => {
  const root = node('strip');
  const screen = root.attach(Screen);
  if (group) root.attach(ToggleGroup, group);
  for (const i of [0, 1, 2]) {
    const mark = node('mark');
    const tab = root.add(node(`tab${i}`, { x: i * 100, width: 80, height: 50 }, mark));
    tab.attach(Toggle, { mark, checks: [handler(screen, 'onTab', `${i}`)], checked: i === 1 });
  }
  show(root);
  const marked = () => root.children.map((tab) => (tab.child('mark')?.active ? 1 : 0)).join('');
  return { root, screen, marked, toggles: root.children.map((tab) => tab.get(Toggle) as Toggle) };
};

it.each([
  ['on its own', null, '110', '100', ['0 true', '1 false']],
  ['of a group', {}, '100', '100', ['0 true']],
  ['of a group that can be switched off', { allowSwitchOff: true }, '100', '000', ['0 true', '0 false']],
])('reacts to taps on a toggle %s', (_, group, first, second, calls) => {
  const { root, screen, marked } = strip(group);
  tap(root.children[0] as Node);
  expect(marked()).toBe(first);
  tap(root.children[group ? 0 : 1] as Node);
  expect(marked()).toBe(second);
  expect(screen.calls).toEqual(calls);
});

it('is checked by code without a call, and unchecks the others', () => {
  const { screen, marked, toggles } = strip({});
  (toggles[2] as Toggle).checked = true;
  expect(marked()).toBe('001');
  (toggles[2] as Toggle).checked = false;
  expect(marked()).toBe('000');
  expect(screen.calls).toEqual([]);
});

it('unchecks the others in its group when it is added as a checked copy', () => {
  const { root, marked } = strip({});
  root.add(clone(root.children[1] as Node));
  expect(marked()).toBe('0001');
});
