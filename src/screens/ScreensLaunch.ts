import { Component, type Node, Prefab, scenes } from '#engine';
import { LoginType, UIPath } from '#src/Game/client/global/enum/game/Const';
import { UserEvent } from '#src/Game/client/global/enum/game/Event';
import { Global } from '#src/Game/client/global/Global';
import { connectAfterLogin, connectWhileShown } from '#src/Game/client/logic/enterGame';
import { newLogin } from '#src/Game/client/model/lastLogin';
import { UserModel } from '#src/Game/client/model/UserModel';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { screensMenu } from './menu';

/** Launches the client as players do, with a guest's login, and ends at the list of screens. */
export class ScreensLaunch extends Component {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  override onLoad(): void {
    UIHelper.Instance.setLayers(this.Background, this.UILayer, this.TopLayer);
    connectWhileShown();
    Global.Instance.initModel();
    ResLoader.Instance.loadRes(UIPath.Waiting, Prefab);
    UserModel.Instance.sendLoginGuest(newLogin(LoginType.Guest, { pairmark: 2 }));
  }
  override onEnable(): void {
    const application = EventHelper.Instance.Global;
    application.bind(UserEvent.USER_LOGIN_SUCCESS, connectAfterLogin, this);
    application.bind(NetState.NET_WEBSOCKET_CONNECT_OPEN, this.onConnected, this);
  }
  override onDisable(): void {
    EventHelper.Instance.Global.unbindByTarget(this);
  }

  private onConnected(): void {
    Global.Instance.loginRequest(() => scenes.run('Screens', screensMenu));
  }
}
