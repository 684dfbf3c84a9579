import { type Button, bindings, type Change, type Label, type Node } from '#engine';
import { say } from '#src/Game/client/global/say';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { NetState } from '#src/Game/fromework/net/NetState';
import { calling } from '../../global/calling';
import { UIPath } from '../../global/enum/game/Const';
import { GameUIEvent, LobbyEvent, VIPEvent, WalletEvent } from '../../global/enum/game/Event';
import { ErrorCode, PlayType } from '../../global/enum/game/Game';
import { restButton } from '../../global/enum/game/UIUtils';
import { PopHelper } from '../../global/PopHelper';
import { type Gaps, LanguageModel } from '../../model/LanguageModel';
import { RedDotProxy } from '../../model/RedDotProxy';
import { VIPProxy } from '../../model/VIPProxy';
import { WalletProxy } from '../../model/WalletProxy';
import { inUnits, UNKNOWN, updateWallet, walletData } from '../../model/wallet';
import { afterNotice, type Notice } from '../../model/wallet/notices';
import type { Outcome } from '../../model/wallet/service';
import { isBillDue, isWithdrawing } from '../../model/wallet/withdrawals';
import { ActiveManager } from '../active/ActiveManager';
import { joinGame } from '../ui/Lobby/opening';
import { openAddCash, openBill, openIdentity } from './opening';
import { WalletHelper } from './WalletHelper';
import type { WalletWithdrawPending } from './WalletWithdrawPending';
import type { WithdrawAmounts } from './WithdrawAmounts';
import { BankState, type WithdrawBank } from './WithdrawBank';
import type { WithdrawBooks } from './WithdrawBooks';

/** Bounds that hold whatever the player's VIP level allows. */
const [LEAST, MOST] = [100, 5000];
const ABOVE_THE_TABLE = 1000;
/** The deposit that makes a premium player, and its activity. */
const PREMIUM = { amount: 100, gift_id: 35 };
const FIRST_RUMMY_ROOM = '1_1_6_500';

const IDENTITY_REFUSED = 1006;
/** Ids of the texts that say why the service refused, by error code. */
const REFUSALS: Readonly<Record<number, string>> = {
  [ErrorCode.SERVER_BUSY]: 'ERROR_CODE_TIP_507',
  1002: 'WITHDRAW_FAIL_TIP12',
  1004: 'WITHDRAW_FAIL_TIP8',
  3001: 'WITHDRAW_FAIL_TIP10',
  4002: 'WITHDRAW_FAIL_TIP1',
  4003: 'WITHDRAW_FAIL_TIP11',
  1021: 'VIP_WITHDRAW_TIPS_1',
  1022: 'VIP_WITHDRAW_TIPS_2',
  1023: 'VIP_WITHDRAW_TIPS_3',
  1025: 'WITHDRAW_FAIL_TIP4',
  4005: 'WITHDRAW_INSUFFICIENT',
  4006: 'WITHDRAW_NAME_TIPS',
};

/** Moves winnings to the player's bank account. */
export class WalletWithdraw extends Listener {
  Books!: WithdrawBooks;
  Amounts!: WithdrawAmounts;
  Account!: WithdrawBank;
  WithdrawButton!: Button;
  WaterBillButton!: Node;
  /** How often the player has withdrawn today. */
  CountLimitTitle!: Label;
  CountLimitButton!: Label;
  /** Explains how the commission is calculated. */
  WithdrawTipLayer!: Node;
  WithdrawTipLabel!: Label;
  /** Hints: only for premium players; how to become one; the player has not played enough. */
  WithdrawNode!: Node;
  WithdrawNodeTips!: Node;
  WithdrawTipNode!: Node;

  private noticeData: Notice | undefined;
  private gameCall: (() => void) | undefined;

