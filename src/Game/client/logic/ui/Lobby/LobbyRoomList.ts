import { bindings, Component, clone, type Label, type Node, type Seconds, Toggle } from '#engine';
import { labelOf } from '#kit';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { GameUIEvent } from '../../../global/enum/game/Event';
import { GameType, MoneyType, PlayType } from '../../../global/enum/game/Game';
import { gameOf, LUDO, RUMMY, TEEN_PATTI } from '../../../global/games';
import { LanguageModel } from '../../../model/LanguageModel';
import { LobbyModel } from '../../../model/LobbyModel';
import type { Play } from '../../../model/Play';
import { walletData } from '../../../model/wallet';
import type { LobbyLogic } from './LobbyLogic';
import { isTooDear, LobbyRoomItem } from './LobbyRoomItem';
import type { LobbyView } from './LobbyView';
import { noteOpening } from './opening';
import { takeRechargeMark } from './rechargeMark';
import { FAMILIES, type Family } from './roomFamilies';
import { bestMatch, sortRooms } from './rooms';

/** If the service takes longer than this, the list opens with the rooms that are known. */
const LONGEST_WAIT: Seconds = 1;
/** The height of the row of toggles, which some families don't have. */
const SWITCHES = 64;

/** The player picks a room here. Toggles choose the play type and the kind of money that are listed. */
export class LobbyRoomList extends Component {
  Title!: Label;
  /** The headings and the lists. */
  Rooms!: Node;
  RoomList!: ListView;
  /** For Teen Patti, where the balance decides which rooms admit the player. */
  RoomList_TP!: ListView;
  Empty!: Node;
  /** The template of the play types' toggles. */
  PlayToggle!: Node;
  PlayParent!: Node;
  /** Holds the next two toggles; hidden if there is nothing to choose. */
  MoneyParent!: Node;
  CashToggle!: Toggle;
  PracticeToggle!: Toggle;
  /** Glows on `PracticeToggle` if the player can't afford any of the cash rooms. */
  PracticeHint!: Node;
  /** The families' toggles. */
  GameTypeParent!: Node;
  // the headings of the columns
  GameType!: Label;
  PointValue!: Label;
  MaxPlayer!: Label;
  PotLimit!: Label;

  private view!: LobbyView;
  private logic!: LobbyLogic;
  /** What to show once the service has sent its rooms. */
  private awaited: { readonly family: GameType; readonly cls: PlayType } | null = null;
  private _gameType: GameType = GameType.Rummy;
  private _cls: number | null = null;
  private _currency: MoneyType = MoneyType.CASH;
  /** The list was filled right after a deposit. */
  private isAfterRecharge = false;

  init(view: LobbyView, logic: LobbyLogic): void {
    this.view = view;
    this.logic = logic;
  }

  override onEnable(): void {
    bindings.watch('wallet.total', this.onBalance, this);
  }
  override onDisable(): void {
    bindings.unwatch('wallet.total', this.onBalance, this);
  }

  // ---- opening

  /** With `cls`, the service is asked for its rooms first. A hidden list joins the best room by itself. */
  open(family: GameType, cls?: PlayType, hidden = false): void {
    this.node.opacity = hidden ? 0 : 255;
    this.waitFor(cls === undefined ? null : { family, cls });
    if (cls === undefined) {
      this.show(family);
      return;
    }
    LobbyModel.Instance.sendGetGames(cls);
    this.view.unschedule(this.onRooms);
    this.view.scheduleOnce(this.onRooms, LONGEST_WAIT);
  }

  /** Called when the rooms have arrived, perhaps late into an open list, and when they take too long. */
  readonly onRooms = (): void => {
    const { awaited } = this;
    this.waitFor(null);
    this.view.unschedule(this.onRooms);
    if (awaited) this.show(awaited.family, awaited.cls);
    else if (this.node.active) this.refreshRooms();
  };

