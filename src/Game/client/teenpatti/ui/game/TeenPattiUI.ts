import {
  type Button,
  type ClipPlayer,
  Component,
  type Label,
  type Node,
  type Prefab,
  type Seconds,
  type Sprite,
  type SpriteFrame,
  type Toggle,
} from '#engine';
import { calling } from '#src/Game/client/global/calling';
import { type SoundPath, UIPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent, TeenPattiEvent } from '#src/Game/client/global/enum/game/Event';
import { GameType, MoneyType } from '#src/Game/client/global/enum/game/Game';
import { disableButton } from '#src/Game/client/global/enum/game/UIUtils';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { OPEN, PLAYS } from '#src/Game/client/global/rounds';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import type { GameSetting } from '#src/Game/client/logic/ui/settings/GameSetting';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { getGamePlay } from '#src/Game/client/model/lobby';
import type { Flights } from '#src/Game/fromework/component/Flights';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { addMoney, inHundredths } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { TeenPattiLogic } from '../../model/TeenPattiLogic';
import { TeenPattiProxy } from '../../model/TeenPattiProxy';
import { ActionBar } from './table/ActionBar';
import { CompareArrow } from './table/CompareArrow';
import { Dealing } from './table/Dealing';
import { HandEffects } from './table/HandEffects';
import { PattiEmojis } from './table/PattiEmojis';
import { Pot } from './table/Pot';
import { TableDeposit } from './table/TableDeposit';
import { TableSeats } from './table/TableSeats';

/** Over everything at the table. */
const MENU_Z = 99;

/** Between two tries to refresh the table. */
const PAUSE: Seconds = 3;
/** A balance for fewer stakes than this is low. */
const STAKES = 6;
const LOW = 0xffd30d;
const ENOUGH = 0xfdd915;
const TIP_Y = -130;

/** Leaves the table, to open the shop or the withdrawals if wanted. */
type Leave = (toShop?: boolean, toWithdrawal?: boolean) => void;

/**
 * The Teen Patti table: the nodes of its prefab, and the parts that use them. Each part takes care of one
 * thing, and reads the model when it acts. `TeenPattiLogic` decides what shows.
 */
export class TeenPattiUI extends Component {
  Prefab_Card!: Prefab;
  Prefab_Head!: Prefab;
  HeadLayer!: Node;
  /** Holds the player's own cards. */
  CardParents!: Node;
  ChipLayer!: Flights;
  Bonus!: Node;
  BonusLabel!: Label;
  Dealer!: Node;
  DealerFigure!: ClipPlayer;

  /** The action bar. */
  Bottom!: Node;
  PackButton!: Button;
  ShowButton!: Button;
  Font_Show!: Node;
  Font_Side_Show!: Node;
  /** The buttons for the same stake again, and for the raise. */
  CallorBlind!: Button;
  CallorBlindTwo!: Button;
  WagerBlind!: Node;
  WagerChaal!: Node;
  WagerMoney!: Label;
  WagerBlindTwo!: Node;
  WagerChaalTwo!: Node;
  WagerMoneyTwo!: Label;
  SubButton!: Toggle;
  AddButton!: Toggle;
  AutoWagerButton!: Toggle;
  SeeButton!: Button;
  BtnSwitchTable!: Node;
  Waitting!: Node;

  BackButton!: Button;
  RefreshButton!: Button;
  RefreshTime!: Label;
  RoomID!: Label;
  PlayingMethod!: Label;
  BaseIcon!: Node;
  BaseLabel!: Label;
  TableTie!: Sprite;
  /** The pictures for `TableTie`: of a classic table, and of one with jokers. */
  Frame_Tie: readonly SpriteFrame[] = [];
  WalletLabel!: Label;
  MoneyTips!: Node;
  PopLayer!: Node;

  /** Deposits: the offer, the note that one is under way, and its countdown, for the payer and for others. */
  AddGold!: Node;
  AddCashMoney!: Label;
  AddGoldTime!: Label;
  AddCashLabel!: Label;
  RechargeTips!: Node;
  RechargeCoutdown!: Node;
  RechargeOwn!: Node;
  RechargeOther!: Node;
  RechargeName!: Label;
  RechargeLeft!: Label;
  btn_refresh!: Node;
  btn_countdown!: Node;
  RefreshLeft!: Label;
  WithDrawTips!: Node;

  GetMoney!: Label;
  VipMoney!: Label;
  SeeCardEffect!: Node;
  CardProgress!: Sprite;
  CardProgressBar!: Node;
  CardProfressEffect!: Node;
  Progress_Frames: readonly SpriteFrame[] = [];

  readonly emoji = new PattiEmojis(this);
  readonly seats = new TableSeats(this);
  readonly actions = new ActionBar(this);
  readonly deposit = new TableDeposit(this);
  readonly pot = new Pot(this);
  readonly dealing = new Dealing(this);
  readonly arrow = new CompareArrow(this);
  readonly effects = new HandEffects(this);

  private _logic: TeenPattiLogic | undefined;
  /** What is still to be shown of the running deal. */
  private planned: (() => void)[] = [];
  private closeTipsCall: Leave | undefined;

  get logic(): TeenPattiLogic {
    if (!this._logic) throw new Error('the table has not begun');
    return this._logic;
  }

  // ---- life

  startGame(): void {
    this._logic = new TeenPattiLogic(this);
    this.seats.build();
  }
  override onDestroy(): void {
    this._logic?.unbindEvent();
    TeenPattiProxy.Instance.clear();
  }