  protected override readonly events = {
    [WalletEvent.WITHDRAW_APPLY]: this.refreshButton,
    [LobbyEvent.LOBBY_NEW_DAY]: this.askCount,
    [NetState.NET_HTTP_TIMEOUT]: this.onNoAnswer,
    [VIPEvent.VIP_GET_WITHDRAW_RULE]: () => this.Amounts.onGetVIPRule(),
    [WalletEvent.REFRESH_WATER_BILL_STATUS]: this.refreshWaterBillButtonStatus,
  };

  InitView(fromeGame = false, gameCall?: () => void): void {
    this.gameCall = gameCall;
    if (fromeGame) this.node.zIndex = ABOVE_THE_TABLE;
    this.refreshButton();
    updateWallet({ remainingwithdraw: UNKNOWN });
    const wallet = WalletProxy.Instance;
    wallet.sendCheckBankAccount();
    VIPProxy.Instance.sendGetWithdrawGear();
    RedDotProxy.Instance.sendReadRedDot('withdrawal_status');
    this.askCount();
    wallet.getRechargeAndWithDrawOrderList(this.WaterBillButton);
    wallet.getNoticeList('WithDraw', (notice) => {
      this.noticeData = notice;
    });
    this.scheduleOnce(this.ReTry, 0.5);
  }

  override onEnable(): void {
    super.onEnable();
    bindings.watch('wallet.withdraw', this.onWinningsChanged, this);
  }
  override onDisable(): void {
    super.onDisable();
    bindings.unwatch('wallet.withdraw', this.onWinningsChanged, this);
  }
  override onDestroy(): void {
    ActiveManager.Instance.isShowTpWithdrwaTips = false;
    this.gameCall?.();
  }

  // ---- what it costs, and what may be withdrawn

  readonly ReTry = (): void => {
    WalletProxy.Instance.getServiceCharge((rule) => {
      if (!this.isValid) return;
      if (rule) this.requestBooks();
      else this.Books.fail();
    });
  };
  /** Asks for everything: a service that was too busy for the amounts has answered nothing else either. */
  onRefreshClicked(): void {
    VIPProxy.Instance.sendGetWithdrawGear();
    this.askCount();
    this.ReTry();
  }
  /** Once the amounts have arrived, a timeout is about another request. */
  private onNoAnswer(): void {
    if (walletData.remainingwithdraw === UNKNOWN) this.Books.fail();
  }
  private requestBooks(): void {
    const limit = inUnits('critical_amount');
    const fee = inUnits('lt_single_fee');
    const { get_fee_percentage: percentage } = walletData;
    const isFree = fee === 0 && percentage === 0;
    this.WithdrawTipLabel.text = LanguageModel.getString(isFree ? 'WITHDRAW_FEE_NONE' : 'WITHDRAW_FEE_RULE', {
      num1: limit,
      num2: fee,
      num3: limit,
      num4: percentage,
    });
    this.Amounts.showCommission();
    WalletProxy.Instance.getWithdrawalDetails((details) => {
      if (!this.isValid) return;
      if (details) this.Books.show();
      else this.Books.fail();
    });
  }
  /** Winnings also change when a withdrawal is cancelled, or when its answer was lost. */
  private onWinningsChanged({ value, old }: Change): void {
    if (value === old) return;
    this.ReTry();
    this.askCount();
  }

  private askCount(): void {
    WalletProxy.Instance.sendGetWithdrawCount((count) => this.isValid && this.refreshWithdrawCount(count));
  }
  private refreshWithdrawCount(count: number): void {
    this.CountLimitTitle.text = LanguageModel.getString('WITHDRAW_COUNT_TITLE', { count });
    this.CountLimitButton.text = LanguageModel.getString('WITHDRAW_COUNT_BUTTON', { count });
    this.CountLimitButton.node.active = this.CountLimitButton.text !== '';
  }

  // ---- the withdrawal

  onWithdrawClicked(): void {
    const { amount } = this.Amounts;
    if (isBillDue()) this.leadOn({ kind: 'lost' });
    else if (inUnits('remainingwithdraw') < amount) this.WithdrawTipNode.active = true;
    else afterNotice(this.noticeData, () => this.withdraw(amount), 'NOTICE_WITHDRAW');
  }

