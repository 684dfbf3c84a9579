import type { Handler, Label, Node } from '#engine';
import {
  cardFrames,
  cardShape,
  color,
  group,
  head,
  headFrame,
  picture,
  pill,
  pressable,
  roomSign,
  roundButton,
  seatShape,
  tablePurse,
  text,
  tools,
  wayOut,
} from '#kit';

const levels = [0, 1, 4, 7, 10, 13, 15];
const chips = [1, 2, 3, 10, 50, 100, 200, 500, 1000, 5000];

/** `turns` is called with the card that was tapped. */
export const tables = (turns: Handler): Node =>
  group(
    'Tables',
    {},
    picture('background/table-green'),
    ...cards().map((card) => pressable(card, turns, {})),
    pill('dark', 'Tap a card', { y: 38 }),
    ...chips.map((value, i) => picture(`chip/${value}`, { x: -360 + i * 80, y: -20 })),
    ...levels.flatMap((level, i) => {
      const at = { x: -360 + i * 120, y: -120 };
      return [head(80, at, i + 1), headFrame(80, at, level)];
    }),
    ...seats(),
    ...corners(turns),
  );

/** Suit and figure, as the frame lists have them. */
const hand = [
  [3, 1],
  [2, 13],
  [0, 12],
  [1, 11],
  [2, 10],
  [0, 7],
  [4, 14],
] as const;
function cards(): Node[] {
  const { Frame_Patterns, Frame_Figures, Frame_Faces } = cardFrames(false);
  return hand.map(([suit, figure], i) => {
    const { root, parts, marks } = cardShape({ x: -450 + i * 150, y: 150 });
    const { Pattern, Figure, Face } = parts;
    const court = figure > 10 && figure < 14;
    Pattern.frame = Frame_Patterns[suit] ?? null;
    Figure.frame = Frame_Figures[figure - 1] ?? null;
    Face.frame = (court ? Frame_Faces[figure - 11] : Frame_Patterns[suit]) ?? null;
    if (figure < 14) Pattern.node.color = Figure.node.color = suit % 2 ? 0 : color.suit;
    if (figure < 11) Face.node.color = Figure.node.color;
    Pattern.node.active = figure < 14;
    marks.WildCard.node.active = figure === 7;
    parts.Back.node.active = false;
    return root;
  });
}

function seats(): Node[] {
  const place = (i: number) => seatShape({ x: -210 + i * 140, y: -250 });
  const [dealer, player, dropped, empty] = [place(0), place(1), place(2), place(3)];
  for (const { name, empty } of [dealer, player, dropped]) {
    name.text = 'Priya_21';
    empty.active = false;
  }
  dealer.dealer.active = true;
  show(dealer.points, 'PTS:56');
  player.turn.fillRange = -0.7;
  player.turn.node.active = true;
  show(player.seconds, '22');
  show(player.extra, '15');
  show(dropped.state, 'Dropped\n20');
  empty.taken.active = false;
  return [dealer, player, dropped, empty].map(({ root }) => root);
}

/** What stands in the corners of a table, moved closer together. */
function corners(taps: Handler): Node[] {
  const { name, details } = roomSign(text('caption', '₹0.5  ·  ID 88231-1'));
  name.text = 'Points Rummy';
  const { node: purse, money } = tablePurse({ x: 60, y: -62 });
  money.text = '₹12,480';
  const signs = (['refresh', 'help', 'gear'] as const).map((sign) => roundButton('blue', sign));
  return [
    group('Room', { x: -470, y: -240, width: 340, height: 90 }, wayOut(taps), name, details),
    group('Tools', { x: 470, y: -240, width: 340, height: 90 }, tools(...signs), purse),
  ];
}

function show(label: Label, text: string): void {
  label.text = text;
  if (label.node.parent) label.node.parent.active = true;
}
