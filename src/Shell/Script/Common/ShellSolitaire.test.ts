import { afterEach, expect, it } from 'vitest';
import { find, scenes, touches } from '#engine';
import { endRun } from '#src/engine/restart';
import { getFigure, getPattern } from '#src/Game/client/global/cards';
import { advance, seeded, settled, startClient, tap } from '#src/headless/testing';
import { SingleUserModel } from '../User/SingleUserModel';
import { Card_Alpha } from './Card_Alpha';
import { type Laid, Patience, SolitaireMatchType } from './patience';
import { ShellSolitaire } from './ShellSolitaire';
import { games } from './testing';

afterEach(() => endRun());
const { stack, stackShow, show, showSide, success } = SolitaireMatchType;

const gameOf = (seed: number) => {
  const random = seeded(seed);
  const deck = [0, 16, 32, 48].flatMap((suit) => Array.from({ length: 13 }, (_, i) => suit + i + 1));
  const shuffled = deck.map((idx16) => ({ idx16, at: random() })).sort((a, b) => a.at - b.at);
  return new Patience(
    shuffled.map(
      ({ idx16 }, matchIndex): Laid => ({ idx16, matchIndex, matchType: stack, matchCol: -1, matchRow: -1 }),
    ),
  );
};

/** Plays by simple rules: moves a run that frees a closed card, else the waste, else draws from the stock. */
function play(game: Patience<Laid>): boolean {
  const onto = (run: readonly Laid[]) =>
    [0, 1, 2, 3].some((f) => game.isTouchSuccess(run, f)) ||
    [0, 1, 2, 3, 4, 5, 6].some((column) => {
      const target = game.getLastCard(show, column);
      return target
        ? !run.includes(target) && game.isTouchShowMatch(run, target)
        : game.isTouchShow13(run, column);
    });
  for (let idle = 0; idle < 60; idle++) {
    for (let column = 0; column < 7; column++) {
      const [first] = game.cards
        .filter((c) => c.matchType === show && c.matchCol === column)
        .sort((a, b) => a.matchRow - b.matchRow);
      if (!first || (first.matchRow === 0 && getFigure(first.idx16) === 13) || !onto(game.runFrom(first)))
        continue;
      idle = 0;
      if (game.turn(column) && !game.getLastCard(showSide)) return true;
    }
    const waste = game.getLastCard(stackShow);
    if (waste && onto([waste])) idle = 0;
    else game.draw();
  }
  return false;
}

it('deals games that are won or come to a stop, and loses no card', () => {
  let won = 0;
  for (let seed = 1; seed <= games(200); seed++) {
    const game = gameOf(seed);
    expect(game.deal()).toHaveLength(28);
    for (let column = 0; column < 7; column++) game.turn(column);
    const isOver = play(game);
    const places = new Set(
      game.cards.map((c) =>
        c.matchCol < 0 ? `${c.matchType} ${c.matchIndex}` : `${c.matchType} ${c.matchCol} ${c.matchRow}`,
      ),
    );
    const piles = game.cards.filter(({ matchType }) => matchType === show || matchType === showSide);
    expect(new Set(piles.map((c) => `${c.matchCol} ${c.matchRow}`)).size).toBe(piles.length);
    expect(places.size).toBe(52);
    if (!isOver) continue;
    won++;
    game.checkVictory();
    const tops = [0, 1, 2, 3].map((f) => game.getLastCard(success, f)?.idx16 ?? 0);
    expect([tops.map(getFigure), new Set(tops.map(getPattern)).size]).toEqual([[13, 13, 13, 13], 4]);
  }
  expect(won).toBeGreaterThan(3);
}, 600_000);

it('draws the stock again in the same order', () => {
  const game = gameOf(1);
  game.deal();
  const pass = () => Array.from({ length: 24 }, () => game.draw()?.idx16);
  const first = pass();
  expect([game.draw(), game.cards.filter(({ matchType }) => matchType === stack).length]).toEqual([
    undefined,
    24,
  ]);
  expect(pass()).toEqual(first);
});

it('sends back a dragged card that does not fit, and takes 50 coins from a player who leaves', async () => {
  await startClient({ scene: 'Solitaire', seed: 8 });
  const table = scenes.current.getBelow(ShellSolitaire)!;
  advance(0.5);
  for (let taps = 0; taps < 3; taps++) tap(table.StackCard);
  advance(3.5);
  expect(table.xCard.getAll(Card_Alpha).filter(({ Front }) => Front.active)).toHaveLength(7);
  const places = () => table.xCard.children.map(({ x, y }) => `${Math.round(x)} ${Math.round(y)}`).sort();
  const start = places();
  const middle = { x: 640, y: 100 };
  for (const column of table.ShowCardList) {
    const at = table.xCard.children
      .filter(({ x }) => Math.abs(x - column.x) < 1)
      .sort((a, b) => a.y - b.y)[0]!
      .toWorld();
    touches.begin(at);
    touches.move(middle);
    touches.end(middle);
    advance(0.5);
  }
  expect(places()).toEqual(start);
  const stock = table.StackCard;
  for (let taps = 0; taps < 3; taps++) tap(stock);
  advance(0.5);
  expect(places().filter((place) => place === '-550 -34')).toHaveLength(3);
  const { money } = SingleUserModel.Instance;
  tap(find('Canvas/UILayer/Back')!);
  await settled();
  expect([scenes.current.name, SingleUserModel.Instance.money - money]).toEqual(['First', -50]);
});
