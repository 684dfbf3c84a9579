import { afterEach, expect, it } from 'vitest';
import { ports, Sprite, SpriteFrame, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { advance, startClient, tap } from '#src/headless/testing';
import { ShellSlot } from './ShellSlot';
import { checkReward } from './slotReels';
import { games } from './testing';

afterEach(() => endRun());

it.each([
  [[3, 3, 5], 3],
  [[5, 3, 3], 0],
  [[3, 5, 3], 0],
  [[7, 7, 7], 14],
  [[0, 0, 0], 0],
])('%j is worth %d', (line, value) => {
  expect(checkReward(line)).toBe(value);
});

it('takes ten points a spin, pays what the lines on the screen are worth, and stores the balance', async () => {
  await startClient({ scene: 'SlotGame', seed: 3 });
  advance(0.1);
  const slot = scenes.current.getBelow(ShellSlot)!;
  let balance = 5000;
  let wins = 0;
  for (let spin = 0; spin < games(100); spin++) {
    expect([slot.playerScore.text, slot.spinButton.interactable]).toEqual([String(balance), true]);
    for (let taps = 0; taps < 3; taps++) tap(slot.spinButton.node);
    advance(4.5);
    const shown = slot.bars.map((bar) => {
      const strip = bar.children.map((cell) => ({ y: cell.y + bar.y, cell }));
      return strip.filter(({ y }) => Math.abs(y) < 200).sort((a, b) => b.y - a.y);
    });
    expect(shown.map((cells) => cells.map(({ y }) => Math.round(y)))).toEqual(Array(3).fill([180, 0, -180]));
    const iconAt = (reel: number, line: number) => {
      const frame = shown[reel]?.[line]?.cell.getBelow(Sprite)?.frame;
      return frame instanceof SpriteFrame ? slot.icons.indexOf(frame) : -1;
    };
    const lines = [0, 1, 2].map((line) => checkReward([0, 1, 2].map((reel) => iconAt(reel, line))));
    advance(0.3);
    expect(slot.fades.map(({ active }) => active)).toEqual(lines.map((value) => value > 0));
    const won = 10 * lines.reduce((sum, value) => sum + value, 0);
    if (won) wins++;
    balance += won - 10;
    advance(3.2);
  }
  expect(wins).toBeGreaterThan(5);
  expect(ports().store.get('playerScoreValuetessel_mint')).toBe(String(balance));
}, 600_000);
