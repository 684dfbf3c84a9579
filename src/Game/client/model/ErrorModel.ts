import { after, type Milliseconds, onRestart, ports } from '#engine';
import { say } from '#src/Game/client/global/say';
import { single } from '#src/Game/fromework/global/single';
import { GameConfig } from '#src/GameConfig';
import { RBFastEvent } from '../../Composite/RedAndBlack/RBFastEvent';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { growingPause } from '../../fromework/net/growingPause';
import { LoginType } from '../global/enum/game/Const';
import { ErrorCodeEvent, GameEvent } from '../global/enum/game/Event';
import { ErrorCode } from '../global/enum/game/Game';
import { S2C } from '../global/enum/net/S2C';
import { freeMoves } from '../global/MoveGate';
import { PopHelper } from '../global/PopHelper';
import { restartGame } from '../global/restartGame';
import { WalletHelper } from '../logic/Wallet/WalletHelper';
import { type Sent, toInteger, toRecord, toUnits } from './common/record';
import { GameModel } from './GameModel';
import { LanguageModel } from './LanguageModel';
import { LobbyModel } from './LobbyModel';
import { forgetLogin, newLogin } from './lastLogin';
import { lobby, ownRoom, updateLobby } from './lobby';
import { UpdateModel } from './UpdateModel';
import { UserModel } from './UserModel';

/** The service's refusal: `c` is the code, `r` the room if it is about one, `d` a detail. */
type Refusal = Sent;
type Reaction = (refusal: Refusal) => void;

/** How long to wait before a busy service is asked again for the first time. */
const BUSY: Milliseconds = 1000;

/** Turns the service's refusals into what the player sees and the open table does. */
export class ErrorModel {
  static get Instance(): ErrorModel {
    return single(ErrorModel);
  }

  /** The last stake in a betting room, in units. */
  CompositeBetNum = 0;

  Init(): void {
    const { Net } = EventHelper.Instance;
    Net.bind(S2C.ERROR.ERROR_CODE, this._onError, this);
    Net.bind(S2C.GAME.ROOM_ENTER_ROOM, endBusy, this);
    Net.bind(S2C.GAME.ROOM_SYNC_CARD, () => GameModel.Instance.isEntering || endBusy(), this);
  }

  private _onError({ detail }: BusEvent): void {
    freeMoves();
    const refusal = toRecord(detail);
    const code = toInteger(refusal.c) ?? 0;
    const isAboutRoom = refusal.r !== undefined && refusal.r !== null;
    const inRoom = isAboutRoom ? inRooms[code] : undefined;
    inRoom?.(refusal);
    if (!inRoom || code === ErrorCode.ROOM_ENTER_ROOM_ERROR) (everywhere[code] ?? log)(refusal);
  }
}

const log: Reaction = ({ c }) => console.log(`Error: ${c}`);
const tip =
  (text: string): Reaction =>
  () =>
    say(text);
const announce =
  (event: string): Reaction =>
  () =>
    tell(event);

// A refusal reaches only the room that it names, and only if the player still holds that room.

const refresh = (r: unknown, why?: 'busy') => {
  const room = ownRoom(r);
  if (room === 'roomIDFast') tell(RBFastEvent.TABLE_REFRESH_TABLE_FAST);
  else if (room) tell(GameEvent.TABLE_REFRESH_TABLE, why);
};
const refreshRoom: Reaction = ({ r }) => refresh(r);
const endRoom: Reaction = ({ r }) => {
  const room = ownRoom(r);
  if (room === 'roomIDFast') tell(RBFastEvent.S2C_LEAVE_SINGLE_FAST);
  else if (room === 'roomID_slot777') updateLobby({ roomID_slot777: 0 });
  else if (room) {
    LobbyModel.Instance.isTableLost = true;
    tell(GameEvent.S2C_LEAVE_SINGLE);
  }
};

/** Rooms about which a busy service will be asked again: once, however often the player has tried. */
const refreshes = new Set<unknown>();
/** How often the busy service has been asked again since its last answer. */
let tries = 0;
const endBusy = (): void => {
  tries = 0;
};
onRestart(() => {
  refreshes.clear();
  endBusy();
});
/** Enters the room again after a pause: the table may already show the refused move, or await an answer. */
const refreshLater: Reaction = ({ r }) => {
  say('ERROR_CODE_TIP_507');
  if (refreshes.has(r)) return;
  refreshes.add(r);
  after(growingPause(BUSY, tries), () => {
    refreshes.delete(r);
    tries++;
    refresh(r, 'busy');
  });
};

