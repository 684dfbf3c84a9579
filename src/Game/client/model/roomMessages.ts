import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { isOne, type Sent } from './common/record';
import { isSameRoom, lobby } from './lobby';
import { RoomModelManager } from './RoomModelManager';
import {
  balances,
  type Change,
  declarations,
  endOfRound,
  firstGame,
  hand,
  openingCard,
  openPile,
  ownDraw,
  readiness,
  seat,
  seats,
  sortSwitch,
  splitRows,
  table,
  takenCard,
  thrownCard,
  time,
  toss,
  turn,
  turnOfRoom,
} from './roomChanges';

/** A message of the rummy table: what it changes there, in this order, and the event that the views then get. */
export interface RoomMessage {
  readonly name: string;
  readonly changes: readonly Change[];
  readonly event: GameEvent;
  readonly detail?: (data: Sent) => unknown;
  /** Whether the message is for this table; without it, when its `rid` is that of the player's room. */
  readonly counts?: (data: Sent) => boolean;
}

/** Refreshes the table and tells the views of it; a message that is for another room does nothing. */
export function receive(message: RoomMessage, data: Sent): boolean {
  const { counts = ({ rid }) => isSameRoom(rid, lobby.roomID), changes, event, detail } = message;
  if (!counts(data)) return false;
  const room = RoomModelManager.Instance.getModel();
  for (const change of changes) change(room, data);
  tell(event, detail?.(data));
  return true;
}

const { GAME } = S2C;

/** The toss for the first turn. The player's answer follows by itself. */
export const orderShown: RoomMessage = {
  name: GAME.ROOM_ORDER_SHOW,
  changes: [turn, toss],
  event: GameEvent.S2C_ORDER_SHOW,
};

export const roomMessages: Readonly<Record<string, RoomMessage>> = {
  _onEnterRoom: {
    name: GAME.ROOM_ENTER_ROOM,
    changes: [time, seats, table, turnOfRoom, openPile, hand, sortSwitch, splitRows, balances],
    event: GameEvent.S2C_ENTER_ROOM,
    detail: ({ uid }) => uid,
  },
  _onOrderConfirm: { name: GAME.ROOM_ORDER_CONFIRM, changes: [], event: GameEvent.S2C_ORDER_CONFIRM },
  _onCardShow: {
    name: GAME.ROOM_CARD_SHOW,
    changes: [table, turnOfRoom, hand, sortSwitch, openingCard],
    event: GameEvent.S2C_CARD_SHOW,
  },
  _onCardConfirm: { name: GAME.ROOM_CARD_CONFIRM, changes: [hand], event: GameEvent.S2C_CARD_CONFIRM },
  _onStartRoom: {
    name: GAME.ROOM_START_ROOM,
    changes: [time, table, turnOfRoom, seats, openPile],
    event: GameEvent.S2C_START_ROOM,
  },

  _onDraw: {
    name: GAME.ROOM_DRAW,
    changes: [time, (room, data) => room.drawData.refresh(data), turn, hand, sortSwitch, ownDraw, takenCard],
    event: GameEvent.S2C_DRAW,
  },
  _onDiscard: {
    name: GAME.ROOM_DISCARD,
    changes: [time, (room, data) => room.discardData.refresh(data), turn, seat, hand, sortSwitch, thrownCard],
    event: GameEvent.S2C_DISCARD,
  },
  _onFinish: {
    name: GAME.ROOM_FINISH,
    changes: [time, (room, data) => room.finishData.refresh(data), turn, seat, hand],
    event: GameEvent.S2C_FINISH,
  },
  _onDeclear: {
    name: GAME.ROOM_DECLEAR,
    changes: [time, turn, declarations],
    event: GameEvent.S2C_DECLEAR_SUCCESS,
  },
  _onSyncCard: { name: GAME.ROOM_SYNC_CARD, changes: [], event: GameEvent.S2C_SYNC_CARD },
  _onDeclearFail: {
    name: GAME.ROOM_DECLEAR_FAIL,
    changes: [time, (room, data) => room.declearFailData.refresh(data), turn, seat, hand],
    event: GameEvent.S2C_DECLEAR_FAIL,
  },
  _onResetRoom: {
    name: GAME.ROOM_RESET_ROOM,
    changes: [
      time,
      turn,
      declarations,
      endOfRound,
      balances,
      firstGame,
      (room) => {
        room.syncCard = [];
      },
    ],
    event: GameEvent.S2C_RESET,
  },

  _onLeave: {
    name: GAME.ROOM_LEAVE,
    changes: [time, turn, seats, (room, data) => room.leaveData.refresh(data)],
    event: GameEvent.S2C_LEAVE,
  },
  /** Comes, too, when the player is in no room any more. */
  _onLeaveSingle: {
    name: GAME.ROOM_LEAVE_SINGLE,
    counts: ({ rid }) => lobby.roomID === 0 || isSameRoom(rid, lobby.roomID),
    changes: [time, (room, data) => room.leaveData.refresh(data)],
    event: GameEvent.S2C_LEAVE_SINGLE,
  },
  _onDrop: {
    name: GAME.ROOM_DROP,
    changes: [time, (room, data) => room.dropData.refresh(data), turn, seat, balances],
    event: GameEvent.S2C_DROP,
  },
  _onDismiss: {
    name: GAME.ROOM_DISMISS,
    changes: [(room, data) => room.dismissData.refresh(data)],
    event: GameEvent.S2C_DISMISS_ROOM,
  },
  _onKick: { name: GAME.ROOM_KICK, changes: [], event: GameEvent.S2C_KICK },

  _onAutoSortSwitch: {
    name: GAME.ROOM_AUTOSORT_SWITCH,
    changes: [
      (room, data) => {
        room.autoSortSwitch = isOne(data.switch);
      },
    ],
    event: GameEvent.S2C_AUTOSORT_SWITCH,
  },
  _onAutoSort: { name: GAME.ROOM_AUTOSORT, changes: [hand, sortSwitch], event: GameEvent.S2C_AUTOSORT },
  _onAutoPlay: {
    name: GAME.ROOM_AUTOPLAY,
    changes: [time, seat, turn],
    event: GameEvent.S2C_AUTOPLAY,
    detail: ({ user_data }) => user_data,
  },

  _onScoreWindow: {
    name: GAME.ROOM_SCORE_WINDOW,
    changes: [(room, { score_window }) => room.scoreBoardData.refresh(score_window)],
    event: GameEvent.S2C_SCORE_WINDOW,
  },
  _onInitiateSplit: {
    name: GAME.ROOM_INITIATE_SPLIT,
    changes: [time, splitRows, turn],
    event: GameEvent.S2C_INITIATE_SPLIT,
  },
  _onSplit: { name: GAME.ROOM_SPLIT, changes: [splitRows], event: GameEvent.S2C_SPLIT },
  _onSplitResult: {
    name: GAME.ROOM_SPLIT_RESULT,
    changes: [time, splitRows, seats, turn],
    event: GameEvent.S2C_SPLIT_RESULT,
  },
  _onRejoin: {
    name: GAME.ROOM_REJOIN,
    changes: [(room, data) => room.rejoinData.refresh(data), seats],
    event: GameEvent.S2C_REJOIN,
  },
  _onReady: { name: GAME.ROOM_READY, changes: [time, readiness], event: GameEvent.S2C_READY },
  _onExpression: {
    name: GAME.ROOM_EXPRESSION,
    counts: ({ r }) => isSameRoom(r, lobby.roomID),
    changes: [],
    event: GameEvent.S2C_EXPRESSION,
    detail: (data) => data,
  },
};
