import { afterEach, beforeEach, expect, it } from 'vitest';
import { cardPrefab } from '#assets/scenes/shell/card';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance } from '#src/headless/testing';
import { Card_Alpha } from './Card_Alpha';
import { setIsShowWildCard } from './GroupHelper_Alpha';

const ACE_OF_SPADES = 49;
const JOKER = 66;

let card: Card_Alpha;
beforeEach(async () => {
  const { ui } = await emptyLobby();
  card = cardPrefab().instantiate().get(Card_Alpha)!;
  ui.add(card.node);
});
afterEach(() => setIsShowWildCard(true));

it('is marked from the start if it is wild, but not if it is a joker', () => {
  const isMarked = (code: number, wild: number) => {
    card.init(code, true, wild);
    return card.WildCard.node.active;
  };
  expect([isMarked(ACE_OF_SPADES, 1), isMarked(ACE_OF_SPADES, 2), isMarked(JOKER, 1)]).toEqual([
    true,
    false,
    false,
  ]);
  setIsShowWildCard(false);
  expect(isMarked(ACE_OF_SPADES, 1)).toBe(false);
});

it('grows while it turns over, which leaves its "open" state as it was', () => {
  card.init(ACE_OF_SPADES, false);
  card.flipCard();
  advance(0.25);
  expect(card.node.scale).toBeCloseTo(1.2);
  advance(0.3);
  expect([card.node.scale, card.Front.active, card.Back.node.active, card.open]).toEqual([
    1,
    true,
    false,
    false,
  ]);
});

it('moves back to its stored place in two steps, half the way each', () => {
  Object.assign(card.node, { x: 100, y: 40 });
  card.setLocation();
  Object.assign(card.node, { x: -100, y: 240 });
  card.moveLocation();
  advance(0.1);
  expect([card.pos, card.node.scale, card.node.angle]).toEqual([{ x: 0, y: 140 }, 0.75, 15]);
  advance(0.15);
  expect([card.pos, card.node.scale, card.node.angle]).toEqual([{ x: 100, y: 40 }, 0.7, 0]);
});

it('is touched only within its edges, as large as it is drawn', () => {
  Object.assign(card.node, { x: 10, scale: 0.5 });
  const { width, height } = card.node;
  const touched = [width / 4 - 1, width / 4].map((x) => card.isTouch(10 + x, height / 4 - 1));
  expect([touched, card.isTouch(10, height / 4)]).toEqual([[true, false], false]);
});