/** Reactions to refusals that name a room. */
const inRooms: Readonly<Record<number, Reaction>> = {
  [ErrorCode.ROOM_JOIN_MAX]: announce('ErrorCode123'),
  [ErrorCode.ROOM_ENTER_ROOM_ERROR]: ({ r }) => tell(ErrorCodeEvent.ERROR_EVENT_106 + r),
  [ErrorCode.NOT_ALLOW_LEAVE]: tip('ERROR_TIPS_130'),
  [ErrorCode.RECHARGE_ALERT_HUNDREDS]: ({ c }) => tell(ErrorCodeEvent.ERROR_EVENT_52, c),

  [ErrorCode.SERVER_BUSY]: refreshLater,
  [ErrorCode.ROOM_USER_CURR_ERROR]: refreshRoom,
  [ErrorCode.ROOM_USER_PLAY_ERROR]: refreshRoom,
  [ErrorCode.ROOM_DRAW_CARD_ERROR]: refreshRoom,
  [ErrorCode.ROOM_DISCARD_CARD_ERROR]: refreshRoom,
  [ErrorCode.ROOM_USER_FINISH_ERROR]: refreshRoom,
  [ErrorCode.ROOM_USER_DECLEAR_ERROR]: refreshRoom,

  [ErrorCode.ROOM_NOT_EXIST]: endRoom,
  [ErrorCode.ROOM_NOT_IN]: endRoom,
  [ErrorCode.USER_NOT_EXIST]: endRoom,
};

/** Whether a refusal that names no room is more than logged: the player is told, or sees what follows. */
export const isKnownRefusal = (code: number): boolean => Object.hasOwn(everywhere, code);
const everywhere: Readonly<Record<number, Reaction>> = {
  [ErrorCode.USER_NOT_LOGIN]: logInAgain,
  [ErrorCode.USER_TOKEN_EXPIRED]: logInAgain,
  [ErrorCode.USER_TOKEN_ERR]: logInAgain,
  [ErrorCode.USER_CODE_FAIL]: tip('KYC_OPT_FAILED'),
  [ErrorCode.USER_FROZEN]: frozen,
  [ErrorCode.SERVER_BUSY]: tip('ERROR_CODE_TIP_507'),
  [ErrorCode.USER_PHONE_EXIST]: tip('WALLET_MOBILE_BOUND'),
  // despite its name, this text says that the number does not exist
  [ErrorCode.USER_PHONE_NOT_EXIST]: tip('WALLET_MOBILE_EXIST'),
  [ErrorCode.USER_PHONE_TOKEN_ERROR]: comeInAsGuest,
  [ErrorCode.USER_CURRENCY_ERROR]: announce('ErrorCode13'),
  [ErrorCode.USER_CURRENCY_ERROR_FROZEN]: offerDeposit,
  [ErrorCode.USER_BIND_OTHER_PLATFORM]: boundElsewhere,
  [ErrorCode.ROOM_AUTO_BETTING]: tip('ERROR_AUTO_BET'),
};

function logInAgain(): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('PROMPT_NOTICE'),
    content: LanguageModel.getString('COMMON_TIPS_RELOGIN'),
    rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
    rightCallFunc: restartGame,
    cancelCallFunc: restartGame,
    isLast: true,
  });
}

/** The account is frozen. The service may have sent a text of its own for that. */
function frozen(): void {
  forgetLogin();
  const { frozen_tips } = toRecord(UpdateModel.Instance.serverConfig?.client_tips_config);
  const close = () => ports().exit();
  PopHelper.Instance.showAlert({
    content: frozen_tips ? String(frozen_tips) : LanguageModel.getString('ERROR_CODE_TIP_32'),
    leftTitle: LanguageModel.getString('SET_CONTACT'),
    leftCallFunc: () => void ports().openUrl(GameConfig.ContactUsUrl),
    leftNotHideAlert: true,
    rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
    rightCallFunc: close,
    cancelCallFunc: close,
    isLast: true,
  });
}

function comeInAsGuest(refusal: Refusal): void {
  UserModel.Instance.sendLoginGuest(newLogin(LoginType.Guest), true);
  log(refusal);
}

/** The balance, without the part that running games hold, is too small for the stake. */
function offerDeposit({ d }: Refusal): void {
  const frozenAmount = toUnits(d);
  WalletHelper.Instance.openRechargeAlert(ErrorModel.Instance.CompositeBetNum, frozenAmount);
  if (lobby.roomID_slot777 !== 0) tell('ErrorCode37');
}

function boundElsewhere(refusal: Refusal): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('BIND_FAILURE_TITLE'),
    content: LanguageModel.getString('BIND_FAILURE_CONTENT'),
    rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
  });
  log(refusal);
}
