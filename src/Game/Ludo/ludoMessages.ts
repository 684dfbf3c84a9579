import { GameEvent, LuDoUIEvent } from '../client/global/enum/game/Event';
import { ErrorCode } from '../client/global/enum/game/Game';
import { S2C } from '../client/global/enum/net/S2C';
import { HAS_DROPPED, IS_AWAY, OVER, PLAYS } from '../client/global/rounds';
import {
  byNumber,
  toInteger,
  toNumber,
  toReal,
  toRecord,
  toRecords,
  toUnits,
} from '../client/model/common/record';
import { type Messages, type Step, tells, time, whole } from '../client/model/RoomLine';
import { user } from '../client/model/user';
import { tell } from '../fromework/global/event/EventHelper';
import type { LuDoHelper } from './LuDoHelper';
import { courseOf, YARD } from './moves';
import { Demand, LudoMove, LudoRank } from './records';

const { GAME, ERROR } = S2C;

type Change = Step<LuDoHelper>;

const snapshot: readonly Change[] = [
  time,
  (table, data) => table.initData(data),
  tells(GameEvent.S2C_ENTER_ROOM),
];

/** Puts all tokens where a game starts. */
const tokens: Change = (table, { cls }) => {
  const { start } = courseOf(toInteger(cls));
  for (const player of table.getPlayerInfos().values()) Object.assign(player, start);
};
const firstHand: Change = (table, { first_hand_info }) => {
  table.firstHand = byNumber(first_hand_info).map(([uid, sent]) => [uid, toNumber(toRecord(sent).point)]);
};

// ---- turns

/** How the game goes on once the roll or the move has been shown. */
const room: Change = ({ room }, { uid, room_data, act_time, point }) => {
  room.refresh(room_data);
  room.point = toInteger(point) ?? room.point;
  room.act_time = toReal(act_time);
  if (room.player !== toInteger(uid)) room.can_move_piece = [];
};
/** The player may roll. */
const turn: Change = ({ room }, { uid, dl }) => {
  const player = toNumber(uid);
  Object.assign(room, { player, cstate: Demand.ROLL, dl: toReal(dl), act_time: 0, can_move_piece: [] });
};
const finishJump: Change = (table, { uid, room_data }) => turn(table, { uid, dl: toRecord(room_data).dl });

const move: Change = (table, data) => {
  table.move = new LudoMove(data);
  table.room.can_move_piece = [];
  const { uid, piece, way, current_relative_index: from, back_to_home } = table.move;
  if (piece) table.put(uid, piece, way.at(-1) ?? from);
  for (const [owner, hit] of back_to_home) table.put(owner, hit, YARD);
};

// ---- players

const states: Change = (table, { user_data }) => {
  for (const [uid, sent] of byNumber(user_data)) setState(table, uid, toRecord(sent).state);
};
/** A player who has given up stays so for the rest of the game. */
function setState(table: LuDoHelper, uid: unknown, state: unknown): void {
  const player = table.getPlayerInfos().get(toNumber(uid));
  if (player && player.state !== HAS_DROPPED) player.state = toInteger(state) ?? player.state;
}
const onDropRoom: Change = (table, { uid }) => setState(table, uid, HAS_DROPPED);
const onAutoPlay: Change = (table, { uid, auto }) => setState(table, uid, auto ? IS_AWAY : PLAYS);
const onPlayerBalance: Change = (table, { total_fee }) => {
  const own = table.playerAt(0);
  if (own) own.total_fee = toUnits(toInteger(total_fee));
};

const ranking: Change = (table, { rank_info }) => {
  table.room.state = OVER;
  table.ranking = toRecords(rank_info, LudoRank);
};
const onLeaveRoom: Change = (_, { uid }) => {
  if (toInteger(uid) === user.uid) tell(GameEvent.S2C_LEAVE_SINGLE);
};
const _onError: Change = (_, { c }) => {
  if (toInteger(c) === ErrorCode.USER_CURRENCY_ERROR) tell(LuDoUIEvent.c_NO_MONEY);
};

/** For messages that may name no room: they always count. */
const counts = () => true;

/** What the messages of a Ludo room do. */
export const ludoMessages: Messages<LuDoHelper> = {
  [GAME.ROOM_ENTER_ROOM]: snapshot,
  [GAME.ROOM_START_ROOM]: snapshot,
  [GAME.ROOM_START_TIPS]: [tokens, tells(LuDoUIEvent.c_DOWNTIME)],
  [GAME.ROOM_FIRST_HAND]: [firstHand, tells(GameEvent.S2C_ORDER_SHOW)],

  [GAME.BROADCAST_TURN_THROW]: [time, turn, tells(LuDoUIEvent.c_GAME_TURN)],
  [GAME.LUDO_FINISH]: { counts, steps: [time, finishJump, tells(LuDoUIEvent.c_GAME_TURN)] },
  [GAME.ROOM_DRAW]: [time, room, states, tells(GameEvent.S2C_DRAW, ({ uid }) => uid)],
  [GAME.ROOM_DISCARD]: [time, room, move, states, tells(GameEvent.S2C_DISCARD)],

  [GAME.ROOM_DROP]: [onDropRoom, tells(GameEvent.S2C_DROP)],
  [GAME.ROOM_AUTOPLAY]: [onAutoPlay, tells(GameEvent.S2C_AUTOPLAY)],
  [GAME.ROOM_PLAYER_BALANCE]: { counts, steps: [onPlayerBalance, tells('playerData')] },
  [GAME.ROOM_EXPRESSION]: { room: 'r', steps: [tells(GameEvent.S2C_EXPRESSION, whole)] },

  [GAME.ROOM_RANK]: [ranking, tells(LuDoUIEvent.c_GAME_RANK)],
  [GAME.ROOM_LEAVE]: [onLeaveRoom],
  [GAME.ROOM_LEAVE_SINGLE]: [onLeaveRoom],
  [GAME.ROOM_DISMISS]: [tells(GameEvent.S2C_DISMISS_ROOM)],
  [ERROR.ERROR_CODE]: { room: 'r', steps: [_onError] },
};
