import { RoomState, UserResult, UserState } from './enum/game/Game';

// Short names for the states of a round and of its players, and for the players' results.

export const {
  ROOM_BASE_STATE_NONE: EMPTY,
  ROOM_BASE_STATE_WAIT: WAIT,
  ROOM_BASE_STATE_MATCH: MATCH,
  ROOM_BASE_STATE_COMPARE: TOSS,
  ROOM_BASE_STATE_SENDCARD: DEAL,
  ROOM_BASE_STATE_START: TURNS,
  ROOM_BASE_STATE_FINISH: FINISH,
  ROOM_BASE_STATE_DECLEAR: DECLARE,
  ROOM_BASE_STATE_SPLIT: SPLIT,
  ROOM_BASE_STATE_END: OVER,
} = RoomState;

export const {
  ROOM_USER_STATE_WATCH: WATCHES,
  ROOM_USER_STATE_PLAY: PLAYS,
  ROOM_USER_STATE_LEAVE: HAS_LEFT,
  ROOM_USER_STATE_DROP: HAS_DROPPED,
  ROOM_USER_STATE_OUT: IS_OUT,
  ROOM_USER_STATE_AUTO: IS_AWAY,
} = UserState;

export const {
  ROOM_USER_RESULT_PLAY: OPEN,
  ROOM_USER_RESULT_WIN: WON,
  ROOM_USER_RESULT_LOSE: LOST,
  ROOM_USER_RESULT_DROP: DROPPED,
  ROOM_USER_RESULT_OUT: OUT,
} = UserResult;

/** A player's `confirm_state` when they are ready for the next round. */
export const READY = 4;
