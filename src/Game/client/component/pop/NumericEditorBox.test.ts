import { beforeEach, expect, it, vi } from 'vitest';
import { packaged } from '#assets/index';
import { assets, Button, Component, Entry, handler, type Node, node, Prefab, pressKey } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameUIEvent } from '#src/Game/client/global/enum/game/Event';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { advance, settled, show, tap, useHeadless } from '#src/headless/testing';
import type { NumericLabel } from '../NumericLabel';
import { numericField } from '../numericField';
import { NumericEditorBox } from './NumericEditorBox';

class Form extends Component {
  entries: string[] = [];
  onEntry(field: NumericLabel): void {
    this.entries.push(field.string);
    if (Number(field.string) > 5000) field.string = 5000;
  }
}

let form: Form;
let field: NumericLabel;
let top: Node;
const keypad = () => top.getBelow(NumericEditorBox)!;
const look = () => [field.string, field.PLACEHOLDER_LABEL.node.running, keypad().PANEL.running];

beforeEach(async () => {
  useHeadless();
  assets.use(packaged);
  assets.resources.load(UIPath.NumericEditorBox, Prefab, () => {});
  await settled();
  form = new Form();
  field = numericField('Amount', { maxLength: 4, ended: handler(form, 'onEntry') });
  const screen = node('Form', {}, field);
  screen.adopt(form);
  top = node('TopLayer', { width: 1280, height: 720 });
  show(screen, top);
  PopHelper.Instance.Init();
});

const open = (text: string) => {
  field.string = text;
  tap(field.node);
  advance(0.3);
};
const type = (...keys: readonly string[]) => {
  for (const key of keys) tap(keypad().node.names().get(`Button_${key}`)!);
};

it('types into its field, where the first digit takes the place of the old number', () => {
  open('500');
  expect(keypad().TEXT_LABEL.text).toBe('500');
  type('2', '5');
  expect(look()).toEqual(['25', false, true]);
  type('0', '0', '9', 'Delete', '7');
  expect(look()).toEqual(['2507', false, true]);
  type('OK');
  advance(0.3);
  expect([look(), form.entries]).toEqual([['2507', false, false], ['2507']]);
});

it('keeps the number to which the form corrects the entry', () => {
  open('');
  type('9', '9', '9', '9', 'OK');
  expect([field.string, form.entries]).toEqual(['5000', ['9999']]);
});

it('deletes digits of the old number, and shows the hint in an empty field', () => {
  open('50');
  type('Delete');
  expect(field.string).toBe('5');
  type('Delete', 'Delete', 'OK');
  advance(0.3);
  expect(look()).toEqual(['', true, false]);
});

it('closes with a tap beside it, and opens anew while it still slides out', () => {
  const changed = vi.fn();
  EventHelper.Instance.Global.bind(GameUIEvent.NUMBER_EDITBOX_INPUT_CHANGE, changed);
  open('');
  type('7');
  tap({ x: 20, y: 20 });
  tap({ x: 20, y: 20 });
  expect([form.entries, changed.mock.calls.length]).toEqual([['7'], 1]);
  field.showEditor();
  advance(0.5);
  expect(look()).toEqual(['7', false, true]);
});

it('passes the tap that closes it on to the button beneath, if its field allows that', () => {
  const next = vi.fn();
  const button = node('Next', { x: 500, y: 300, width: 100, height: 100 });
  button.attach(Button).node.on('click', next);
  form.node.add(button);
  open('');
  type('7');
  // taps in quick succession count as one
  for (let taps = 0; taps < 3; taps++) {
    tap(button);
    advance(0.15);
  }
  expect([form.entries, next.mock.calls.length]).toEqual([['7'], 0]);
  advance(0.4);
  field.passesTap = true;
  open('7');
  tap(button);
  expect([form.entries, next.mock.calls.length]).toEqual([['7', '7'], 1]);
  advance(0.3);
  open('7');
  pressKey('Escape');
  expect([form.entries, next.mock.calls.length]).toEqual([['7', '7', '7'], 1]);
});

it('does not pass quick repeated taps on "OK" on to the button beneath', () => {
  const next = vi.fn();
  open('');
  type('7');
  const at = keypad().node.names().get('Button_OK')!.toWorld();
  const button = node('Next', { ...form.node.toLocal(at), width: 100, height: 100 });
  button.attach(Button).node.on('click', next);
  form.node.add(button);
  for (const pause of [0.15, 0.15, 0.4, 0.5]) {
    tap(at);
    advance(pause);
  }
  expect([form.entries, next.mock.calls.length]).toEqual([['7'], 0]);
  tap(at);
  expect(next).toHaveBeenCalledOnce();

  // the button under the keypad has become a harmless one, as in Blast when a flight has begun
  open('7');
  type('OK');
  advance(0.3);
  field.passesTap = true;
  tap(at);
  expect(next).toHaveBeenCalledTimes(2);
});

it('can be used with a computer keyboard', () => {
  open('500');
  for (const key of ['1', '2', 'x', 'Backspace', '4', 'Enter']) pressKey(key);
  advance(0.5);
  expect([look(), form.entries]).toEqual([['14', false, false], ['14']]);
  open('14');
  for (const key of ['7', 'Escape', '8']) pressKey(key);
  expect(form.entries).toEqual(['14', '7']);
});

it("goes on to the next field with a computer's Tab", () => {
  const next = numericField('Code', { y: 200, ended: handler(form, 'onEntry') });
  form.node.add(next.node);
  open('');
  type('7');
  Entry.keys.emit('tab', 1);
  advance(0.3);
  type('8', 'OK');
  expect([field.string, next.string, form.entries]).toEqual(['7', '8', ['7', '8']]);
});

it('opens only once, even if its field is tapped again while it loads', async () => {
  assets.resources.release(UIPath.NumericEditorBox);
  tap(field.node);
  tap(field.node);
  await settled();
  expect(top.getAll(NumericEditorBox)).toHaveLength(1);
});
