import { single } from '#src/Game/fromework/global/single';
import { DozoZoduProxy } from '../../Composite/dozoZodu/DozoZoduProxy';
import { RBFastProxy } from '../../Composite/RedAndBlack/RBFastProxy';
import { ActiveManager } from '../logic/active/ActiveManager';
import { ActiveProxy } from '../logic/active/ActiveProxy';
import * as NewPlayerGiftModel from '../logic/ui/NewPlayerGift/NewPlayerGiftModel';
import { WalletHelper } from '../logic/Wallet/WalletHelper';
import { ErrorModel } from '../model/ErrorModel';
import { GameModel } from '../model/GameModel';
import { LobbyModel } from '../model/LobbyModel';
import { lobby, updateLobby } from '../model/lobby';
import { MailModel } from '../model/MailModel';
import { MarqueeModel } from '../model/MarqueeModel';
import { MonthCardClaim, MonthCardProxy } from '../model/MonthCardProxy';
import { PhoneProxy } from '../model/PhoneProxy';
import { RedDotModel } from '../model/RedDotModel';
import { ReferearnProxy } from '../model/ReferearnProxy';
import { ShopProxy } from '../model/ShopModel';
import { UserModel } from '../model/UserModel';
import { WalletProxy } from '../model/WalletProxy';
import { PlayType } from './enum/game/Game';
import { heldTable, openHeldTable } from './heldRooms';
import { type Answered, awaitLoginAnswers } from './loginAnswers';
import { PopHelper } from './PopHelper';
import { restartGame } from './restartGame';

/** These games open in a window, over the lobby or over a table. */
const FAST_ROOMS: readonly number[] = [PlayType.GAME_RB_FAST, PlayType.GAME_LOTO_FAST];

/** The steps from a launched client to its first screen. */
export class Global {
  static get Instance(): Global {
    return single(Global);
  }

  /** Lets the models listen to the service. */
  initModel(): void {
    ErrorModel.Instance.Init();
    UserModel.Instance.Init();
    LobbyModel.Instance.Init();
    GameModel.Instance.Init();
    MailModel.Instance.Init();
    WalletProxy.Instance.Init();
    RedDotModel.Instance.Init();
    ReferearnProxy.Instance.Init();
    PhoneProxy.Instance.Init();
    PopHelper.Instance.Init();
    DozoZoduProxy.Instance.Init();
    RBFastProxy.Instance.Init();
    MarqueeModel.Instance.Init();
    WalletHelper.Instance.Init();
    ActiveManager.Instance.Init();
    ActiveProxy.Instance.Init();
  }

  /** Asks for what the lobby shows first, and for the rooms that the player still holds. */
  loginRequest(done: Answered): void {
    awaitLoginAnswers(done);
    LobbyModel.Instance.sendGetGames();
    const wallet = WalletProxy.Instance;
    wallet.UserRechargeInfo();
    wallet.sendGetUserWallet();
    wallet.sendGetRechargeUserInfo();
    wallet.sendPhoneMailState();
    wallet.sendGetActivityList();
    ShopProxy.Instance.sendKeptReceipts();
    ActiveProxy.Instance.sendGetBrokeActive();
    MonthCardProxy.Instance.sendGetMonthCardList(MonthCardClaim.CLOSED);
    LobbyModel.Instance.sendGetRooms();
  }

  /** Opens the table at which the player sits, or else the lobby. */
  choiceScene(held: readonly (string | number)[], isComplete = false): void {
    const types = held.map(Number);
    WalletProxy.Instance.keepUpToDate();
    LobbyModel.Instance.isFresh = isComplete && heldTable(types) === undefined;
    NewPlayerGiftModel.selectNewPlayerGift();
    if (lobby.roomID_slot777 !== 0) {
      GameModel.Instance.sendLeave777(lobby.roomID_slot777);
      updateLobby({ roomID_slot777: 0 });
    }
    if (types.some((type) => FAST_ROOMS.includes(type))) {
      RBFastProxy.Instance.isOpenWindow = false;
      RBFastProxy.Instance.sendEnterRoom(lobby.roomIDFast);
    }
    openHeldTable(types);
  }

  restartGame(): void {
    restartGame();
  }
}
