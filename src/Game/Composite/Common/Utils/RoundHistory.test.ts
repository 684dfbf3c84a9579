import { expect, test } from 'vitest';
import { DeclearHistory, HistoryData } from '../../RedAndBlack/RBFastStruct';

const [DIAMOND, CLUB, HEART, SPADE, JOKER] = [1, 17, 33, 49, 65];

function historyOf(...cards: number[]): DeclearHistory {
  const history = new DeclearHistory();
  history.refresh(cards.map((card) => ({ d: [card] })));
  return history;
}
const boardOf = (history: DeclearHistory, size: number) =>
  history.getComplexHistory(size).map((run) => run.map(({ idx16 }) => idx16));

test('the board shows the newest runs, the oldest of them first', () => {
  const history = historyOf(HEART, HEART + 1, HEART + 2, SPADE, CLUB);
  expect(boardOf(history, 2)).toEqual([[SPADE], [CLUB]]);
  expect(boardOf(history, 3)).toEqual([[HEART, HEART + 1, HEART + 2], [SPADE], [CLUB]]);
  expect(boardOf(historyOf(HEART, HEART + 1, HEART + 2), 2)).toEqual([[HEART + 1, HEART + 2]]);
});

test('counts a joker as neither red nor black', () => {
  const count = historyOf(HEART + 6, SPADE + 9, JOKER, DIAMOND).getWinCount();
  expect(count).toMatchObject({ total: 4, red: 2, black: 1, heart: 1, joker: 1, num_a_6: 1, num_7_10: 2 });
});

test('keeps the last hundred rounds', () => {
  const history = historyOf(...Array<number>(100).fill(HEART));
  history.addHistory(new HistoryData(CLUB));
  expect([history.historyArray.length, history.getSimpleHistory(2).map(({ idx16 }) => idx16)]).toEqual([
    100,
    [HEART, CLUB],
  ]);
});
