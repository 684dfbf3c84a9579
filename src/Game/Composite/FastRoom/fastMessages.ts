import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { type Sent, toInteger, toList, toRecord, toUnits } from '#src/Game/client/model/common/record';
import { type Messages, type Step, tells, time, wallet, whole } from '#src/Game/client/model/RoomLine';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { limit, more, room, stakes } from '../Common/Utils/BettingModel';
import { RBFastEvent, RBFastGameEvent, RBFastUIEvent } from '../RedAndBlack/RBFastEvent';
import type { FastRoomModel } from './FastRoomModel';
import { DeclearData } from './records';

type Change = Step<FastRoomModel<unknown>>;

const seat: Change = (model, { user_data }) => model.refreshUserData(user_data);
const winners: Change = (model, { win_options }) => {
  model.win_options = toList(win_options);
};
const result: Change = (model, { declear_data }) => model.refreshDeclearData(declear_data);
const noResult: Change = (model) => {
  model.declearData = new DeclearData();
};
const missedWin: Change = (model, { auto_win_fee }) => {
  if (auto_win_fee !== undefined) model.missedWin = toUnits(auto_win_fee);
};
const endOfAutoPlay: Change = ({ userData }) => {
  if (userData) userData.auto = false;
};

/** What the messages of both fast rooms do. */
export const fastMessages: Messages<FastRoomModel<unknown>> = {
  [S2C.GAME.ROOM_ENTER_ROOM]: [
    time,
    (model, data) => model.refreshOptions(data),
    seat,
    (model, { declear_history }) => model.declearHistory.refresh(declear_history),
    tells(RBFastUIEvent.UI_INIT_ODDS_AMOUNT),
    room,
    stakes,
    limit,
    result,
    winners,
    missedWin,
    more,
    tells(RBFastGameEvent.GAME_RECONNECT, ({ uid }) => uid),
    tells(RBFastEvent.S2C_ENTER_ROOM_FAST, ({ uid }) => uid),
  ],
  [S2C.GAME.ROOM_SWITCH_ROOM]: [tells(RBFastEvent.S2C_SWITCH_ROOM_FAST, ({ r }) => r)],
  [S2C.GAME.ROOM_DEAL]: [
    time,
    room,
    seat,
    noResult,
    tells(RBFastEvent.S2C_DEAL_FAST, (_, { deal_card: [wildCard] }) => ({ wildCard })),
  ],
  [S2C.GAME.ROOM_START_BET]: [time, room, tells(RBFastUIEvent.UI_EFFECT_START_BET)],
  [S2C.GAME.ROOM_BET]: [time, ownBet],
  [S2C.GAME.ROOM_BET_BATCH]: [
    time,
    stakes,
    more,
    tells(RBFastEvent.S2C_BET_BATCH_FAST, (data, model) => model.getBetRecordArray(data.bet_batch_data)),
  ],
  [S2C.GAME.ROOM_STOP_BET]: [time, room, tells(RBFastUIEvent.UI_EFFECT_STOP_BET)],
  [S2C.GAME.ROOM_SHOW]: [
    time,
    ({ declearHistory: rounds }, { room_data }) =>
      rounds.addHistory(rounds.read({ d: toRecord(room_data).show_card })),
    room,
    winners,
    stakes,
    noResult,
    result,
    (model) => model.roundShown(),
    tells(RBFastEvent.S2C_SHOW_FAST),
  ],
  [S2C.GAME.ROOM_RESET_ROOM]: [
    time,
    room,
    seat,
    (model, data) => {
      if (toRecord(data.kick_data)[user.uid] !== undefined) endOfAutoPlay(model, data);
    },
    more,
    tells(RBFastEvent.S2C_RESET_FAST),
  ],
  [S2C.GAME.ROOM_AUTOPLAY]: [time, seat, tells(RBFastEvent.S2C_AUTO_PLAY_FAST)],
  [S2C.GAME.ROOM_REPEAT_BET]: [
    time,
    (model, data) => {
      if (tellRefusal(data)) return;
      seat(model, data);
      stakes(model, data);
      tell(RBFastEvent.S2C_REPEAT_BET_FAST);
    },
  ],
  [S2C.GAME.ROOM_INTERACT]: [time, tells(RBFastEvent.S2C_INTERACT_FAST, whole)],
  [S2C.GAME.ROOM_LEAVE]: [time, tells(RBFastEvent.S2C_LEAVE_FAST)],
  [S2C.GAME.ROOM_LEAVE_SINGLE]: [time, tells(RBFastEvent.S2C_LEAVE_SINGLE_FAST, whole)],
  [S2C.GAME.ROOM_DISMISS]: [time, endOfAutoPlay, tells(RBFastEvent.S2C_DISMISS_ROOM_FAST, whole)],
  [S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE]: [balance, wallet, tells(GameEvent.S2C_SEND_AVAILABLE_BALANCE)],
};

/** Takes only the player's own bet: those of others come in batches. */
function ownBet(model: FastRoomModel<unknown>, data: Sent): void {
  const better = toRecord(data.bet_user);
  if (toInteger(better.uid) !== user.uid || tellRefusal(data)) return;
  stakes(model, data);
  model.refreshPlayerRecord(better.bet_record);
  balance(model, better);
  if (model.userData) {
    model.userData.auto = Boolean(better.auto);
    model.userData.repeat = Boolean(better.repeat);
  }
  const bet_batch_data = model.getBetRecordArray(better.bet_batch_data);
  tell(RBFastEvent.S2C_BET_FAST, { bet_batch_data, uid: better.uid });
  more(model, data);
}

const REFUSED = 1;
function tellRefusal({ bet_err, bet_total }: Sent): boolean {
  if (toInteger(bet_err) !== REFUSED) return false;
  tell(RBFastEvent.TABLE_REPEAT_BET_ERROR, { bet_total: toUnits(bet_total) });
  return true;
}

function balance(model: FastRoomModel<unknown>, { total_fee }: Sent): void {
  model.total_fee = toUnits(total_fee);
  if (model.userData) model.userData.total_fee = model.total_fee;
}