  /** Shows something later, unless the table is drawn anew before. */
  plan(show: () => void, seconds: Seconds): void {
    this.planned.push(show);
    this.scheduleOnce(show, seconds);
  }

  /** Clears the table, before a new deal or before it is laid out again. */
  resetAll(): void {
    for (const show of this.planned.splice(0)) this.unschedule(show);
    this.BonusLabel.text = '0';
    this.dealing.stop();
    this.seats.reset();
    this.AutoWagerButton.checked = false;
    this.BtnSwitchTable.active = false;
    this.SeeCardEffect.destroyChildren();
    this.effects.stop();
    this.ChipLayer.clear();
    this.arrow.destroyArrow();
    tell(TeenPattiEvent.TP_CLOSE_COMPATE);
  }

  /** The sound begins in the next frame. */
  playAudio(path: SoundPath): void {
    this.scheduleOnce(() => AudioHelper.Instance.playEffect(path));
  }

  // ---- the room and the money

  refreshTopInfo(): void {
    const { roomData, title } = this.logic.model;
    const { rid, rtype, base = 0, hasJokers } = roomData;
    const currency = getGamePlay(rtype)?.currency;
    const symbol = currency === MoneyType.CASH ? LanguageModel.getString('COMMON_RUPEE') : '';
    this.RoomID.text = `#${rid}`;
    this.PlayingMethod.text = title;
    this.TableTie.frame = this.Frame_Tie[Number(hasJokers)] ?? null;
    this.BaseIcon.active = currency === MoneyType.PRACTICE;
    this.BaseLabel.text = symbol + inHundredths(base);
    this.deposit.refresh();
  }

  refreshBonus(): void {
    this.Bonus.active = true;
    this.BonusLabel.text = this.logic.model.optData.bonus ?? 0;
  }

  refreshWallet(): void {
    const { total_fee = 0, min_fee = 0 } = this.logic.model.getPlayerData() ?? {};
    const isLow = addMoney(total_fee, -STAKES * min_fee) < 0;
    const symbol = GlobalValue.getInstance().isCashGame ? LanguageModel.getString('MoneySymbol') : 'G';
    this.WalletLabel.text = symbol + total_fee;
    this.WalletLabel.node.color = isLow ? LOW : ENOUGH;
    this.MoneyTips.active = isLow;
  }

  // ---- panels

  /** Tells the player that they may withdraw winnings. The button there leaves the table for that. */
  openOrCloseWithDrawTips(visible: boolean, leave?: Leave): void {
    if (!this.isValid) return;
    this.closeTipsCall = leave;
    this.WithDrawTips.active = visible;
  }
  onOpenWithDrawClick(): void {
    this.closeTipsCall?.(undefined, true);
  }

  setRefreshCountDown(): void {
    disableButton(PAUSE, this.RefreshButton, this.RefreshTime);
  }

  // ---- the ways out

  onLeaveClicked(): void {
    this.askWhenStaked(() => TeenPattiProxy.Instance.sendLeave());
  }

  /** Asks for another table of the same kind. */
  ButtonRefresh(): void {
    const { rtype = '' } = this.logic.model.roomData;
    const change = () => TeenPattiProxy.Instance.sendSwitchRoom(rtype);
    this.askWhenStaked(change, () => {
      this.resetAll();
      change();
    });
  }

  /** A player who could still win the deal is asked first: by leaving they lose what they have staked. */
  private askWhenStaked(go: () => void, goFreely = go): void {
    const { state, res, wager_fee = 0 } = this.logic.model.getPlayerData() ?? {};
    if (state !== PLAYS || res !== OPEN || wager_fee === 0) {
      goFreely();
      return;
    }
    const options = {
      content: LanguageModel.getString('TIPS_LEAVE_TABLE', { num: wager_fee }),
      leftTitle: LanguageModel.getString('TABLE_BTN_NO'),
      rightTitle: LanguageModel.getString('TABLE_BTN_YES'),
      rightCallFunc: go,
    };
    PopHelper.Instance.showAlert(options, this.PopLayer);
  }

  // ---- the other buttons

  onPackedClicked(): void {
    this.actions.pack();
  }
  onShowClicked(): void {
    this.actions.show();
  }
  /** '0': the same stake again, '1': the raise. */
  onWagerClicked(_: Button, which: string): void {
    this.actions.wager(which === '1');
  }
  onSubClicked(): void {
    this.actions.switchStake(0);
  }
  onAddClicked(): void {
    this.actions.switchStake(1);
  }
  onSeeButtonClicked(): void {
    this.actions.see();
  }
  onAddCash(): void {
    this.deposit.onAddCash();
  }
  onRechargeTipsOkClick(): void {
    this.deposit.setRechargeTipsStatus(false);
  }
  onRefreshRechargeStatusClick(): void {
    this.deposit.onRefreshRechargeStatusClick();
  }
  onRefreshClicked(): void {
    tell(GameEvent.TABLE_REFRESH_TABLE);
  }
  onHelpClicked(): void {
    openPanel(UIPath.HelpView_new, undefined, MENU_Z);
  }
  onSettingClicked(): void {
    const { rid } = this.logic.model.roomData;
    openPanel(UIPath.GameSetting, calling<GameSetting>('setRoomId', rid ?? 0, GameType.TeenPatti), MENU_Z);
  }
  onMoneyTipsClicked(): void {
    if (!this.MoneyTips.active) return;
    PopHelper.Instance.showTips(LanguageModel.getString('TP_MONEY_TIPS'), undefined, { x: 0, y: TIP_Y });
  }
}
