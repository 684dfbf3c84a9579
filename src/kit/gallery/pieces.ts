import { type Button, type Node, Sprite } from '#engine';
import {
  type ButtonKind,
  button,
  checkbox,
  type Field,
  field,
  group,
  lang,
  oneOf,
  panel,
  pill,
  progressBar,
  roundButton,
  row,
  segment,
  segments,
  slider,
  tab,
  text,
  toggle,
} from '#kit';

export const pieces = (): Node =>
  group('Pieces', {}, alert(), ...buttons(), ...tools(), ...entries(), ...marks());

const alert = (): Node =>
  panel(
    'alert',
    { x: -381, y: 55, title: lang('PROMPT_NOTICE') },
    text('body', 'You are out of the game.\nDo you want to spend ₹250\nto rejoin the game?', {
      y: 44,
      size: 26,
    }),
    row({ y: -93, gap: 30 }, button('blue', lang('TABLE_BTN_NO')), button('gold', lang('TABLE_BTN_YES'))),
  );

const captions: readonly [ButtonKind, string][] = [
  ['gold', 'ADD CASH'],
  ['teal', 'Send OTP'],
  ['blue', 'Cancel'],
  ['red', 'DROP'],
];
function buttons(): Node[] {
  const at = (column: number, line: number) => ({
    x: -44 + column * 148,
    y: 190 - line * 70,
    width: 136,
    height: 54,
  });
  return captions.flatMap(([kind, caption], line) => [
    button(kind, caption, at(0, line)).node,
    held(button(kind, caption, at(1, line))),
    button(kind, caption, { ...at(2, line), disabled: true }).node,
  ]);
}

/** As it looks under the finger. */
function held(button: Button): Node {
  const { node, look } = button;
  button.enabled = false;
  node.get(Sprite)!.path = look.frames?.pressed ?? '';
  for (const child of node.children) child.y -= look.sink ?? 0;
  return node;
}

const signs = [
  ['blue', 'back'],
  ['red', 'close'],
  ['gold', 'plus'],
  ['blue', 'gear'],
  ['blue', 'mail'],
] as const;
const tools = () => [
  ...signs.map(([kind, sign], i) => roundButton(kind, sign, { x: -86 + i * 62, y: -86 })),
  pill('badge', '3', { x: 181, y: -67 }),
  pill('badge', '', { x: 218, y: -76 }),
  pill('badge', '7', { x: 260, y: -76 }),
  pill('badge', '99+', { x: 308, y: -76 }),
];

function entries() {
  const right = { x: 483 };
  return [
    field('Input your name', { ...right, y: 240 }),
    field('Enter Mobile Number', { ...right, y: 180, glyph: 'phone', kind: 'phone', maxLength: 10 }),
    wrong(field('', { ...right, y: 120, glyph: 'phone', kind: 'phone' })),
    toggle({ x: 389, y: 62, checked: true }),
    toggle({ x: 481, y: 62 }),
    checkbox({ x: 553, y: 62, checked: true }),
    checkbox({ x: 597, y: 62 }),
    progressBar(0.62, { x: 448, y: 16 }),
    text('caption', '6/10', { x: 616, y: 16, align: 'right', size: 20, weight: 700 }),
    segments({ ...right, y: -30 }, segment('English', { checked: true }), segment('हिन्दी')),
    progressBar(0.3, { ...right, y: -76, width: 266, height: 18, kind: 'teal' }),
    slider(0.5, { ...right, y: -112 }),
  ];
}

function wrong(box: Field): Field {
  box.text = '9876';
  box.wrong = true;
  return box;
}

const tags = ['gold', 'teal', 'red', 'ribbon', 'clock', 'dark'] as const;
const marks = () => [
  oneOf(row({ x: -412, y: -160, gap: 6 }, tab('Deposit', { checked: true }), tab('Withdraw'), tab('Bonus'))),
  pill('tip', 'Please read and agree to check the user agreement!', { x: 206, y: -176 }),
  row(
    { y: -230, gap: 24 },
    ...tags.map((kind) => pill(kind, kind === 'clock' ? '07:42:10' : 'Best for you')),
  ),
  button('gold', 'ADD CASH', {
    x: -420,
    y: -290,
    height: 76,
    width: 300,
    glyph: 'plus',
    below: 'A line below',
  }),
  button('blue', 'SORT', { x: -150, y: -290, glyph: 'sort' }),
  button('teal', 'बैंक खाते में पैसे निकालें', { x: 60, y: -290, glyph: 'bank' }),
  button('red', 'टेबल छोड़कर लॉबी में वापस जाएँ', { x: 270, y: -290 }),
  button('gold', 'Get it', { x: 440, y: -290, width: 120, height: 46 }),
];
