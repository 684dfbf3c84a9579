import { assets, Prefab, SceneAsset, type Seconds } from '#engine';
import { tell } from '../../fromework/global/event/EventHelper';
import { ResLoader } from '../../fromework/helper/ResLoader';
import * as Platform from '../../platform/Platform';
import { GlobalValue } from '../../Script/global/GlobalValue';
import * as Countdown from '../global/Countdown';
import { Orientation, Scene, UIPath } from '../global/enum/game/Const';
import { GameEvent } from '../global/enum/game/Event';
import { showNetworkAlert } from '../global/networkAlert';
import { PopHelper } from '../global/PopHelper';
import { LanguageModel } from '../model/LanguageModel';

const PATIENCE: Seconds = 1;

/** Leads from any table to the lobby, then calls `next`. The lobby opens even if its view didn't load. */
export function returnToLobby(next?: () => void): void {
  const { resources } = assets;
  PopHelper.Instance.showWaiting(PATIENCE, LanguageModel.getString('COMMON_LOADING'));
  ResLoader.Instance.loadRes(UIPath.LobbyView, Prefab, () => {
    resources.load(Scene.Lobby, SceneAsset, (error, _) => {
      PopHelper.Instance.hideWaiting();
      if (error) showNetworkAlert('lobby');
      else openLobby(next);
    });
  });
}

/** Offers the shop or the way to the lobby to a player who has too little money for the table. */
export function offerFundsOrLeave(): void {
  const leave = (isRecharge: boolean) => () => tell(GameEvent.TABLE_LEAVE_ROOM, { isRecharge });
  const toShop = {
    rightTitle: LanguageModel.getString('COMMON_TIPS_BTN_ADDFUNDS'),
    rightCallFunc: leave(true),
  };
  PopHelper.Instance.showAlert({
    content: LanguageModel.getString('COMMON_TIPS_CASH'),
    leftTitle: LanguageModel.getString('SIGN_BACK'),
    leftCallFunc: leave(false),
    cancelCallFunc: leave(false),
    ...(GlobalValue.getInstance().isCashGame && toShop),
  });
}

function openLobby(next?: () => void): void {
  Countdown.clear();
  assets.openScene(Scene.Lobby, () => {
    // the lobby has a reference of its own by now
    ResLoader.Instance.releaseRes(UIPath.LobbyView, Prefab);
    next?.();
  });
  Platform.setOrientation(Orientation.Landscape);
}
