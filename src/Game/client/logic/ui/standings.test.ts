import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Label, type Node } from '#engine';
import { RoomState, UserResult } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { Common } from '#src/Game/client/model/CommonModel';
import { ScoreRecord } from '#src/Game/client/model/ScoreRecord';
import { type EmptyLobby, emptyLobby, shown } from '#src/headless/emptyLobby';
import { advance, settled, tap } from '#src/headless/testing';
import { ME, rummyTable, type TableOptions } from '#src/screens/rummyTable';
import { ScoreBoard } from './ScoreBoard/ScoreBoard';
import { ScoreBoardItem } from './ScoreBoard/ScoreBoardItem';
import { SplitPrize } from './SplitPrize/SplitPrize';
import { SplitPrizeItem } from './SplitPrize/SplitPrizeItem';
import { TotalResult } from './TotalResult/TotalResult';
import { TotalResultItem } from './TotalResult/TotalResultItem';

const { ROOM_BASE_STATE_END: END, ROOM_BASE_STATE_START: START, ROOM_BASE_STATE_SPLIT: SPLIT } = RoomState;
const { ROOM_USER_RESULT_PLAY: PLAY, ROOM_USER_RESULT_WIN: WIN, ROOM_USER_RESULT_OUT: OUT } = UserResult;

let lobby: EmptyLobby;
beforeEach(async () => {
  lobby = await emptyLobby();
});
const pool = (options: TableOptions = {}) => rummyTable({ cls: 2, ...options });
const read = (part: Node) =>
  part
    .getAll(Label)
    .filter(({ node, text }) => node.running && text)
    .map(({ text }) => text)
    .join(' ');

describe('the score board', () => {
  const show = async (head: unknown, body: unknown) => {
    const model = pool();
    model.scoreBoardData.refresh({ head, body });
    PopHelper.Instance.showScoreBoard(model);
    await settled();
    return shown(lobby, ScoreBoard);
  };
  const rows = () => lobby.top.getAll(ScoreBoardItem).map(({ node }) => read(node));

  it("adds the deals up, and marks who was out and the player's own column", async () => {
    const board = await show(
      ['Me', 'B', 'A_very_long_name'],
      [
        [10, 0, 25],
        ['-1', 12, 3],
      ],
    );
    expect([board.Title.text, board.PlayName.text]).toEqual(['|GameID:77|Rummy#:3', 'Pool']);
    expect(board.UserNames.slice(0, 4).map(({ text, node }) => node.active && text)).toEqual([
      'Me',
      'B',
      'A_very_long_...',
      false,
    ]);
    expect(board.TotalScores.slice(0, 3).map(({ text }) => text)).toEqual(['9', '12', '28']);
    expect(board.TotalScores.slice(0, 2).map(({ node }) => node.color)).toEqual([0xfdb400, 0xdcdcdc]);
    expect(rows()).toEqual(['1 10 0 25', '2 Out 12 3']);
  });

  it('can be opened before the first deal is over', async () => {
    const board = await show(['Me', 'B'], undefined);
    expect([rows(), board.UserNames[1]?.text, board.TotalScores[1]?.text]).toEqual([['1'], 'B', '']);
  });
});

describe('the total result', () => {
  const show = async (
    options: TableOptions,
    ...how: [isSplit?: boolean, onClose?: () => void, onContinue?: () => void]
  ) => {
    const model = pool(options);
    PopHelper.Instance.showTotalResult(model, ...how);
    await settled();
    return shown(lobby, TotalResult);
  };
  const rows = () => lobby.top.getAll(TotalResultItem).map(({ node }) => read(node));
  const seats = {
    [ME]: { res: WIN, tscore: 40 },
    2: { res: OUT, tscore: 101, bonus: 20 },
    3: { res: OUT, tscore: 120 },
    4: { res: PLAY, tscore: 60 },
  };

  it('shows what each player has won or lost, and drops the record of the last deal', async () => {
    ScoreRecord.Instance.setRecord(2, pool());
    await show({ state: END, room: { bonus: 500 }, seats });
    expect(rows()).toEqual(['P1 Winner 40 +500', 'P2 101 -80 -20', 'P3 120 -100', 'P4 60 -100']);
    expect(ScoreRecord.Instance.getRecord(2)).toBeUndefined();
  });

  it('says of a game that goes on who is still in it', async () => {
    await show({ state: START, seats });
    expect(rows()).toEqual(['P1 40 Playing', 'P2 101 -80 -20', 'P3 120 -100', 'P4 60 Playing']);
  });

  it('keeps showing a shared prize when another result arrives', async () => {
    const model = pool({ state: END, seats: { [ME]: { res: WIN }, 2: { res: WIN } } });
    model.splitDataMap.set(ME, new Common.SplitData({ uid: ME, amount: 240.5 }));
    PopHelper.Instance.showTotalResult(model, true);
    await settled();
    PopHelper.Instance.showTotalResult(pool({ state: START }));
    expect(rows()).toEqual(['P1 Winner +240.5', 'P2 Winner +0']);
  });

  it.each([
    ['close', true, 'left'],
    ['onContinueBtnClicked', true, 'on'],
    ['onContinueBtnClicked', false, 'left'],
  ] as const)('runs once what belongs to "%s" (can go on: %s)', async (method, canGoOn, expected) => {
    const log: string[] = [];
    const go = canGoOn ? () => void log.push('on') : undefined;
    const result = await show({ seats }, false, () => void log.push('left'), go);
    result[method]();
    result.close();
    expect([log, result.node.isValid]).toEqual([[expected], false]);
  });
});

describe('the vote on a split', () => {
  const vote = async (accepted: readonly number[], left = 10) => {
    const model = pool({ state: SPLIT, left });
    for (const [i, vote] of accepted.entries()) {
      const uid = i + 1;
      const user_name = uid === 2 ? 'Priya Chakraborty' : `P${uid}`;
      model.splitDataMap.set(
        uid,
        new Common.SplitData({ uid, user_name, score: 30, drop: 2, amount: 99.5, accepted: vote }),
      );
    }
    PopHelper.Instance.showSplitPrize(model, onClose);
    await settled();
    return shown(lobby, SplitPrize);
  };
  const onClose = vi.fn();

  it('asks the player until the service has the answer', async () => {
    const split = await vote([2, 1, 3]);
    const answer = () => split.AnswerNode.active;
    expect(lobby.top.getAll(SplitPrizeItem).map(({ node }) => read(node))).toEqual([
      'P1 30 2 99.5 Waiting...',
      'Priya Chakra... 30 2 99.5 Agree',
      'P3 30 2 99.5 Refuse',
    ]);
    expect(answer()).toBe(true);
    tap(split.AnswerNode.names().get('Button')!);
    split.onYesClicked();
    expect([answer(), lobby.sent.map(([, data]) => data)]).toEqual([
      true,
      [expect.objectContaining({ s: 0 }), expect.objectContaining({ s: 1 })],
    ]);
    await vote([1, 1, 3]);
    expect([answer(), shown(lobby, SplitPrize)]).toEqual([false, split]);
  });

  it('closes when its time is over, which starts again with each vote', async () => {
    const split = await vote([2], 5);
    advance(4);
    expect(split.CountDown.text).toBe('The game will start in 1 second(s)');
    await vote([2], 5);
    advance(4);
    expect([split.node.isValid, onClose.mock.calls.length]).toEqual([true, 0]);
    advance(1);
    expect([split.node.isValid, onClose.mock.calls.length]).toEqual([false, 1]);
  });
});