  private waitFor(awaited: typeof this.awaited): void {
    this.awaited = awaited;
    noteOpening('rooms', awaited !== null);
  }
  private show(family: GameType, cls?: PlayType): void {
    this.node.active = true;
    this.refreshData(family, cls);
  }

  private get family(): Family | undefined {
    return FAMILIES[this._gameType];
  }

  /** With `cls`, shows its cash rooms; otherwise keeps the play type, or begins with the family's first. */
  refreshData(family: GameType, cls?: number): void {
    this._gameType = family;
    this.PracticeToggle.node.active = this.family?.hasPractice ?? false;
    this.MoneyParent.active = this.PracticeToggle.node.active;
    if (cls !== undefined) this.choose(cls, MoneyType.CASH);
    else if (this._cls === null) {
      const isPractice = family === GameType.Rummy && !this.CashToggle.checked;
      this.choose(this.family?.first ?? -1, isPractice ? MoneyType.PRACTICE : MoneyType.CASH);
    }
    this.refreshToggle();
    this.refreshGameType();
    this.refreshListView();
  }

  private choose(cls: number, currency: MoneyType): void {
    this._cls = cls;
    this._currency = currency;
    // for Ludo, these toggles choose between fast and classic
    const isSecond = currency === MoneyType.PRACTICE || cls === PlayType.LUDO_GAME;
    (isSecond ? this.PracticeToggle : this.CashToggle).checked = true;
  }

  // ---- the choices

  onPlayClicked(_: Toggle, cls: string): void {
    if (cls === String(this._cls)) return;
    this._cls = Number.parseInt(cls, 10);
    this.refreshListView();
  }

  /** The player has chosen another family: the service is asked for its rooms. */
  onGameTypeClicked(_: Toggle, family: string): void {
    const type = Object.values(GameType).find((known) => String(known) === family) ?? GameType.Rummy;
    this._cls = null;
    this.open(type, FAMILIES[type]?.first);
  }

  /** `money` is "1" for cash or fast Ludo, "2" for practice or classic Ludo. */
  onMoneyTypeClicked(_: Toggle, money: string): void {
    const isFirst = money === '1';
    this._currency = isFirst ? MoneyType.CASH : MoneyType.PRACTICE;
    if (this._cls !== null && LUDO.includes(this._cls)) {
      this._cls = isFirst ? PlayType.LUDO_GAME_FAST : PlayType.LUDO_GAME;
      this._gameType = isFirst ? GameType.Game_LuDo_Fast : GameType.Game_LuDo;
      this._currency = MoneyType.CASH;
    }
    this.refreshData(this._gameType);
  }

  onCloseClicked(): void {
    this.view.closePlayList();
  }

  // ---- what is shown

  private refreshToggle(): void {
    const types = this.logic.getPlayTypes(this._gameType);
    this.PlayParent.destroyChildren();
    this.PlayParent.active = types.length > 1;
    this.Rooms.y = this.PlayParent.active || this.MoneyParent.active ? 0 : SWITCHES;
    for (const type of types) {
      const copy = Object.assign(clone(this.PlayToggle), { active: true });
      const toggle = copy.get(Toggle);
      if (!toggle) continue;
      labelOf(copy).text = titleOf(type);
      toggle.checks = [{ component: this, method: 'onPlayClicked', text: String(type) }];
      toggle.checked = type === this._cls;
      this.PlayParent.add(copy);
    }
    const isLudo = LUDO.includes(types[0] ?? -1);
    labelOf(this.CashToggle).text = LanguageModel.getString(isLudo ? 'ROOMS_LUDO_FAST' : 'ROOMS_CASH');
    labelOf(this.PracticeToggle).text = LanguageModel.getString(isLudo ? 'ROOMS_CLASSIC' : 'ROOMS_PRACTICE');
  }

