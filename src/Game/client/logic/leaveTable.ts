import { assets, Prefab, SceneAsset, type Seconds } from '#engine';
import { ResLoader } from '../../fromework/helper/ResLoader';
import { showNetworkAlert } from '../../fromework/net/networkAlert';
import * as Platform from '../../platform/Platform';
import { Orientation, Scene, UIPath } from '../global/enum/game/Const';
import { Countdown } from '../global/GameHelper';
import { PopHelper } from '../global/PopHelper';
import { WalletHelper } from './Wallet/WalletHelper';

const PATIENCE: Seconds = 1;

/** From any table back to the lobby; `toShop`: where the shop opens. A lobby without its view is better than none. */
export function returnToLobby(toShop = false): void {
  const { resources } = assets;
  PopHelper.Instance.showWaiting(PATIENCE, 'Loading');
  ResLoader.Instance.loadRes(UIPath.LobbyView, Prefab, () => {
    resources.load(Scene.Lobby, SceneAsset, (error, _) => {
      PopHelper.Instance.hideWaiting();
      if (error) showNetworkAlert();
      else openLobby(toShop);
    });
  });
}

function openLobby(toShop: boolean): void {
  Countdown.clear();
  assets.openScene(Scene.Lobby, () => {
    // the lobby holds it now
    ResLoader.Instance.releaseRes(UIPath.LobbyView, Prefab);
    if (toShop) WalletHelper.Instance.openRecharge();
  });
  Platform.setOrientation(Orientation.Landscape);
}
