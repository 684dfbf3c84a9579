import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import {
  byNumber,
  type Sent,
  toInteger,
  toList,
  toRecord,
  toUnits,
} from '#src/Game/client/model/common/record';
import { type Messages, type Step, tells, time, wallet, whole } from '#src/Game/client/model/RoomLine';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { BlastGameEvent, BlastUIEvent } from './BlastEvent';
import type { BlastModel } from './BlastModel';
import { UserData } from './BlastStruct';

type Change = Step<BlastModel>;

const room: Change = (model, { room_data }) => model.roomData.refresh(room_data);
const players: Change = (model, { user_data }) => model.refreshUserData(user_data);
const tellsRound = tells(BlastUIEvent.BLAST_RECORD_ROUND_REFRESH);

/** What the messages of the crash game's room do; `BlastProxy` adds the one with the player's records. */
export const blastMessages: Messages<BlastModel> = {
  [S2C.GAME.ROOM_ENTER_ROOM]: [time, enter],
  [S2C.GAME.ROOM_SWITCH_ROOM]: [tells(BlastGameEvent.S2C_SWITCH_ROOM_BLAST, ({ r }) => r)],
  [S2C.GAME.ROOM_DEAL]: [
    time,
    room,
    (model) => model.clearUserData(),
    (model, { user_data }) => model.refreshUserDataSingle(user_data),
    tellsRound,
    tells(BlastGameEvent.S2C_DEAL_BLAST),
  ],
  [S2C.GAME.ROOM_START_BET]: [time, room, tells(BlastUIEvent.BLAST_BET_START)],
  [S2C.GAME.ROOM_BET]: [time, bet, tellsRound, tells(BlastGameEvent.S2C_BET_BLAST)],
  [S2C.GAME.ROOM_BET_BATCH]: [
    time,
    (model, { bet_batch_data }) => model.refreshUserData(bet_batch_data),
    tellsRound,
    tells(BlastGameEvent.S2C_BET_BATCH_BLAST),
  ],
  [S2C.GAME.ROOM_STOP_BET]: [time, room, tells(BlastUIEvent.BLAST_ROCKET_START)],
  [S2C.GAME.ROOM_ESCAPE]: [
    time,
    (model, { escape_user }) => model.refreshUserDataSingle(escape_user),
    tellsRound,
    tells(BlastUIEvent.BLAST_ROCKET_ESCAPE, ({ escape_user }) => new UserData(escape_user)),
  ],
  [S2C.GAME.ROOM_ESCAPE_BATCH]: [
    (model, { escape_batch_data }) => model.refreshUserData(escape_batch_data),
    tellsRound,
    tells(BlastUIEvent.BLAST_ROCKET_ESCAPE_BATCH, ({ escape_batch_data }) => escape_batch_data),
  ],
  [S2C.GAME.ROOM_BOOM]: [
    time,
    room,
    players,
    ({ declearHistory: flights }, { declear_data }) => flights.addHistory(flights.read(declear_data)),
    tellsRound,
    tells(BlastUIEvent.BLAST_ROCKET_STOP),
  ],
  [S2C.GAME.ROOM_RESET_ROOM]: [time, room, players, reset],
  [S2C.GAME.ROOM_AUTOPLAY]: [
    (model, { auto }) => {
      model.autoPlay = Boolean(auto);
      if (model.own) model.own.auto = model.autoPlay;
    },
    tells(BlastGameEvent.S2C_AUTO_PLAY_BLAST),
  ],
  [S2C.GAME.ROOM_LEAVE]: [time, tells(BlastGameEvent.S2C_LEAVE_BLAST)],
  [S2C.GAME.ROOM_LEAVE_SINGLE]: [time, tells(BlastGameEvent.S2C_LEAVE_SINGLE_BLAST, whole)],
  [S2C.GAME.ROOM_DISMISS]: [tells(BlastGameEvent.S2C_DISMISS_ROOM_BLAST, whole)],
  [S2C.ERROR.ERROR_CODE]: { room: 'r', steps: [tells(BlastGameEvent.S2C_REFUSED_BLAST)] },
  // only a balance that names this room counts; in other games it is the other way round
  [S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE]: {
    room: 'rid',
    steps: [balance, wallet, tells(GameEvent.S2C_SEND_AVAILABLE_BALANCE)],
  },
};

function enter(model: BlastModel, data: Sent): void {
  const { uid, bet_fee_currency, bet_fee_currency_section, declear_history } = data;
  if (toInteger(uid) !== user.uid) {
    players(model, data);
    tell(BlastGameEvent.S2C_ENTER_ROOM_BLAST, uid);
    return;
  }
  model.clearUserData();
  room(model, data);
  players(model, data);
  model.declearHistory.refresh(declear_history);
  model.bet_fee_currency = toList(bet_fee_currency).map(toUnits);
  const { min, max } = toRecord(bet_fee_currency_section);
  model.bet_min = toUnits(min);
  model.bet_max = toUnits(max);
  tell(BlastGameEvent.GAME_RECONNECT, uid);
  tell(BlastUIEvent.BLAST_RECORD_LOTTERY_REFRESH);
  tell(BlastUIEvent.BLAST_RECORD_ROUND_REFRESH);
}

function bet(model: BlastModel, { bet_user }: Sent): void {
  model.refreshUserDataSingle(bet_user);
  const { own } = model;
  if (!own || toInteger(toRecord(bet_user).uid) !== user.uid) return;
  model.total_fee = own.total_fee;
  model.autoPlay = own.auto;
}

/** Removes players who were put out. If the player is one of them, nothing else matters. */
function reset(model: BlastModel, { kick_data }: Sent): void {
  for (const [uid] of byNumber(kick_data)) {
    if (uid === user.uid) {
      tell(GameEvent.S2C_LEAVE_SINGLE);
      return;
    }
    model.deleteUserData(uid);
  }
  tell(BlastUIEvent.BLAST_RECORD_ROUND_REFRESH);
  tell(BlastGameEvent.S2C_RESET_BLAST);
}

function balance(model: BlastModel, { total_fee }: Sent): void {
  model.total_fee = toUnits(total_fee);
  if (model.own) model.own.total_fee = model.total_fee;
}