  private refreshGameType(): void {
    const { family } = this;
    if (!family) return;
    const { headings, toggle, title } = family;
    this.Title.text = LanguageModel.getString(title);
    this.GameType.text = LanguageModel.getString(headings.GameType);
    this.PointValue.text = LanguageModel.getString(headings.PointValue);
    this.PotLimit.text = LanguageModel.getString(headings.PotLimit);
    this.MaxPlayer.text = LanguageModel.getString(headings.MaxPlayer ?? '');
    this.MaxPlayer.node.active = headings.MaxPlayer !== undefined;
    const isByBalance = this._gameType === GameType.TeenPatti || this._gameType === GameType.Game_joker;
    this.PointValue.node.x = isByBalance ? -240 : -292.5;
    this.PotLimit.node.x = isByBalance ? 60 : -137.5;
    const chosen = this.GameTypeParent.child(toggle)?.get(Toggle);
    if (chosen) chosen.checked = true;
  }

  /** Shows the rooms anew, and stays where the player has scrolled to. */
  private refreshRooms(): void {
    const { scrollView } = this.list;
    const { offset } = scrollView;
    this.refreshListView(true);
    scrollView.scrollTo(offset);
  }

  /** A deposit may open rooms that the player could not pay. */
  private onBalance(): void {
    const isOutdated = (row: Node) => row.get(LobbyRoomItem)?.isOutdated;
    if (this.list.getAllItems().some(isOutdated)) this.refreshRooms();
  }

  private get list(): ListView {
    return TEEN_PATTI.includes(this._cls ?? -1) ? this.RoomList_TP : this.RoomList;
  }

  private refreshListView(isAgain = false): void {
    const cls = this._cls ?? -1;
    const isByBalance = TEEN_PATTI.includes(cls);
    const { list } = this;
    this.RoomList.node.active = !isByBalance;
    this.RoomList_TP.node.active = isByBalance;
    const found = LobbyModel.Instance.getGamePlayByType(cls, this._currency);
    const rooms = sortRooms(found, isByBalance ? byUpperLimit : LUDO.includes(cls) ? byBase : undefined);
    list.refresh(rooms, ({ rtype }) => rtype);
    this.Empty.active = rooms.length === 0;
    this.PracticeHint.active = RUMMY.includes(cls) && rooms.length > 0 && rooms.every(isTooDear);
    const best = isByBalance ? bestMatch(rooms, walletData.total) : this.recommend(rooms, isAgain);
    if (best) this.point(list, rooms.indexOf(best));
    this.endHiding(isByBalance ? best : undefined);
  }

  /** Suggests a room: right after a deposit by the balance, otherwise by what the player joined last. */
  private recommend(rooms: readonly Play[], isAgain: boolean): Play | undefined {
    this.isAfterRecharge = takeRechargeMark() || (isAgain && this.isAfterRecharge);
    return LobbyModel.Instance.getRecommendPlay(rooms, this.isAfterRecharge);
  }
  private point(list: ListView, index: number): void {
    list.getItem(index)?.get(LobbyRoomItem)?.markBest();
    // the row above must be in sight as well: the ribbon reaches into it
    if (index > 0) list.scrollToIndex(index - 1, 0);
    else list.scrollView.scrollToEdge('top');
  }

  /** A list that was opened hidden joins the best room. Without one it is shown like any other. */
  private endHiding(best: Play | undefined): void {
    if (this.node.opacity !== 0) return;
    this.node.opacity = 255;
    if (!best) return;
    tell(GameUIEvent.LOBBY_CASH_JOIN, best.rtype);
    this.view.closePlayList();
  }
}

const byUpperLimit = (room: Play): number => room.access_limit_upper;
const byBase = (room: Play): number => room.base;

/** If a play type has no title, the name of its first room takes its place. */
function titleOf(type: PlayType): string {
  const title = LanguageModel.getString(gameOf(type)?.title ?? '');
  return title || (LobbyModel.Instance.getGamePlayByCls(type)[0]?.name ?? '');
}
