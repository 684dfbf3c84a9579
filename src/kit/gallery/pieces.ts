import { Component, handler, type Node } from '#engine';
import {
  type ButtonKind,
  button,
  checkbox,
  field,
  group,
  panel,
  pill,
  progressBar,
  roundButton,
  row,
  segment,
  segments,
  slider,
  text,
  toggle,
} from '#kit';

class Nobody extends Component {
  onTap(): void {}
}

export function pieces(): Node {
  const kinds: readonly [ButtonKind, string][] = [
    ['gold', 'ADD CASH'],
    ['teal', 'Send OTP'],
    ['blue', 'Cancel'],
    ['red', 'DROP'],
  ];
  const taps = handler(new Nobody(), 'onTap');
  const alert = panel(
    'alert',
    { x: -381, y: 55, title: 'Notice', close: taps },
    text('body', 'You are out of the game.\nDo you want to spend ₹250\nto rejoin the game?', {
      y: 44,
      width: 402,
      size: 26,
    }),
    row({ y: -93, gap: 30 }, button('blue', 'No'), button('gold', 'Yes')),
  );
  return group(
    'Pieces',
    {},
    alert,
    ...kinds.flatMap(([kind, caption], i) =>
      [false, true].map((disabled, j) =>
        button(kind, caption, { x: -44 + j * 148, y: 190 - i * 70, width: 136, height: 54, disabled }),
      ),
    ),
    ...(['back', 'close', 'plus', 'gear', 'mail'] as const).map((sign, i) =>
      roundButton((['blue', 'red', 'gold', 'blue', 'teal'] as const)[i]!, sign, { x: -86 + i * 62, y: -90 }),
    ),
    pill('badge', '3', { x: 181, y: -71 }),
    pill('badge', '99+', { x: 240, y: -80 }),
    pill('badge', '', { x: 300, y: -80 }),
    field('Input your name', { x: 483, y: 220 }),
    field('Phone', { x: 483, y: 160, glyph: 'phone', kind: 'phone' }),
    toggle({ x: 389, y: 90, checked: true }),
    toggle({ x: 481, y: 90 }),
    checkbox({ x: 553, y: 90, checked: true }),
    checkbox({ x: 597, y: 90 }),
    progressBar(0.62, { x: 448, y: 40 }),
    text('caption', '6/10', { x: 616, y: 40, align: 'right' }),
    segments({ x: 483, y: -10 }, segment('English', { checked: true }), segment('हिन्दी')),
    progressBar(0.3, { x: 483, y: -60, width: 266, height: 18, kind: 'teal' }),
    slider(0.5, { x: 483, y: -100 }),
    pill('tip', 'Please read and agree to check the user agreement!', { x: 206, y: -160 }),
    ...(['clock', 'gold', 'teal', 'red', 'ribbon', 'dark'] as const).map((kind, i) =>
      pill(kind, `${kind} 05:33`, { x: -560 + i * 140, y: -220 }),
    ),
  );
}
