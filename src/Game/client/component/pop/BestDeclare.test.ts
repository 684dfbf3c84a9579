import { beforeEach, expect, it } from 'vitest';
import type { Component } from '#engine';
import { AutoSort } from '#src/Game/client/logic/game/sort/AutoSort';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { PopHelper } from '../../global/PopHelper';
import { Card } from '../Card';
import { Group } from '../Group';
import { BestDeclare } from './BestDeclare';

let lobby: EmptyLobby;
beforeEach(async () => {
  lobby = await emptyLobby();
  AutoSort.Instance.init(80, 13);
  const declared = [
    [52, 53, 54, 1, 2],
    [3, 36, 37, 38, 39],
    [6, 22, 38],
  ];
  PopHelper.Instance.showBestDeclare(declared, 12, 80, 13);
  await settled();
});

it('deals the better groups card by card, each with its bar and name, and then tells the score', () => {
  const best = shown(lobby, BestDeclare);
  const active = (parts: readonly Component[]) => parts.filter(({ node }) => node.active).length;
  const seen = () => [active(best.node.getAll(Card)), active(best.node.getAll(Group))];
  expect([best.CardParent.width, best.Line.height]).toEqual([940, 1130].map((n) => expect.closeTo(n)));
  advance(0.25);
  expect([seen(), best.BestScore.node.active]).toEqual([[3, 0], false]);
  advance(0.3);
  expect(seen()).toEqual([3, 1]);
  advance(3);
  expect([seen(), best.BestScore.text, best.BestScore.node.scale]).toEqual([[13, 4], '0', 1]);
  const names = best.node.getAll(Group).map(({ GroupScore }) => GroupScore.text);
  expect(names).toEqual(['Pure Sequence', 'Pure Sequence', 'Pure Sequence', 'Set']);
});

it('can be closed before all cards are laid out', () => {
  const { node } = shown(lobby, BestDeclare);
  advance(0.5);
  PopHelper.Instance.hideBestDeclare();
  advance(3);
  expect([node.isValid, lobby.top.getAll(Card)]).toEqual([false, []]);
});
