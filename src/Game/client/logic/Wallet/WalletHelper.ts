import { after, app, type Node } from '#engine';
import { say } from '#src/Game/client/global/say';
import type { RechargeAlert } from '#src/Game/client/logic/ui/RechargeAlert/RechargeAlert';
import type { RechargeAlertHundreds } from '#src/Game/client/logic/ui/RechargeAlert/RechargeAlertHundreds';
import type { ReferAndEarn } from '#src/Game/client/logic/ui/ReferAndEarn/ReferAndEarn';
import type { ServiceView } from '#src/Game/client/logic/ui/Service/ServiceView';
import type { ShopView } from '#src/Game/client/logic/ui/Shop/ShopView';
import type { TurnTable } from '#src/Game/client/logic/ui/TurnTable/TurnTable';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { single } from '#src/Game/fromework/global/single';
import * as TFloat from '#src/Game/fromework/global/TFloat';
import type { Thousandths } from '#src/Game/fromework/global/TNumber';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import * as Platform from '#src/Game/platform/Platform';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameConfig } from '#src/GameConfig';
import { calling } from '../../global/calling';
import { BundleConfig, Orientation, UIPath } from '../../global/enum/game/Const';
import { LobbyEvent, WalletEvent } from '../../global/enum/game/Event';
import { ErrorCode, RedDotKey } from '../../global/enum/game/Game';
import { openAddress } from '../../global/openAddress';
import { PopHelper, PopZindex } from '../../global/PopHelper';
import { toInteger, toRecord } from '../../model/common/record';
import { LanguageModel } from '../../model/LanguageModel';
import { showRedDot } from '../../model/RedDotModel';
import { isLoggedIn } from '../../model/user';
import { WalletProxy } from '../../model/WalletProxy';
import { walletData } from '../../model/wallet';
import type { Offer } from '../../model/wallet/payment';
import { account, ask, type Outcome } from '../../model/wallet/service';
import { openPanel } from '../ui/Lobby/opening';
import { servicePage } from '../ui/Service/servicePage';
import type { BonusRecord } from './BonusRecord';
import type { RechargeView } from './RechargeView';
import type { WalletRecent } from './WalletRecent';
import type { WalletWithdraw } from './WalletWithdraw';

/** Ids of the texts that say why the service refused an order, by error code. */
const REFUSALS: Readonly<Record<number, string>> = {
  [ErrorCode.SERVER_BUSY]: 'ERROR_CODE_TIP_507',
  6001: 'WALLET_CASH_ATTEND',
  6003: 'WALLET_CASH_WRONG',
  6004: 'WALLET_CASH_UID',
  6005: 'WALLET_CASH_ORDER',
  6006: 'WALLET_CASH_THIRD',
  6008: 'WALLET_CASH_TYPE',
};

/** Opens the wallet's screens and pop-ups, and the payment page of an order. */
export class WalletHelper {
  static get Instance(): WalletHelper {
    return single(WalletHelper);
  }

  Init(): void {
    app.add('shown', this._onShowApp, this);
  }
  destory(): void {
    app.remove('shown', this._onShowApp, this);
  }
  clear(): void {
    this.destory();
  }

  // ---- screens

  openWithdraw(isFromGame = false, gameCallback?: () => void): void {
    UIHelper.Instance.addLayer(
      UIPath.WalletWithdraw,
      calling<WalletWithdraw>('InitView', isFromGame, gameCallback),
    );
  }
  openRecent(): void {
    UIHelper.Instance.addLayer(UIPath.WalletRecent, calling<WalletRecent>('InitView'));
  }
  openBonusRecord(): void {
    UIHelper.Instance.addLayer(UIPath.BonusRecord, calling<BonusRecord>('InitView'));
  }
  openShop(): void {
    openPanel(UIPath.ShopView, calling<ShopView>('InitView'));
  }
  /** Does nothing: players verify their identity when a withdrawal needs it. */
  openKYC(): void {}

  /** This page and the turntable open from bundles that the caller has loaded. */
  openReferearn(): void {
    openFromBundle(BundleConfig.ReferAndEarn, UIPath.ReferAndEarn, calling<ReferAndEarn>('InitView'));
  }
  openTurnTable(): void {
    openFromBundle(BundleConfig.TurnTable, UIPath.TurnTable, calling<TurnTable>('initView'));
  }

