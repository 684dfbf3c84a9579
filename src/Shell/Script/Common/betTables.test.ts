import { beforeEach, expect, it } from 'vitest';
import { assets, bindings, scenes } from '#engine';
import { CardFace } from '#src/Game/client/component/CardFace';
import { emptyLobby } from '#src/headless/emptyLobby';
import { advance, settled } from '#src/headless/testing';
import { ShellTeenpatti } from './ShellTeenpatti';
import { ShellTexasPoker } from './ShellTexasPoker';
import { ShellTWPlayer, TWPlayerState } from './ShellTWPlayer';
import { games } from './testing';

beforeEach(async () => void (await emptyLobby({ seed: 2 })));

/** Plays a hand to its end, with `act` for each turn of the player. Returns the text of the result. */
async function play(scene: string, act: (turn: number) => void): Promise<string> {
  assets.openScene(scene);
  await settled();
  const table = scenes.current.getBelow<ShellTeenpatti | ShellTexasPoker>(
    scene === 'Teenpatti' ? ShellTeenpatti : ShellTexasPoker,
  )!;
  advance(0.1);
  const dealt = scenes.current.getAll(CardFace).map(({ idx16 }) => idx16);
  expect([dealt.length, new Set(dealt).size]).toEqual([15, 15]);
  let turns = 0;
  for (let seconds = 0; seconds < 900 && !table.FinishNode.active; seconds++) {
    if (table.BottomNode.active) act(turns++);
    advance(1, 4);
    const left = scenes.current.getAll(CardFace).map(({ idx16 }) => idx16);
    expect(dealt).toEqual(expect.arrayContaining(left));
    expect(new Set(left).size).toBe(left.length);
  }
  return table.FinishText.text;
}
const patti = () => scenes.current.getBelow(ShellTeenpatti)!;
const poker = () => scenes.current.getBelow(ShellTexasPoker)!;

const EITHER = ['YOU WIN', 'You Lose'];
it.each<[string, string, () => void, readonly string[]]>([
  ['Teenpatti', 'blind to the end', () => patti().clickPour(), EITHER],
  [
    'Teenpatti',
    'seen, with double stakes',
    () => {
      patti().clickSeencard();
      patti().clickSeenAdd();
      patti().clickPour();
    },
    EITHER,
  ],
  ['Teenpatti', 'with a show', () => patti().clickShow(), EITHER],
  ['Teenpatti', 'packing', () => patti().clickPacked(), ['You Lose']],
  ['TexasPoker', 'calling', () => poker().clickCheck(), EITHER],
  ['TexasPoker', 'raising', () => poker().clickRaise(), EITHER],
  ['TexasPoker', 'folding', () => poker().clickFold(), ['You Lose']],
])(
  'plays "%s" to its end, %s',
  async (scene, _, act, ends) => {
    const seen = new Set<string>();
    for (let hand = games(20); hand > 0; hand--) seen.add(await play(scene, act));
    expect([...seen].sort()).toEqual(ends);
  },
  600_000,
);

/** Opens a table, and waits for the first turn. */
async function deal(scene: string): Promise<void> {
  assets.openScene(scene);
  await settled();
  advance(7, 4);
}

it('counts a lap only when everybody has had a turn, even if the first player packs', async () => {
  await deal('Teenpatti');
  const first = scenes.current.getAll(ShellTWPlayer).find(({ state }) => state === TWPlayerState.run);
  patti().clickSeenAdd();
  first?.updateLogic(TWPlayerState.discard);
  first?.sendCallback();
  advance(1.1);
  expect([first?.state, patti().AddButton.checked]).toEqual([TWPlayerState.discard, true]);
});

it('says what a call costs', async () => {
  await deal('TexasPoker');
  while (!poker().BottomNode.active) advance(1, 4);
  const money = bindings.number('SingleUser.money');
  const price = Number(poker().labCall.text.replace(/\D/g, ''));
  poker().clickCheck();
  expect(price).toBeGreaterThan(0);
  expect(bindings.number('SingleUser.money')).toBe(money - price);
});

it('takes neither money nor orders once the result shows', async () => {
  await play('Teenpatti', () => patti().clickPour());
  const money = bindings.number('SingleUser.money');
  patti().clickPour();
  patti().clickShow();
  patti().clickSeencard();
  advance(20);
  const { BottomNode, SeeButton } = patti();
  expect([bindings.number('SingleUser.money'), BottomNode.active, SeeButton.active]).toEqual([
    money,
    false,
    false,
  ]);
});
