import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { byNumber, toNumber, toUnits } from '#src/Game/client/model/common/record';
import { type Messages, type Step, tells, time, wallet, whole } from '#src/Game/client/model/RoomLine';
import { takeBalances } from '#src/Game/client/model/roomChanges';
import { user } from '#src/Game/client/model/user';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import type { TeenPattiModel } from './TeenPattiModel';

const { GAME } = S2C;

type Change = Step<TeenPattiModel>;

const room: Change = ({ roomData, optData }, { room_data }) => {
  roomData.refresh(room_data);
  optData.refresh(room_data);
};
const turn: Change = ({ optData }, { opt_data }) => optData.refresh(opt_data);
const seats: Change = ({ allUserData }, { user_data }) => allUserData.refresh(user_data);
const balances: Change = (_, data) => takeBalances(data);
const result: Change = ({ allUserData, resetData }, data) => {
  allUserData.kickList = new Map(byNumber(data.kick_data).map(([uid, reason]) => [uid, toNumber(reason)]));
  resetData.refresh(data);
};
/** A balance that is pushed for another room, in thousandths. It is cut, not rounded, to two decimals. */
const ownBalance: Change = (model, { total_fee }) => {
  const own = model.getPlayerData();
  if (own) own.total_fee = inHundredths(toUnits(total_fee));
};
const ownDeposit: Change = (model, { is_recharging }) => {
  const own = model.getPlayerData();
  if (own) own.is_recharging = Boolean(is_recharging);
};

/** Passes the seats on as they were sent, as a missing hand doesn't mean the same as an empty one. */
const jokers = tells(GameEvent.UPDATE_JOKER_CARD, ({ user_data }) => user_data);
export const endOfDeposit = tells(GameEvent.HIDLE_ADD_CASH);

/** What the messages of a Teen Patti room do. */
export const teenPattiMessages: Messages<TeenPattiModel> = {
  [GAME.ROOM_ENTER_ROOM]: [room, time, seats, balances, tells(GameEvent.S2C_ENTER_ROOM, whole), jokers],
  [GAME.ROOM_SWITCH_ROOM]: [tells(GameEvent.S2C_SWITCH_ROOM, ({ r }) => r)],
  [GAME.ROOM_CARD_SHOW]: [room, seats, tells(GameEvent.S2C_CARD_SHOW), jokers],
  [GAME.ROOM_CARD_CONFIRM]: [tells(GameEvent.S2C_CARD_CONFIRM)],
  [GAME.ROOM_START_ROOM]: [room, time, seats, tells(GameEvent.S2C_START_ROOM), jokers],
  [GAME.ROOM_RESET_ROOM]: [
    turn,
    time,
    seats,
    result,
    balances,
    tells(GameEvent.S2C_RESET),
    endOfDeposit,
    jokers,
  ],
  [GAME.ROOM_LEAVE]: [turn, time, seats, tells(GameEvent.S2C_LEAVE), jokers],
  [GAME.ROOM_LEAVE_SINGLE]: [time, tells(GameEvent.S2C_LEAVE_SINGLE, whole)],
  [GAME.ROOM_DROP]: [turn, time, seats, balances, tells(GameEvent.S2C_DROP), jokers],
  [GAME.ROOM_DISMISS]: [tells(GameEvent.S2C_DISMISS_ROOM, ({ state }) => ({ state }))],
  [GAME.ROOM_SEND_AVAILABLE_BALANCE]: [ownBalance, wallet, tells(GameEvent.S2C_SEND_AVAILABLE_BALANCE)],

  [GAME.ROOM_SEE_CARD]: [time, seats, tells(GameEvent.S2C_SEE_CARD, ({ uid }) => ({ uid })), jokers],
  [GAME.ROOM_WAGER]: [
    turn,
    time,
    seats,
    tells(GameEvent.S2C_WAGER, ({ uid, min_fee, recharge }) => ({ uid, min_fee, recharge })),
    jokers,
  ],
  [GAME.ROOM_INITIATE_COMPARE]: [
    turn,
    time,
    seats,
    tells(GameEvent.S2C_INITIATE_COMPARE, ({ uid }) => ({ uid })),
    jokers,
  ],
  [GAME.ROOM_CONFIRM_COMPARE]: [
    turn,
    time,
    seats,
    tells(GameEvent.S2C_CONFIRM_COMPARE, ({ res, active_uid, passive_uid }) => ({
      res,
      active_uid,
      passive_uid,
    })),
    jokers,
  ],

  [GAME.ROOM_INITIATE_RECHARGE]: [turn, time, seats, tells(GameEvent.S2C_INITIATE_RECHARGE, whole), jokers],
  [GAME.ROOM_FINISH_RECHARGE]: [
    turn,
    time,
    seats,
    endOfDeposit,
    tells(GameEvent.S2C_FINISH_RECHARGE),
    jokers,
  ],
  [GAME.ROOM_RECHARGE_AMOUNT]: { room: 'room_id', steps: [tells(GameEvent.S2C_RECHARGE_AMOUNT, whole)] },
  [GAME.ROOM_QUERY_RECHARGE_STATUS]: [
    (model, data) => {
      if (toNumber(data.uid) !== user.uid) return;
      ownDeposit(model, data);
      // in another player's turn, it is their deposit that shows, and it goes on
      if (!data.is_recharging && model.checkOptUser()) endOfDeposit(model, data);
    },
  ],
  [GAME.ROOM_EXPRESSION]: { room: 'r', steps: [tells(GameEvent.S2C_EXPRESSION, whole)] },
};