  /** Opens the questions and answers, or the chat, which `message` may begin. */
  openSerciveView(isFAQ = true, message = ''): void {
    if (GlobalValue.getInstance().ServiceUrl) {
      const page = servicePage(isFAQ ? 'fqa' : 'chat');
      const app = isFAQ && Platform.isNative() ? '&source_type=app' : '';
      const text = message && `&msg=${encodeURIComponent(message)}`;
      openPanel(UIPath.ServiceView, calling<ServiceView>('InitView', page + app + text));
    }
    showRedDot(RedDotKey.ServiceUnread, 0);
  }
  getServiceUnreadCount(): void {
    if (!GlobalValue.getInstance().ServiceUrl) return;
    ask('userUnprocessedNum', { ...account(), source: GameConfig.Channel }, ({ num }) =>
      showRedDot(RedDotKey.ServiceUnread, toInteger(num) ?? 0),
    );
  }

  // ---- deposits

  openRecharge(): void {
    if (UIHelper.Instance.isOpenMaskLayer(UIPath.AddCash)) return;
    UIHelper.Instance.addMaskLayer(UIPath.AddCash, undefined, PopZindex.AddCash);
  }

  /** Orders a deposit and opens its payment page; without an amount the player chooses one in the shop. */
  openRechargeView(onFailed?: () => void, amount = 0, offer: Offer = {}): void {
    if (!amount) {
      this.openRecharge();
      return;
    }
    WalletProxy.Instance.sendPayment(amount, offer, (outcome) => this.onPayment(outcome, onFailed));
  }

  /** Opens the payment page of an order, or says why there is none. */
  onPayment(outcome: Outcome, onFailed?: () => void): void {
    if (outcome.kind === 'done') {
      const { payLinks, isOpenURL } = toRecord(outcome.reply.data);
      const address = String(payLinks ?? '');
      if (isOpenURL) openAddress(address);
      else this.openRechargeWebView(address);
      return;
    }
    if (outcome.kind === 'refused') {
      const { code } = outcome;
      const reason = REFUSALS[code];
      PopHelper.Instance.showTips(reason ? LanguageModel.getString(reason) : `Error code:${code}`);
    }
    onFailed?.();
  }

  /** Payment pages are made for upright phones. */
  openRechargeWebView(address: string): void {
    Platform.setOrientation(Orientation.Portrait);
    UIHelper.Instance.addMaskLayer(
      UIPath.RechargeView,
      calling<RechargeView>('InitView', address),
      PopZindex.NumberEditBox,
    );
  }

  /** For a player who needs more money: tells how much isn't held by a running game, or offers a deposit. */
  openRechargeAlert(need: number, frozen = 0, isInTable = true, onShown?: (alert: unknown) => void): void {
    if (walletData.total >= need && frozen !== 0) {
      say('RECHARGE_ALERT_FROZEN', { amount: TFloat.sub(walletData.total, frozen) });
      return;
    }
    const show = calling<RechargeAlert>('show', need, frozen, isInTable, onShown);
    const open = UIHelper.Instance.getMaskLayer(UIPath.RechargeAlert);
    if (open) show(open);
    else openPanel(UIPath.RechargeAlert, show);
  }

  /** Whether the alert of openFreeRechargeAmount() is open. */
  get isOpen(): boolean {
    return UIHelper.Instance.isOpenMaskLayer(UIPath.RechargeAlertHundreds);
  }
  openFreeRechargeAmount(amount: Thousandths, kind: number): void {
    if (!this.isOpen)
      openPanel(UIPath.RechargeAlertHundreds, calling<RechargeAlertHundreds>('show', amount, kind));
  }

  /** The player may have paid outside the app; or, before a login, has only read a code there. */
  private _onShowApp(): void {
    after(0.001, () => {
      if (!isLoggedIn()) return;
      WalletProxy.Instance.sendGetUserWallet();
      WalletProxy.Instance.sendGetRechargeUserInfo();
      tell(WalletEvent.RECHARGE_BROWSER_END);
    });
  }
}

/** Opens the page and then takes off the cover that the lobby has put on meanwhile. */
function openFromBundle(bundle: string, path: string, start: (page: Node) => void): void {
  UIHelper.Instance.addMaskLayerBundle(bundle, path, (page) => {
    start(page);
    tell(LobbyEvent.WAITING_SUB, { show: false });
  });
}
