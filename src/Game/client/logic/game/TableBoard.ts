import {
  app,
  type Button,
  type Label,
  type Node,
  type Prefab,
  type Seconds,
  type Toggle,
  view,
} from '#engine';
import { Card } from '#src/Game/client/component/Card';
import type { Dealer } from '#src/Game/client/component/Dealer';
import type { CloseDeck } from '#src/Game/client/component/deck/CloseDeck';
import type { FinishDeck } from '#src/Game/client/component/deck/FinishDeck';
import type { OpenDeck } from '#src/Game/client/component/deck/OpenDeck';
import type { HeadManager } from '#src/Game/client/component/HeadManager';
import type { SequenceBulb } from '#src/Game/client/component/SequenceBulb';
import type { CardCode } from '#src/Game/client/global/cards';
import {
  CARD_ZINDEX,
  DEALER_ZINDEX,
  DECK_ZINDEX,
  GROUP_ZINDEX,
  TOTAL_GAME_SCORE,
  UIPath,
} from '#src/Game/client/global/enum/game/Const';
import { GameEvent, LobbyEvent, TipsEvent } from '#src/Game/client/global/enum/game/Event';
import { disableButton } from '#src/Game/client/global/enum/game/UIUtils';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { GroupHelper } from '#src/Game/client/global/GameHelper';
import { hideTips, PopHelper, PopZindex } from '#src/Game/client/global/PopHelper';
import { GameModel } from '#src/Game/client/model/GameModel';
import { type Gaps, LanguageModel } from '#src/Game/client/model/LanguageModel';
import { lobby } from '#src/Game/client/model/lobby';
import type { Play } from '#src/Game/client/model/Play';
import type { RoomModel } from '#src/Game/client/model/RoomModel';
import { RoomModelManager } from '#src/Game/client/model/RoomModelManager';
import { Listener } from '#src/Game/fromework/component/Listener';
import { type Events, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { Handlers } from '#src/Game/fromework/global/event/EventWorker';
import { hidePaid } from '../active/resultOffers';
import { openPanel } from '../ui/Lobby/opening';
import { openAddCash } from '../Wallet/opening';
import type { TableOptTips } from './TableOptTips';
import { HandSorting } from './table/HandSorting';
import { OpenPile } from './table/OpenPile';
import { RoomPanel } from './table/RoomPanel';
import { RoundResults } from './table/RoundResults';
import { RummyEmojis } from './table/RummyEmojis';
import { TableActions } from './table/TableActions';
import { TableEchoes } from './table/TableEchoes';
import { TableEntry } from './table/TableEntry';
import { TableExits } from './table/TableExits';
import { TableHand } from './table/TableHand';
import { TableOffers } from './table/TableOffers';
import { TableRound } from './table/TableRound';
import { TableTouch } from './table/TableTouch';

/** How long "refresh" rests after a tap. */
const PAUSE: Seconds = 3;
const TIPS_Y = 30;

/**
 * The rummy table: the pieces of its prefab, and the parts that play with them. Each part takes care of one thing and
 * reads the state of the room when it acts; none keeps a copy.
 */
export class TableBoard extends Listener {
  /** Everything that lies on the table. */
  Table!: Node;
  /** Takes the touches on cards and piles. */
  Root!: Node;
  PopLayer!: Node;
  HeadManager!: HeadManager;
  Dealer!: Dealer;
  CloseDeck!: CloseDeck;
  OpenDeck!: OpenDeck;
  FinishDeck!: FinishDeck;
  EmojiNode!: Node;
  Prefab_Card!: Prefab;
  Prefab_Group!: Prefab;

  SequenceBulb!: SequenceBulb;
  OperationTips!: TableOptTips;
  DeckTips!: Node;
  DeckTipsLabel!: Label;
  NewGroup!: Node;
  AutoSortTips!: Node;

  DropBtn!: Button;
  /** Only there while the player has a hand. */
  HandButtons!: Node;
  AutoSortToggle!: Toggle;
  GroupBtn!: Button;
  DiscardBtn!: Button;
  FinishBtn!: Button;
  /** Glows around the finish button while the hand would win. */
  FinishLight!: Node;
  DeclareBtn!: Node;

  /** For players who watch, who are out, or for whom the service plays. Hidden while the scores are open. */
  Notices!: Node;
  WaittingNode!: Node;
  WaitSwitchButton!: Button;
  DeclareFail!: Node;
  DropLabel!: Label;
  DropSwitchButton!: Button;
  AutoPlayNode!: Node;

  BackButton!: Button;
  RefreshButton!: Button;
  RefreshTime!: Label;
  ScoreBoardButton!: Button;
  CardRecorder!: Node;
  DoubleCharge!: Node;
  FreeLoseCharge!: Node;

  Room_Name_Lab!: Label;
  Room_Base_Lab!: Label;
  Room_Base_Icon!: Node;
  Room_Id_Lab!: Label;
  Room_Score_Lab!: Label;
  /** Money, practice chips, points; the last one on a plate. */
  Room_Wallet_Node!: readonly [Label, Label, Label];
  BonusNode!: Node;
  Bonus!: Label;

  readonly hand = new TableHand(this);
  readonly touch = new TableTouch(this);
  readonly sorting = new HandSorting(this);
  readonly openPile = new OpenPile(this);
  readonly actions = new TableActions(this);
  readonly entry = new TableEntry(this);
  readonly round = new TableRound(this);
  readonly echoes = new TableEchoes(this);
  readonly results = new RoundResults(this);
  readonly exits = new TableExits(this);
  readonly panel = new RoomPanel(this);
  readonly emoji = new RummyEmojis(this);
  readonly offers = new TableOffers(this);

  /** The card in the finish slot. */
  _operateCard: Card | undefined;
  /** The cut card, under the closed pile. */
  _wildCard: Card | undefined;
  /** The player leaves for the shop. */
  _isOpenRecharge = false;
  readonly _countDownKey = 123654789;

  /** Events from the room's model, from the bars of the hand, and from the windows. */
  protected override readonly events: Events = {
    [GameEvent.S2C_ENTER_ROOM]: (event) => this.entry._onEnterRoom(event),
    [GameEvent.S2C_SWITCH_ROOM]: () => this.exits._onSwitchRoom(),
    ErrorCode13: () => this.exits.endSwitch(),
    [GameEvent.TABLE_REFRESH_TABLE]: ({ detail }) => {
      if (detail === 'busy') this.onBusy();
      else this._onRefreshTable();
    },
    [GameEvent.S2C_SEND_AVAILABLE_BALANCE]: this.refreshLabel,
    [LobbyEvent.LOBBY_GET_GAMES]: () => {
      this.refreshLabel();
      this.refreshBottomBtns();
    },

    [GameEvent.S2C_ORDER_SHOW]: () => this.round._onOrderShow(),
    [GameEvent.TABLE_HEAD_SORT]: () => this.round._onTableHeadSort(),
    [GameEvent.S2C_CARD_SHOW]: () => this.round._onCardShow(),
    [GameEvent.S2C_START_ROOM]: () => this.round._onStartRoom(),
    [GameEvent.S2C_AUTOPLAY]: (event) => this.round._onAutoPlay(event),
    [GameEvent.SELF_HEAD_COUNTDOWN]: (event) => this.round._onSelfHeadCountdown(event),
    [TipsEvent.TIPS_READY_BUTTON_CLICKED]: () => this.round.onReadyBtnClicked(),
    [GameEvent.S2C_LEAVE]: () => this.round._refreshRoomOpt(),
    [GameEvent.S2C_READY]: () => this.round._refreshRoomOpt(),

    [GameEvent.S2C_DRAW]: () => this.echoes._onDraw(),
    [GameEvent.S2C_DISCARD]: () => this.echoes._onDiscard(),
    [GameEvent.S2C_FINISH]: () => this.echoes._onFinish(),
    [GameEvent.S2C_DECLEAR_SUCCESS]: () => this.echoes._onDeclearSuccess(),

    [GameEvent.S2C_DECLEAR_FAIL]: () => this.results._onDeclearFail(),
    [GameEvent.S2C_DROP]: () => this.results._onDrop(),
    [GameEvent.S2C_RESET]: () => this.results._onReset(),
    [GameEvent.SCORE_WINDOW_OPEN]: () => {
      this.Notices.active = false;
    },
    [GameEvent.SCORE_WINDOW_CLOSE]: (event) => this.results._onScoreWindowClose(event),
    [GameEvent.S2C_DISMISS_ROOM]: () => this.results._onDismiss(),
    [GameEvent.S2C_SPLIT_RESULT]: () => this.results._onSplitResult(),
    [GameEvent.S2C_REJOIN]: () => this.results._onRejoin(),
    [GameEvent.S2C_LEAVE_SINGLE]: this.leaveRoom,

    [GameEvent.S2C_SCORE_WINDOW]: () => PopHelper.Instance.showScoreBoard(this.room),
    [GameEvent.S2C_INITIATE_SPLIT]: () => PopHelper.Instance.showSplitPrize(this.room),
    [GameEvent.S2C_SPLIT]: () => PopHelper.Instance.showSplitPrize(this.room),

    [GameEvent.S2C_AUTOSORT]: () => this.hand._onAutoSort(),
    [GameEvent.GAME_GROUP_ADD_HERE]: (event) => this.hand._onAddHere(event),
    [GameEvent.GAME_GROUP_LEFT]: (event) => this.hand._onMoveLeft(event),
    [GameEvent.GAME_GROUP_RIGHT]: (event) => this.hand._onMoveRight(event),
    [GameEvent.S2C_EXPRESSION]: (event) => this.emoji._onExpression(event),
  };
  protected override readonly messages: Handlers = {
    [S2C.GAME.ROOM_DOUBLE_LOSE]: (event) => this.offers.showDoubleCharge(event),
    [S2C.GAME.ROOM_FREE_LOSE_RECHARGE_SUCCESS]: ({ detail }) => hidePaid(this, detail),
  };

  get room(): RoomModel {
    return RoomModelManager.Instance.getModel();
  }
  /** The room's entry in the catalogue. */
  get play(): Play | undefined {
    return this.room.getPlay();
  }
  get game(): GameModel {
    return GameModel.Instance;
  }
  get roomId(): number | undefined {
    return lobby.roomID || undefined;
  }
  /** What a hand costs at most. */
  get maxScore(): number {
    return this.play?.rate || TOTAL_GAME_SCORE;
  }

  // ---- life

  override onLoad(): void {
    this.offers.refreshDoubleLoseButton();
  }
  override onEnable(): void {
    super.onEnable();
    app.add('shown', this._onRefreshTable, this);
    view.events.add('resize', this.onResize, this);
  }
  override start(): void {
    for (const pile of [this.CloseDeck, this.OpenDeck, this.FinishDeck]) pile.node.zIndex = DECK_ZINDEX;
    this.Dealer.node.zIndex = DEALER_ZINDEX;
    this.EmojiNode.zIndex = GROUP_ZINDEX + 1;
    this.sorting.restore();
    this.touch._bindTouchFunc(this.Root);
  }

  /**
   * A busy service has refused something. The hand is sent as the player has sorted it, so that it comes back
   * the same, and the table stays as it is until the room comes.
   */
  private onBusy(): void {
    const groups = this.hand._handFromClient;
    if (groups.length > 0) this.game.sendSyncCard(groups);
    if (!this.game.isOnlySorting) this.enterRoom();
  }
  /** Clears the table and enters the room again, to show what the service has. */
  _onRefreshTable(): void {
    this.resetAll();
    this.enterRoom();
  }
  private enterRoom(): void {
    if (this.roomId) this.game.sendEnterRoom(this.roomId);
  }

  /** Lays the hand out again: its places and the size of its cards depend on the width of the screen. */
  private onResize(): void {
    const groups = this.hand._handFromClient;
    if (groups.length === 0) return;
    this.hand.clear();
    this.hand.creatHand(groups);
  }

  /** Clears the table until a round begins. */
  resetAll(): void {
    hideTips(({ parent }) => parent === this.PopLayer);
    for (const pile of [this.OpenDeck, this.FinishDeck, this.CloseDeck]) pile.reset();
    this.offers.refreshDoubleLoseButton();
    this.clearCards();
    this.CardRecorder.active = false;
    this.DeclareFail.active = false;
    this.HandButtons.active = false;
    this.panel.showDeclare(false);
    GroupHelper.setIsShowWildCard(false);
  }

  /** Takes all cards off the table, and with them whatever they were about to do. */
  clearCards(): void {
    this.Dealer.reset();
    this.actions.reset();
    this.touch._resetTouch();
    this.hand.clear();
    this.openPile.clear();
    this._wildCard = undefined;
    this._operateCard = undefined;
    for (const node of this.Table.children) if (node.get(Card)) node.destroy();
  }

  /** Leaves for the lobby. If the service has to know, the caller has already sent the request. */
  leaveRoom(): void {
    this.closeCountdown();
    tell(GameEvent.TABLE_LEAVE_ROOM, { isRecharge: this._isOpenRecharge });
    this.HeadManager.reset();
    this.entry.reset();
  }

  // ---- what the parts share

  createCard(code: CardCode, open: boolean): Card {
    const node = this.Prefab_Card.instantiate();
    const card = node.get(Card);
    if (!card) throw new Error('the prefab of the cards has no Card');
    this.Table.add(node, CARD_ZINDEX);
    card.init(code, open, this.room.roomData.xcard);
    return card;
  }
  destoryCard(card: Card | undefined): void {
    if (card?.isValid) card.node.destroy();
  }

  refreshLabel(): void {
    this.panel.refreshLabel();
  }
  refreshBottomBtns(): void {
    this.panel.refreshBottomBtns();
  }

  /** Shows the text with this id, its gaps filled with the values. */
  showTips(id: string, values: Gaps = {}): void {
    this.showText(LanguageModel.getString(id, values));
  }
  showText(text: string, y = TIPS_Y): void {
    const { PopLayer } = this;
    PopHelper.Instance.showTips(text, PopLayer, { x: PopLayer.x, y: PopLayer.y + y });
  }
  /** Shows a text in front of the score window. */
  showOutcome(text: string, y = 0): void {
    PopHelper.Instance.showTips(text, undefined, { x: 0, y }, PopZindex.BestDeclare + 1);
  }
  closeCountdown(): void {
    PopHelper.Instance.closeCountdown(this._countDownKey);
  }

  // ---- the buttons

  onDropClicked(): void {
    this.exits.onDropClicked();
  }
  onAutoSortClicked(): void {
    this.sorting.onAutoSortClicked();
  }
  onAutoToggleClick(): void {
    this.sorting.onAutoToggleClick();
  }
  onGroupClicked(): void {
    this.hand.onGroupClicked();
  }
  onDiscardClicked(): void {
    this.actions.onDiscardClicked();
  }
  onFinishClicked(): void {
    this.actions.onFinishClicked();
  }
  onDeclareClicked(): void {
    this.actions.onDeclareClicked();
  }
  onLeaveClicked(): void {
    this.exits.onLeaveClicked();
  }
  onSwitchClicked(): void {
    this.exits.onSwitchClicked();
  }
  onSequenceBulbClicked(): void {
    this.SequenceBulb.showBulb();
  }
  onAutoPlayClicked(): void {
    this.game.sendAutoPlay();
  }
  onScoreBoardClicked(): void {
    this.game.sendScoreBoard();
  }
  onCardRecorderClicked(): void {
    PopHelper.Instance.showCardRecorder(this.room, this.PopLayer);
  }
  onHelpClicked(): void {
    openPanel(UIPath.HelpView);
  }
  onSettingClicked(): void {
    openPanel(UIPath.GameSetting);
  }
  onRechargeClicked(): void {
    openAddCash('RummyTabel');
  }
  onRefreshClicked(): void {
    disableButton(PAUSE, this.RefreshButton, this.RefreshTime);
    this._onRefreshTable();
  }
}
