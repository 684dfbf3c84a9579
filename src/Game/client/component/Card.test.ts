import { beforeEach, expect, it, test } from 'vitest';
import prefab from '#assets/resources/prefab/component/Card.prefab';
import { type Node, ports } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance } from '#src/headless/testing';
import { GameEvent } from '../global/enum/game/Event';
import { setIsShowWildCard } from '../global/GroupHelper';
import type { Card } from './Card';
import { CUT } from './Dealer';

const [SEVEN_OF_CLUBS, KING_OF_HEARTS, JOKER, SEVEN] = [23, 45, 65, 7];
const [BLACK, RED, GREEN] = [0x000000, 0xda1a1a, 0x268e1d];

let layer: Node;
beforeEach(async () => {
  layer = (await emptyLobby()).ui;
  setIsShowWildCard(true);
  return () => setIsShowWildCard(false);
});

function lay(code: number, wild = 0, open = true): Card {
  const card = prefab();
  layer.add(card.node);
  card.init(code, open, wild);
  return card;
}
const nameOf = (path: string) => path.slice(path.indexOf('-') + 1);
const seenOf = ({ Figure, Pattern, Face, WildCard }: Card) => ({
  rank: nameOf(Figure.path),
  suit: Pattern.node.active && nameOf(Pattern.path),
  face: nameOf(Face.path),
  isWild: WildCard.node.active,
});

test.each([
  [SEVEN_OF_CLUBS, 0, { rank: '7', suit: 'C', face: 'C', isWild: false }],
  [SEVEN_OF_CLUBS, SEVEN, { rank: '7', suit: 'C', face: 'C', isWild: true }],
  [KING_OF_HEARTS, SEVEN, { rank: 'K', suit: 'H', face: 'K', isWild: false }],
  [JOKER, SEVEN, { rank: 'name', suit: false, face: 'card/joker', isWild: false }],
])('card %i shows its face at a table where %i is wild', (code, wild, seen) => {
  expect(seenOf(lay(code, wild))).toEqual(seen);
});

it('follows the colour setting while visible, and looks like new when it is reused for another card', () => {
  const card = lay(SEVEN_OF_CLUBS);
  const away = lay(SEVEN_OF_CLUBS);
  away.node.active = false;
  const inks = () => [card, away].map(({ Figure, Face }) => [Figure.node.color, Face.node.color]);
  expect(inks()).toEqual([
    [BLACK, BLACK],
    [BLACK, BLACK],
  ]);
  EventHelper.Instance.Global.emit(GameEvent.CARD_REFRESH_COLOR, true);
  expect(inks()).toEqual([
    [GREEN, GREEN],
    [BLACK, BLACK],
  ]);
  ports().store.set('Card_is4Color', 'true');
  away.init(SEVEN_OF_CLUBS, true);
  expect(inks()).toEqual([
    [GREEN, GREEN],
    [GREEN, GREEN],
  ]);
  EventHelper.Instance.Global.emit(GameEvent.CARD_REFRESH_COLOR, false);
  expect(card.Figure.node.color).toBe(BLACK);

  const fresh = lay(JOKER);
  const look = ({ Figure, Face }: Card) => [Figure.node.color, Face.node.color, Face.node.y];
  card.init(JOKER, true);
  expect(look(card)).toEqual(look(fresh));
  fresh.init(KING_OF_HEARTS, true);
  expect([fresh.Figure.node.color, fresh.Face.node.y]).toEqual([RED, away.Face.node.y]);
});

test.each([
  [233, 1],
  [314, 0.82],
  [395, 0.64],
  [600, 0.64],
])('shrinks on its way up to the piles: at height %i its scale is %d', (height, scale) => {
  const card = lay(SEVEN_OF_CLUBS);
  card.pos = layer.toLocal({ x: 300.7, y: height });
  expect(card.node.scale).toBeCloseTo(scale);
  expect(card.node.zIndex).toBe(1100);
});

it.each([
  ['the dealt', { turn: 180 }],
  ['the cut', CUT],
])('is not mirrored after %s card was turned up', (_, to) => {
  const card = lay(KING_OF_HEARTS, 0, false);
  card.flipCard(0.5, to);
  advance(0.2);
  expect(card.open).toBe(false);
  advance(0.4);
  const { a, d } = card.Front.worldMatrix;
  expect([card.open, Math.sign(a), Math.sign(d)]).toEqual([true, 1, 1]);
});

it('is lifted and lowered by taps, and can be highlighted for a second', () => {
  const card = lay(KING_OF_HEARTS);
  card.onClick();
  expect([card.Clicked, card.node.y]).toEqual([true, 30]);
  card.onClick();
  expect([card.Clicked, card.node.y]).toEqual([false, 0]);
  card.drawTipAnimation();
  advance(0.9);
  expect([card.SelectMask.active, card.LightBorder.active]).toEqual([true, true]);
  advance(0.2);
  expect([card.SelectMask.active, card.LightBorder.active]).toEqual([false, false]);
});
