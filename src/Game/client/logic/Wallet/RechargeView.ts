import { app, Component, type Node, type WebView } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { Orientation } from '../../global/enum/game/Const';
import { WalletEvent } from '../../global/enum/game/Event';
import { openAddress } from '../../global/openAddress';
import { MonthCardProxy } from '../../model/MonthCardProxy';
import { UserModel } from '../../model/UserModel';
import { WalletProxy } from '../../model/WalletProxy';

const SCHEME = 'rechargecallback';

/** A payment page inside the app. It calls the app by opening addresses that begin with SCHEME. */
export class RechargeView extends Component {
  RechargeView!: WebView;
  ProgressNode!: Node;

  private isClose = false;
  /** The page has sent the player to another app or to the browser. */
  private isOpenURL = false;

  override onLoad(): void {
    // paying may take so long that a table removes the player: the page stays open over the next scene
    UIHelper.Instance.outlast(this.node);
    app.add('shown', this._onShowApp, this);
  }

  override start(): void {
    this.isClose = false;
    this.RechargeView.onCallback(SCHEME, (address) => this.onNativeHtmlCallFunc(address));
    if (!Platform.isNative()) this.RechargeView.onMessage(() => this.onWebCallFunc());
  }

  InitView(address: string): void {
    this.RechargeView.url = address;
  }

  onNativeHtmlCallFunc(address: string): void {
    const text = address.replace(`${SCHEME}://`, '');
    const func = this.getParam(text).get('func');
    if (func === 'close') this.onCloseClicked();
    if (func === 'rechargeCallFunc') WalletProxy.Instance.sendAppWeb();
    if (func === 'openURL') this.openOutside(text);
  }

  /** The address may have parameters of its own, so everything after `url=` belongs to it. */
  private openOutside(text: string): void {
    const [, address = ''] = /(?:^|&)url=(.*)/s.exec(text) ?? [];
    if (!address) return;
    openAddress(address, () => {
      this.isOpenURL = true;
    });
  }

  getParam(text: string): Map<string, string> {
    const parameters = text.split('&').map((part): [string, string] => {
      const [name = ''] = part.split('=', 1);
      return [name, part.slice(name.length + 1)];
    });
    return new Map(parameters);
  }

  /** In a browser, any message from the page means that it is done. */
  onWebCallFunc(): void {
    this.onCloseClicked();
  }

  rechargeViewEvent({ state }: WebView): void {
    this.ProgressNode.active = state === 'loading';
  }

  onCloseClicked(): void {
    if (this.isClose || !this.isValid) return;
    this.isClose = true;
    const wallet = WalletProxy.Instance;
    wallet.startRechargeAmtTime(30);
    wallet.sendGetUserWallet();
    wallet.sendGetRechargeUserInfo();
    wallet.sendGetActivityList();
    UserModel.Instance.sendGetVIPInfo();
    MonthCardProxy.Instance.sendGetMonthCardList();
    tell(WalletEvent.RECHARGE_CLOSE_WEBVIEW);

    UIHelper.Instance.removeMaskLayer(this.node);
    Platform.setOrientation(Orientation.Landscape);
    Platform.sendCloseWebViewEvent();
  }

  private _onShowApp(): void {
    if (this.isOpenURL) this.onCloseClicked();
  }
}
