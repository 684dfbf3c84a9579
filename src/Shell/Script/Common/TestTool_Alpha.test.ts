import { beforeEach, expect, it, vi } from 'vitest';
import { ports } from '#engine';
import { useHeadless } from '#src/headless/testing';
import * as dealer from './TestTool_Alpha';

beforeEach(() => void useHeadless());

it('deals every card once, the wild one apart', () => {
  dealer.reset('Rummy');
  const wild = dealer.getWild();
  const dealt = [wild, dealer.getCard(), ...dealer.getHandCards(), ...dealer.getHandCards()];
  expect(dealer.getWild()).toBe(wild);
  while (dealer.getRandomValue(0) !== undefined) dealt.push(dealer.getCard());
  expect([dealt.length, new Set(dealt).size, dealer.getCard()]).toEqual([52, 52, undefined]);
});

it.each([undefined, '', 'Rummer'])('takes two unshuffled packs for %j', (tag) => {
  dealer.reset(tag);
  expect([dealer.getCard(), dealer.getRandomValue(51), dealer.getRandomValue(104)]).toEqual([1, 66, 66]);
});

it.each([
  [0.02, 5, [2, 3, 4, 0, 1]],
  [0.04, 3, [0, 1, 2]],
])('with the random number %d, draws who begins among %d players', (draw, players, order) => {
  vi.spyOn(ports(), 'random').mockReturnValue(draw);
  expect(dealer.getFirst(players)).toEqual(order);
});