  private withdraw(amount: number): void {
    if (this.Account.state === BankState.NONE) say('WALLET_WITHDRAW_SUBMIT_BANK');
    else if (amount > walletData.total) say('WITHDRAW_BEYOND');
    else if (amount >= LEAST && amount <= MOST) this.order(amount);
    else say('WITHDRAW_RANGE');
    this.refreshButton();
  }

  /** The button is off as long as nobody knows whether a withdrawal has moved money. */
  private refreshButton(): void {
    this.WithdrawButton.interactable = !isWithdrawing();
  }

  /** The player hears of a success or a refusal even after leaving this screen. */
  private order(amount: number): void {
    const { bounds } = this.Amounts;
    WalletProxy.Instance.sendWidthdraw(amount, (outcome) => {
      if (outcome.kind === 'refused') tellRefusal(outcome.code, bounds);
      else if (this.isValid) this.leadOn(outcome);
      else if (outcome.kind === 'done') say('WITHDRAW_ORDERED', { amount });
    });
  }
  /** The next screen takes a moment to cover the button. Until then, more taps must not withdraw again. */
  private leadOn(outcome: Outcome): void {
    restButton(this.WithdrawButton);
    if (outcome.kind !== 'done') {
      openBill();
      return;
    }
    UIHelper.Instance.addLayer(UIPath.WalletWithdrawPending, (page) => {
      if (this.isValid) UIHelper.Instance.removeLayer(this.node);
      calling<WalletWithdrawPending>('InitView', outcome.reply)(page);
    });
  }

  // ---- other buttons

  onCommissionClicked(): void {
    this.WithdrawTipLayer.active = true;
  }
  onCommissionCloseClicked(): void {
    this.WithdrawTipLayer.active = false;
  }
  onCloseTipNode(): void {
    for (const node of [this.WithdrawNode, this.WithdrawNodeTips, this.WithdrawTipNode]) node.active = false;
  }

  onWaterBillClicked(): void {
    openBill();
  }
  private refreshWaterBillButtonStatus({ detail = false }: BusEvent<boolean>): void {
    this.WaterBillButton.active = detail;
  }

  onClickAddCash(): void {
    openAddCash('Lobby');
  }
  /** Orders the deposit that makes a premium player. */
  onCashBuy(): void {
    const { amount, gift_id } = PREMIUM;
    WalletProxy.Instance.sendPayment(amount, { gift_id }, (outcome) => {
      if (outcome.kind === 'done') WalletHelper.Instance.onPayment(outcome);
    });
  }

  /** Leads to a game in which the player can win: "0" 3 Patti, "1" rummy, others Dragon vs Tiger. */
  onJoinGame(_: Button, game: string): void {
    if (game === '0') tell(LobbyEvent.LOBBY_OPEN_TP);
    else if (game === '1') tell(GameUIEvent.LOBBY_CASH_JOIN, FIRST_RUMMY_ROOM);
    else joinGame(PlayType.GAME_DRAGON_VS_TIGER);
  }

  onCloseClicked(): void {
    tell(WalletEvent.REFRESH_WATER_BILL_STATUS, this.WaterBillButton.active);
    UIHelper.Instance.removeLayer(this.node);
  }
}

function tellRefusal(code: number, bounds: Gaps): void {
  if (code === IDENTITY_REFUSED) askForIdentity();
  else say(REFUSALS[code] ?? 'WITHDRAW_FAIL_TIP11', bounds);
}

function askForIdentity(): void {
  PopHelper.Instance.showAlert({
    title: LanguageModel.getString('DT_NOTICE'),
    content: LanguageModel.getString('WITHDRAW_FAIL_TIP9'),
    leftTitle: LanguageModel.getString('KYC_ALERT_LATER'),
    rightTitle: LanguageModel.getString('KYC_ALERT_COMPLETE'),
    rightCallFunc: openIdentity,
  });
}
