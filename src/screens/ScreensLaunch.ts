import { type Node, Prefab, scenes } from '#engine';
import { LoginType, UIPath } from '#src/Game/client/global/enum/game/Const';
import { UserEvent } from '#src/Game/client/global/enum/game/Event';
import { Global } from '#src/Game/client/global/Global';
import { connectAfterLogin, connectWhileShown } from '#src/Game/client/logic/enterGame';
import { newLogin } from '#src/Game/client/model/lastLogin';
import { UserModel } from '#src/Game/client/model/UserModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { screensMenu } from './menu';

/** Launches the client as players do, with a guest's login, and ends at the list of screens. */
export class ScreensLaunch extends Listener {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  protected override readonly events = {
    [UserEvent.USER_LOGIN_SUCCESS]: connectAfterLogin,
    [NetState.NET_WEBSOCKET_CONNECT_OPEN]: this.onConnected,
  };

  override onLoad(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
    connectWhileShown();
    Global.Instance.initModel();
    ResLoader.Instance.loadRes(UIPath.Waiting, Prefab);
    UserModel.Instance.sendLoginGuest(newLogin(LoginType.Guest, { pairmark: 2 }));
  }

  private onConnected(): void {
    Global.Instance.loginRequest(() => scenes.run('Screens', screensMenu));
  }
}
