import { expect, it, vi } from 'vitest';
import { Button, SkeletonPlayer, touches } from '#engine';
import { playEmoji } from '#src/Game/client/global/AnimTool';
import { advance, settled, tap } from '#src/headless/testing';
import { GameEmoji } from './GameEmoji';
import { sitDown } from './testing';

it('lets the player choose what to throw at whom', async () => {
  const { board, sent } = await sitDown();
  const head = board.HeadManager.getSeatByUid(2)!.head.node;
  tap(head);
  await settled();
  const picker = board.EmojiNode.getBelow(GameEmoji)!;
  advance(0.1);
  expect([picker.panel.x, picker.panel.y]).toEqual([head.x - 50, head.y - 45]);
  tap(picker.panel.getAll(Button)[7]!.node);
  advance(0.1);
  const throwing = { receive_uid: 2, expression_index: 7 };
  expect(sent.at(-1)).toEqual(['Room.send_expression', expect.objectContaining(throwing)]);
  expect(picker.node.active).toBe(false);
  tap(head);
  expect([picker.node.active, board.EmojiNode.getAll(GameEmoji)]).toEqual([true, [picker]]);
  // a tap beside the picker closes it
  touches.begin({ x: 100, y: 200 });
  touches.end({ x: 100, y: 200 });
  expect(picker.node.active).toBe(false);
});

it('plays every emoji to its end, and clears it away', async () => {
  const error = vi.spyOn(console, 'error');
  const { board } = await sitDown();
  const flying = () => board.EmojiNode.getAll(SkeletonPlayer).length;
  for (let thing = 0; thing < 9; thing++)
    playEmoji({ x: -300, y: 0 }, { x: 300, y: 0 }, board.EmojiNode, thing, 1);
  await settled();
  // the last thing has a second figure: the hand that lets it go
  expect(flying()).toBe(10);
  advance(4);
  expect([flying(), error.mock.calls]).toEqual([0, []]);
});
