import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { type Sent, toNumber, toRecord, toUnits } from '#src/Game/client/model/common/record';
import { type Messages, type Step, tells, time, wallet, whole } from '#src/Game/client/model/RoomLine';
import { user } from '#src/Game/client/model/user';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { limit, more, room, stakes } from './BettingModel';
import { CompositeGameEvent, CompositeUIEvent, OddsEvent, UserEvent } from './CompositeEvent';
import type { CompositeModel } from './CompositeModel';
import { DeclearData, numbersOf, Phase } from './CompositeStruct';

type Change = Step<CompositeModel<unknown>>;

const memberCount: Change = (model, { total_user }) => {
  model.total_user = toNumber(total_user);
};
export const members: Change = (model, { user_data }) => model.refreshUserData(user_data);
const labels: Change = (model, { bet_options_label }) => model.refreshBetOptionLabel(bet_options_label);
export const winners: Change = (model, { win_options }) => {
  model.win_options = numbersOf(win_options);
};
export const result: Change = (model, { declear_data }) => {
  model.refreshDeclearData(declear_data);
  model.takePayments();
};
const noResult: Change = (model) => {
  model.declearData = new DeclearData();
};
/** Forgets the result of the last round if a new one has begun: otherwise it would be paid once more. */
const resultSoFar: Change = (model, data) => {
  const { state } = model.roomData;
  if (!data.declear_data && (state === Phase.DEALT || state === Phase.BETTING)) noResult(model, data);
  model.refreshDeclearData(data.declear_data);
};
export const historyRow: Change = (model, data) => {
  const row = model.resultOf(data);
  if (row) model.declearHistory.addHistory(model.declearHistory.read(row));
};
const tellsMemberCount = tells(CompositeUIEvent.UI_MEMBER_COUNT_CHANGE, ({ total_user }) =>
  toNumber(total_user),
);

/** Reads chips and areas from the player's own entry. That has to come first: stakes are read with them. */
export const ownFields: Change = (model, data) => {
  if (data.user_data && isPlayer(data.uid)) model.refreshOwn(data);
};
export const entry: readonly Change[] = [
  time,
  memberCount,
  (model, data) => {
    if (!data.user_data) return;
    members(model, data);
    if (isPlayer(data.uid)) comeIn(model, data);
    tell(GameEvent.S2C_ENTER_ROOM, data.uid);
  },
  tellsMemberCount,
];

/** What the messages of all betting rooms do. */
export const compositeMessages = {
  [S2C.GAME.ROOM_ENTER_ROOM]: [ownFields, ...entry],
  [S2C.GAME.ROOM_SWITCH_ROOM]: [tells(GameEvent.S2C_SWITCH_ROOM, ({ r }) => r)],
  [S2C.GAME.ROOM_DEAL]: [
    time,
    memberCount,
    room,
    members,
    noResult,
    tells(GameEvent.S2C_AB_DEAL, (_, { deal_card: [wildCard] }) => ({ wildCard })),
    tellsMemberCount,
  ],
  [S2C.GAME.ROOM_START_BET]: [
    time,
    room,
    tells(CompositeGameEvent.UI_EFFECT_START_BET),
    tells(UserEvent.USER_SHOW_COUNTDOWN),
  ],
  [S2C.GAME.ROOM_BET]: [time, stakes, labels, betOf],
  [S2C.GAME.ROOM_BET_BATCH]: [
    time,
    stakes,
    labels,
    tells(GameEvent.S2C_AB_BET_BATCH, (data, model) => model.getBetRecordArray(data.bet_batch_data)),
  ],
  [S2C.GAME.ROOM_STOP_BET]: [
    time,
    room,
    tells(CompositeGameEvent.UI_EFFECT_STOP_BET),
    tells(UserEvent.USER_HIDE_COUNTDOWN),
  ],
  [S2C.GAME.ROOM_SHOW]: [
    more,
    historyRow,
    time,
    room,
    winners,
    stakes,
    noResult,
    result,
    tells(GameEvent.S2C_AB_SHOW),
  ],
  [S2C.GAME.ROOM_RESET_ROOM]: [time, memberCount, room, tells(GameEvent.S2C_RESET), tellsMemberCount],
  [S2C.GAME.ROOM_INTERACT]: [tells(GameEvent.S2C_INTERACT, whole)],
  [S2C.GAME.ROOM_RANK]: [
    time,
    (model, data) => {
      if (data.total_user !== undefined) memberCount(model, data);
      model.rankData.refresh(data.rank);
    },
    tells(GameEvent.S2C_AB_RANK, (_, { rankData }) => rankData),
  ],
  [S2C.ERROR.ERROR_CODE]: { room: 'r', steps: [tells(OddsEvent.ODDS_REFUSED, ({ c }) => toNumber(c))] },
  [S2C.GAME.ROOM_LEAVE]: [time, tells(GameEvent.S2C_LEAVE)],
  [S2C.GAME.ROOM_LEAVE_SINGLE]: [time, tells(GameEvent.S2C_LEAVE_SINGLE, whole)],
  [S2C.GAME.ROOM_DISMISS]: [tells(GameEvent.S2C_DISMISS_ROOM, whole)],
  [S2C.GAME.ROOM_SEND_AVAILABLE_BALANCE]: [
    (model, { total_fee }) => model.refreshBalance(user.uid, toUnits(total_fee)),
    wallet,
    tells(GameEvent.S2C_SEND_AVAILABLE_BALANCE),
  ],
} satisfies Messages<CompositeModel<unknown>>;

function comeIn(model: CompositeModel<unknown>, data: Sent): void {
  for (const take of [room, stakes, labels, limit, resultSoFar, winners]) take(model, data);
  model.arrive();
  tell(CompositeGameEvent.GAME_RECONNECT, data.uid);
}

/** The bet of the player or of a member at a seat. Those of everybody else come in batches. */
function betOf(model: CompositeModel<unknown>, { bet_user }: Sent): void {
  if (!bet_user) return;
  const { uid, total_fee, bet_record, bet_batch_data } = toRecord(bet_user);
  if (isPlayer(uid)) model.refreshPlayerRecord(bet_record);
  model.refreshBalance(uid, toUnits(total_fee));
  tell(GameEvent.S2C_AB_BET, { bet_batch_data: model.getBetRecordArray(bet_batch_data), uid });
}

const isPlayer = (uid: unknown): boolean => String(uid) === String(user.uid);
