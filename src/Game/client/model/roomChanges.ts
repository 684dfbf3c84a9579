import { ports } from '#engine';
import type { CardCode } from '#src/Game/client/global/cards';
import { DEAL, FINISH, TURNS } from '#src/Game/client/global/rounds';
import { isRecord } from '#src/Game/fromework/global/TObj';
import { readJson } from '#src/Game/fromework/net/NetUtils';
import * as Platform from '#src/Game/platform/Platform';
import { Common } from './CommonModel';
import { byNumber, isNumber, isOne, type Sent, toReal } from './common/record';
import { isCards, toGroups } from './common/seats';
import type { Step } from './RoomLine';
import type { RoomModel } from './RoomModel';
import { purses, updateWallet } from './wallet';

type Change = Step<RoomModel>;

// ---- the parts of the table that messages carry

export const turn: Change = (room, { opt_data }) => room.optData.refresh(opt_data);
export const turnOfRoom: Change = (room, { room_data }) => room.optData.refresh(room_data);
export const table: Change = (room, { room_data }) => room.roomData.refresh(room_data);
export const seats: Change = (room, { user_data }) => room.allUserData.refresh(user_data);
export const seat: Change = (room, { user_data }) => room.allUserData.refreshOptUser(user_data);
export const openPile: Change = (room, { record }) => room.recordData.refresh(record);
export const balances: Change = (_room, data) => takeBalances(data);

/** The player's own cards. */
export const hand: Change = (room, { user_card_data: sent }) => {
  if (!isRecord(sent)) return;
  room.declearCards = toGroups(sent.declear);
  room.handCards = isCards(sent.hand) ? sent.hand : [];
  room.declearAutoSortCards = toGroups(sent.declear_autosort);
  room.syncCard = toGroups(sent.sync_card);
};
export const sortSwitch: Change = (room, { user_card_data: sent }) => {
  if (isRecord(sent)) room.autoSortSwitch = isOne(sent.auto);
};
export const splitRows: Change = (room, { split_data }) => {
  for (const [uid, row] of byNumber(split_data)) room.splitDataMap.set(uid, new Common.SplitData(row));
};
/** The rows of a vote on splitting the prize. They replace those of an earlier vote. */
export const vote: Change = (room, data) => {
  if (byNumber(data.split_data).length > 0) room.splitDataMap.clear();
  splitRows(room, data);
};
export const declarations: Change = (room, { declear_data }) => {
  if (!isRecord(declear_data)) return;
  room.allUserData.refresh(declear_data.user_data);
  room.declearData.refresh(declear_data);
};

// ---- what only one message does

export const toss: Change = (room, { order_card }) => {
  if (isCardByPlayer(order_card)) room.orderCard = order_card;
};
const isCardByPlayer = (value: unknown): value is Readonly<Record<string, CardCode>> =>
  isRecord(value) && Object.values(value).every(isNumber);
export const openingCard: Change = (room, { room_data }) => {
  if (!isRecord(room_data)) return;
  room.recordData.firstCard = (isCards(room_data.last) && room_data.last.at(-1)) || 0;
  room.recordData.firstDraw = false;
};
/** Forgets the last discard, which may be from an earlier round. */
export const nothingThrown: Change = (room) => {
  room.discardData = new Common.DiscardData();
};
/** Otherwise, the scores would show hands of an earlier round beside players who are out or declared falsely. */
export const nothingDeclared: Change = (room) => {
  room.declearData = new Common.DeclearData();
};
/** For players who come back: they may have missed the deal. */
export const nothingDeclaredYet: Change = (room, data) => {
  if ([DEAL, TURNS, FINISH].some((phase) => phase === room.optData.state)) nothingDeclared(room, data);
};
export const falseDeclaration: Change = (room, data) => {
  room.declearFailData.refresh(data);
  if (isNumber(data.uid)) room.falseDeclarers = [...room.falseDeclarers, data.uid];
};
export const noFalseDeclarations: Change = (room) => {
  room.falseDeclarers = [];
};
/** Comes after `turn`: whoever has drawn keeps the turn, so if it is the player's, they have drawn. */
export const ownDraw: Change = (room) => {
  if (room.own && room.checkOptUser()) room.own.draw = true;
};
export const takenCard: Change = (room, { dt, lc_uid, card }) => {
  if (isOne(dt) && isNumber(lc_uid) && isNumber(card)) room.recordData.onDraw(lc_uid, card);
};
export const thrownCard: Change = (room, { uid, card }) => {
  if (isNumber(uid) && isNumber(card)) room.recordData.onDiscard(uid, card);
};
export const readiness: Change = (room, { uid, confirm_state }) => {
  const ready = isNumber(uid) && room.allUserData.getUserData(uid);
  if (ready) ready.confirm_state = toReal(confirm_state);
};
export const endOfRound: Change = (room, data) => {
  room.allUserData.kickList = isRecord(data.kick_data) ? data.kick_data : null;
  room.roomData.split = Boolean(data.split);
  room.dealsResult = toReal(data.deals_result) ?? 0;
  if (data.is_recharge !== undefined) room.is_recharge = Boolean(data.is_recharge);
  if (room.roomData.round) room.roomData.round++;
};
const FIRST_GAME = 'SDKEVENT_FIRST_GAMEING';
/** Reports the end of the first round that is played on this device. */
export const firstGame: Change = () => {
  const { store } = ports();
  if (readJson(store.get(FIRST_GAME) ?? '') === true) return;
  store.set(FIRST_GAME, 'true');
  Platform.logUnlockAchievement(FIRST_GAME);
  Platform.fbLogUnlockAchievementEvent();
};

/** Takes over balances that a room sends in units, by money type. */
export function takeBalances({ currency_data: sent }: Sent): void {
  if (!isRecord(sent)) return;
  for (const [type, purse] of Object.entries(purses)) {
    const amount = toReal(sent[type]);
    if (amount !== undefined) updateWallet({ [purse]: amount });
  }
}
