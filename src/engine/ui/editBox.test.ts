import { beforeEach, expect, it } from 'vitest';
import { Component, clone, EditBox, Entry, handler, InputBlocker, Label, node, script } from '#engine';
import type { HeadlessPorts } from '../../headless/ports';
import { show, tap, useHeadless } from '../../headless/testing';

let device: HeadlessPorts;
beforeEach(() => {
  device = useHeadless();
});

class Form extends Component {
  log: string[] = [];
  began(box: EditBox) {
    this.log.push('began');
    if (box.text === '* Error') box.text = '';
  }
  changed(box: EditBox) {
    this.log.push(`changed ${box.text}`);
    box.text = box.text.toUpperCase();
  }
  ended(box: EditBox, field: string) {
    this.log.push(`ended ${field} ${box.text}`);
  }
}

function form() {
  const made = new Form();
  const label = node('text', { width: 180, height: 30 }).attach(Label);
  const placeholder = node('placeholder').attach(Label, { text: 'Input your name' });
  const field = node('name', { width: 200, height: 50 }, label, placeholder);
  const box = field.attach(EditBox, {
    label,
    placeholder,
    maxLength: 5,
    began: [handler(made, 'began')],
    changed: [handler(made, 'changed')],
    ended: [handler(made, 'ended', 'name')],
  });
  script(field, made, {});
  return { box, label, placeholder, log: made.log };
}
const type = (text: string) => device.field?.changed(text);

it('is edited in the field of the device, and its handlers may set the text anew', () => {
  const { box, label, placeholder, log } = form();
  show(box.node);
  box.text = '* Error';
  const written: string[] = [];
  const { open } = device.fields;
  device.fields.open = (options) => ({ ...open(options), setText: (text) => written.push(text) });

  tap(box.node);
  expect([device.field?.text, label.node.active, placeholder.node.active]).toEqual(['', false, true]);
  type('ab');
  type('ABcdefg');
  expect([box.text, written, placeholder.node.active]).toEqual(['ABCDE', ['AB', 'ABcde', 'ABCDE'], false]);
  device.field?.ended(true);
  expect([device.field, label.node.active, label.text]).toEqual([null, true, 'ABCDE']);
  expect(log).toEqual(['began', 'changed ab', 'changed ABcde', 'ended name ABCDE']);
});

it('goes by the tab key to the next field that can be tapped, and back', () => {
  const entry = (name: string, x: number) =>
    node(name, { x, width: 200, height: 50 }).attach(EditBox, { text: name });
  const [first, hidden, last] = [entry('first', -250), entry('hidden', 0), entry('last', 250)];
  const cover = node('cover', { width: 200, height: 50 });
  cover.attach(InputBlocker);
  show(first.node, hidden.node, last.node, cover);
  tap(first.node);
  const open = ([1, 1, -1, -1] as const).map((step) => {
    Entry.keys.emit('tab', step);
    return device.field?.text;
  });
  expect(open).toEqual(['last', 'first', 'last', 'first']);
  device.field?.ended(true);
  expect(Entry.keys.has('tab')).toBe(false);
});

it('takes only what belongs to its kind, and hides a password', () => {
  const { box, label } = form();
  show(box.node);
  box.kind = 'phone';
  tap(box.node);
  type('9a8');
  expect(box.text).toBe('98');
  device.field?.ended(true);
  box.kind = 'password';
  box.text = 'abc';
  expect(label.text).toBe('•••');
});

it('closes the field without calling its handlers when it leaves the screen', () => {
  const { box, log } = form();
  show(box.node);
  tap(box.node);
  box.node.active = false;
  expect([device.field, log]).toEqual([null, ['began']]);
  box.focus();
  expect(device.field).toBeNull();
});

it('copies with its labels and handlers', () => {
  const { box, log } = form();
  box.text = 'abc';
  const copy = clone(box.node).get(EditBox)!;
  show(copy.node);
  tap(copy.node);
  type('x');
  device.field?.ended(true);
  expect([box.text, copy.text, copy.label?.text, log]).toEqual(['abc', 'X', 'X', []]);
});
