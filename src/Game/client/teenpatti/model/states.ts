import { RoomState, TP_UserState } from '#src/Game/client/global/enum/game/Game';

// The states that only Teen Patti knows, beside those of `rounds.ts`.

/** Cards are compared, or somebody is asked to. */
export const COMPARE = RoomState.ROOM_BASE_STATE_COMPARE_CARD;
/** The turn waits for a deposit. */
export const DEPOSIT = RoomState.ROOM_BASE_STATE_RECHARGE;

/** The values of a player's `tp_state`. */
export const {
  ROOM_USER_STATE_INIT: NO_STAKE,
  ROOM_USER_STATE_BLIND: BLIND,
  ROOM_USER_STATE_SEEN: SEEN,
  ROOM_USER_STATE_CHAAL: CHAAL,
  ROOM_USER_STATE_COMPARE: COMPARES,
  ROOM_USER_STATE_RECHARGE: DEPOSITS,
} = TP_UserState;
