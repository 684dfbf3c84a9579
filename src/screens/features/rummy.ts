import { ScoreMode } from '#src/Game/client/component/scoreRules';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PlayType, RoomState, UserResult } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { Common } from '#src/Game/client/model/CommonModel';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { user } from '#src/Game/client/model/user';
import { rummyTable } from '../rummyTable';
import { panel, roomOf, type Screens, table } from '../ways';

const { ROOM_USER_RESULT_WIN: WIN, ROOM_USER_RESULT_LOSE: LOSE, ROOM_USER_RESULT_DROP: DROP } = UserResult;

const hand = [
  [52, 53, 54, 55],
  [40, 41, 42],
  [61, 29, 13],
  [2, 3, 4],
];

/** A window of the table, filled with the end of a deal. */
const windowOf = (cls: PlayType, open: (room: RoomModel, pops: PopHelper) => void, state?: RoomState) => ({
  open() {
    const me = user.uid;
    const seats = {
      [me]: { name: 'Asha', res: WIN, tscore: 76, tpoint: 12, draw: true },
      2: { name: 'Priya Chakraborty', res: LOSE, tscore: 56, tpoint: 60, score: 56, draw: true },
      3: { name: 'Vikram', res: DROP, tscore: 20, tpoint: 80, score: 20 },
    };
    const { rtype = '', name, currency, base } = roomOf(cls) ?? {};
    const room = rummyTable({
      me,
      cls,
      play: { rtype, name, currency, base },
      seats,
      room: { order: [me, 2, 3], rtype, bonus: 30 },
      declared: { [me]: hand, 2: [[5, 20, 33], [7, 8, 9, 10], hand[1] ?? [], [1, 25, 60]] },
      ...(state !== undefined && { state }),
    });
    room.recordData.refresh({ 0: { 24: 0 }, [me]: { 5: 0, 20: 1, 39: 0 }, 2: { 17: 0 }, 3: { 44: 1 } });
    room.scoreBoardData.refresh({
      head: ['Asha', 'Priya', 'Vikram'],
      body: [
        [0, 24, 20],
        [12, 0, 40],
        [0, 36, 20],
      ],
    });
    open(room, PopHelper.Instance);
    // `rummyTable` has replaced the list of games, so the service is asked for it again
    LobbyModel.Instance.sendGetGames();
  },
});
const { RUMMY_POINTS, RUMMY_POOL } = PlayType;

export default {
  'rummy-table': table(RUMMY_POINTS, 'Sort'),
  'pool-table': table(RUMMY_POOL, 'Sort'),
  'rummy-help': panel(UIPath.HelpView),
  'rummy-info': panel(UIPath.GameInfo, 'InitView'),
  'rummy-score': windowOf(RUMMY_POINTS, (room, pops) => pops.showScoreWindow(ScoreMode.OVER, room)),
  'rummy-thrown': windowOf(RUMMY_POINTS, (room, pops) => pops.showCardRecorder(room)),
  'rummy-best': windowOf(RUMMY_POINTS, (_, pops) => pops.showBestDeclare(hand, 12, 80, 13)),
  'pool-scores': windowOf(RUMMY_POOL, (room, pops) => pops.showScoreBoard(room)),
  'pool-split': windowOf(
    RUMMY_POOL,
    (room, pops) => {
      for (const [uid, { name }] of room.allUserData.userMap) {
        const vote = { uid, user_name: name, score: 30, drop: 2, amount: 99.5, accepted: 2 };
        room.splitDataMap.set(uid, new Common.SplitData(vote));
      }
      pops.showSplitPrize(room);
    },
    RoomState.ROOM_BASE_STATE_SPLIT,
  ),
  'pool-result': windowOf(
    RUMMY_POOL,
    (room, pops) => pops.showTotalResult(room),
    RoomState.ROOM_BASE_STATE_END,
  ),
} satisfies Screens;
