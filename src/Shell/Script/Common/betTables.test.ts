import { afterEach, expect, it } from 'vitest';
import { bindings, scenes } from '#engine';
import { endRun } from '#src/engine/restart';
import { CardFace } from '#src/Game/client/component/CardFace';
import { advance, startClient } from '#src/headless/testing';
import { ShellTeenpatti } from './ShellTeenpatti';
import { ShellTexasPoker } from './ShellTexasPoker';

afterEach(() => endRun());

/** Plays a hand to its end; the player acts by turns as told. Returns what the table says then. */
async function play(scene: string, seed: number, act: (turn: number) => void): Promise<string> {
  await startClient({ scene, seed });
  const table = scenes.current.getBelow<ShellTeenpatti | ShellTexasPoker>(
    scene === 'Teenpatti' ? ShellTeenpatti : ShellTexasPoker,
  )!;
  advance(0.1);
  const codes = scenes.current.getAll(CardFace).map(({ idx16 }) => idx16);
  expect(new Set(codes).size).toBe(codes.length);
  let turns = 0;
  for (let seconds = 0; seconds < 600 && !table.FinishNode.active; seconds++) {
    if (table.BottomNode.active) act(turns++);
    advance(1);
  }
  return table.FinishText.text;
}
const patti = () => scenes.current.getBelow(ShellTeenpatti)!;
const poker = () => scenes.current.getBelow(ShellTexasPoker)!;

it.each([
  ['blind to the end', () => patti().clickPour()],
  [
    'seen, with double stakes',
    () => {
      patti().clickSeencard();
      patti().clickSeenAdd();
      patti().clickPour();
    },
  ],
  ['shows', () => patti().clickShow()],
  ['packs', () => patti().clickPacked()],
])('plays Teen Patti to its end: %s', async (_, act) => {
  const ends = new Set<string>();
  for (let seed = 1; seed <= 6; seed++) ends.add(await play('Teenpatti', seed, act));
  expect([...ends].every((end) => end === 'YOU WIN' || end === 'You Lose')).toBe(true);
});

it.each([
  ['calls', () => poker().clickCheck()],
  ['raises', () => poker().clickRaise()],
  ['folds', () => poker().clickFold()],
])("plays hold'em to its end: %s", async (how, act) => {
  const ends = new Set<string>();
  for (let seed = 1; seed <= 8; seed++) ends.add(await play('TexasPoker', seed, act));
  if (how === 'folds') expect([...ends]).toEqual(['You Lose']);
  else expect([...ends].every((end) => end === 'YOU WIN' || end === 'You Lose')).toBe(true);
});

it('takes nothing any more once the result shows', async () => {
  await play('Teenpatti', 2, () => patti().clickPacked());
  const money = bindings.number('SingleUser.money');
  patti().clickPour();
  patti().clickShow();
  patti().clickSeencard();
  advance(20);
  expect([bindings.number('SingleUser.money'), patti().BottomNode.active]).toEqual([money, false]);
});
