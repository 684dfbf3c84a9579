import { expect, it } from 'vitest';
import {
  Button,
  Component,
  clone,
  frameSource,
  handler,
  InputBlocker,
  Label,
  type Node,
  node,
  Sprite,
  touches,
} from '#engine';
import { advance, reported, show, tap } from '#src/headless/testing';

class Screen extends Component {
  calls: string[] = [];
  onTap(sender: Button, text: string) {
    this.calls.push(`${sender.node.name} ${text}`);
  }
  onFail() {
    throw new Error('no wallet');
  }
}

const made = (settings: Partial<Button> = {}) => {
  const root = node('button', { width: 100, height: 60 }, node('label', { y: 5 }));
  const screen = root.attach(Screen);
  const button = root.attach(Button, { clicks: [handler(screen, 'onTap', 'x')], ...settings });
  return { root, screen, button };
};
/** From the middle of the screen. */
const at = (x: number, y: number) => ({ x: 640 + x, y: 360 + y });
const MIDDLE = at(0, 0);
const BESIDE = at(300, 0);

it.each([
  ['inside', {}, MIDDLE, ['sound', 'button x']],
  ['beside the button', {}, BESIDE, ['sound']],
  ['inside a silent button', { isNotPlaySound: true }, MIDDLE, ['button x']],
  ['inside a button that cannot be pressed', { interactable: false }, MIDDLE, []],
  ['inside a button that is switched off', { enabled: false }, MIDDLE, []],
])('answers to a release %s', (_, settings, end, expected) => {
  const { root, screen } = made(settings);
  show(root);
  const silent = Button.released;
  Button.released = () => screen.calls.push('sound');
  touches.begin(MIDDLE);
  touches.move(end);
  touches.end(end);
  Button.released = silent;
  expect(screen.calls).toEqual(expected);
});

it('comes up again, untapped, when a list takes the finger from it', () => {
  const { root, screen } = made({ look: { scale: 0.9 } });
  const list = node('list', { width: 400, height: 400 }, root);
  show(list);
  touches.begin(MIDDLE);
  advance(0.1);
  expect(root.scale).toBe(0.9);
  touches.steal(list);
  touches.end(MIDDLE);
  advance(0.2);
  expect([root.scale, screen.calls]).toEqual([1, []]);
});

it('is not tapped through what opened over it while the finger was down', () => {
  const { root, screen } = made();
  const canvas = show(root);
  touches.begin(MIDDLE);
  const cover = node('cover', { width: 100, height: 60 });
  cover.attach(InputBlocker);
  canvas.add(cover);
  touches.end(MIDDLE);
  expect(screen.calls).toEqual([]);
});

it('calls every handler and its listeners, even after one that fails, and the copy calls its own', () => {
  const { root, screen, button } = made();
  button.clicks = [handler(screen, 'onFail'), ...button.clicks];
  const copy = clone(root);
  copy.name = 'copy';
  copy.x = 200;
  root.on('click', () => screen.calls.push('heard'));
  show(root, copy);
  tap(root);
  tap(copy);
  expect(screen.calls).toEqual(['button x', 'heard']);
  expect(copy.get(Screen)?.calls).toEqual(['copy x']);
  expect(reported()).toHaveLength(2);
});

it('keeps its touches from its parents, and can be tapped in an area as large as a finger', () => {
  const { root, screen } = made();
  root.width = root.height = 20;
  const panel = node('panel', { width: 400, height: 400 }, root);
  panel.on('touch-end', () => screen.calls.push('panel'));
  show(panel);
  tap(at(20, -20));
  tap(at(30, 0));
  expect(screen.calls).toEqual(['button x', 'panel']);
});

it('shows the picture and the text colours of its state', () => {
  const { get } = frameSource;
  const frame = { image: '', cut: { x: 0, y: 0, width: 1, height: 1 }, width: 1, height: 1, border: null };
  frameSource.get = (path) => ({ ...frame, path });
  const inks = { up: { color: 0x4a1e00, shadow: 1 }, disabled: { color: 0xb4c3cf, shadow: 2 } };
  const { root, button } = made({ look: { frames: { up: 'gold', disabled: 'slate' }, inks } });
  const sprite = root.attach(Sprite);
  const caption = root.add(node('caption', { color: 0x4a1e00 }));
  const label = caption.attach(Label, { shadow: { color: 1, x: 0, y: -2 } });
  const picture = root.add(node('picture'));
  show(root);
  const look = () => [sprite.path, caption.color, label.shadow?.color, picture.color];
  const up = look();
  button.interactable = false;
  const disabled = look();
  button.interactable = true;
  touches.begin(MIDDLE);
  const pressed = look();
  touches.end(MIDDLE);
  frameSource.get = get;
  expect(up).toEqual(['gold', 0x4a1e00, 1, 0xffffff]);
  expect(disabled).toEqual(['slate', 0xb4c3cf, 2, 0xffffff]);
  expect(pressed).toEqual(up);
});

it('shrinks and sinks under the finger and comes back, unless something else moves it', () => {
  const { root } = made({ look: { scale: 0.9, sink: 4 } });
  const label = root.children[0] as Node;
  show(root);
  const press = () => {
    touches.begin(MIDDLE);
    advance(0.1);
  };
  press();
  expect([root.scale, label.y]).toEqual([0.9, 1]);
  touches.end(MIDDLE);
  advance(0.2);
  expect([root.scale, label.y]).toEqual([1, 5]);
  press();
  root.scale = 2;
  touches.end(MIDDLE);
  advance(0.2);
  expect(root.scale).toBe(2);
  press();
  root.active = false;
  expect([root.scale, label.y]).toEqual([2, 5]);
});
