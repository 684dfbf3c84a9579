import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { isOne } from './common/record';
import { type Messages, type Step, tells, time, whole } from './RoomLine';
import type { RoomModel } from './RoomModel';
import {
  balances,
  declarations,
  endOfRound,
  falseDeclaration,
  firstGame,
  hand,
  noFalseDeclarations,
  nothingDeclared,
  nothingDeclaredYet,
  nothingThrown,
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
  toss,
  turn,
  turnOfRoom,
  vote,
} from './roomChanges';

const { GAME } = S2C;

/** The toss for the first turn. */
export const orderShown: readonly Step<RoomModel>[] = [turn, toss, tells(GameEvent.S2C_ORDER_SHOW)];

/** What the messages of the rummy table do. */
export const roomMessages: Messages<RoomModel> = {
  [GAME.ROOM_ENTER_ROOM]: [
    time,
    seats,
    table,
    turnOfRoom,
    openPile,
    hand,
    sortSwitch,
    nothingThrown,
    nothingDeclaredYet,
    vote,
    balances,
    tells(GameEvent.S2C_ENTER_ROOM, ({ uid }) => uid),
  ],
  [GAME.ROOM_ORDER_SHOW]: orderShown,
  [GAME.ROOM_ORDER_CONFIRM]: [tells(GameEvent.S2C_ORDER_CONFIRM)],
  [GAME.ROOM_CARD_SHOW]: [
    table,
    turnOfRoom,
    hand,
    sortSwitch,
    openingCard,
    nothingThrown,
    nothingDeclared,
    noFalseDeclarations,
    tells(GameEvent.S2C_CARD_SHOW),
  ],
  [GAME.ROOM_CARD_CONFIRM]: [hand, tells(GameEvent.S2C_CARD_CONFIRM)],
  [GAME.ROOM_START_ROOM]: [time, table, turnOfRoom, seats, openPile, tells(GameEvent.S2C_START_ROOM)],

  [GAME.ROOM_DRAW]: [
    time,
    (room, data) => room.drawData.refresh(data),
    turn,
    hand,
    sortSwitch,
    ownDraw,
    takenCard,
    tells(GameEvent.S2C_DRAW),
  ],
  [GAME.ROOM_DISCARD]: [
    time,
    (room, data) => room.discardData.refresh(data),
    turn,
    seat,
    hand,
    sortSwitch,
    thrownCard,
    tells(GameEvent.S2C_DISCARD),
  ],
  [GAME.ROOM_FINISH]: [
    time,
    (room, data) => room.finishData.refresh(data),
    turn,
    seat,
    hand,
    tells(GameEvent.S2C_FINISH),
  ],
  [GAME.ROOM_DECLEAR]: [time, turn, declarations, tells(GameEvent.S2C_DECLEAR_SUCCESS)],
  [GAME.ROOM_SYNC_CARD]: [tells(GameEvent.S2C_SYNC_CARD)],
  [GAME.ROOM_DECLEAR_FAIL]: [time, falseDeclaration, turn, seat, hand, tells(GameEvent.S2C_DECLEAR_FAIL)],
  [GAME.ROOM_RESET_ROOM]: [
    time,
    turn,
    declarations,
    endOfRound,
    balances,
    firstGame,
    (room) => {
      room.syncCard = [];
    },
    tells(GameEvent.S2C_RESET),
  ],

  [GAME.ROOM_LEAVE]: [
    time,
    turn,
    seats,
    (room, data) => room.leaveData.refresh(data),
    tells(GameEvent.S2C_LEAVE),
  ],
  [GAME.ROOM_LEAVE_SINGLE]: [
    time,
    (room, data) => room.leaveData.refresh(data),
    tells(GameEvent.S2C_LEAVE_SINGLE),
  ],
  [GAME.ROOM_DROP]: [
    time,
    (room, data) => room.dropData.refresh(data),
    turn,
    seat,
    balances,
    tells(GameEvent.S2C_DROP),
  ],
  [GAME.ROOM_DISMISS]: [(room, data) => room.dismissData.refresh(data), tells(GameEvent.S2C_DISMISS_ROOM)],
  [GAME.ROOM_KICK]: [tells(GameEvent.S2C_KICK)],

  [GAME.ROOM_AUTOSORT_SWITCH]: [
    (room, data) => {
      room.autoSortSwitch = isOne(data.switch);
    },
    tells(GameEvent.S2C_AUTOSORT_SWITCH),
  ],
  [GAME.ROOM_AUTOSORT]: [hand, sortSwitch, tells(GameEvent.S2C_AUTOSORT)],
  [GAME.ROOM_AUTOPLAY]: [time, seat, turn, tells(GameEvent.S2C_AUTOPLAY, ({ user_data }) => user_data)],

  [GAME.ROOM_SCORE_WINDOW]: [
    (room, { score_window }) => room.scoreBoardData.refresh(score_window),
    tells(GameEvent.S2C_SCORE_WINDOW),
  ],
  [GAME.ROOM_INITIATE_SPLIT]: [time, vote, turn, tells(GameEvent.S2C_INITIATE_SPLIT)],
  [GAME.ROOM_SPLIT]: [splitRows, tells(GameEvent.S2C_SPLIT)],
  [GAME.ROOM_SPLIT_RESULT]: [time, splitRows, seats, turn, tells(GameEvent.S2C_SPLIT_RESULT)],
  [GAME.ROOM_REJOIN]: [
    time,
    (room, data) => room.rejoinData.refresh(data),
    seats,
    tells(GameEvent.S2C_REJOIN),
  ],
  [GAME.ROOM_READY]: [time, readiness, tells(GameEvent.S2C_READY)],
  [GAME.ROOM_EXPRESSION]: { room: 'r', steps: [tells(GameEvent.S2C_EXPRESSION, whole)] },
};
