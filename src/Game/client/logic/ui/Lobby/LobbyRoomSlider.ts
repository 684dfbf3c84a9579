import { Component, type Label, type Node } from '#engine';
import type { CurrencySlider } from '#src/Game/fromework/component/CurrencySlider';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { GlobalValue } from '#src/Game/Script/global/GlobalValue';
import { GameUIEvent } from '../../../global/enum/game/Event';
import { MoneyType, PlayType } from '../../../global/enum/game/Game';
import { LanguageModel } from '../../../model/LanguageModel';
import { LobbyModel } from '../../../model/LobbyModel';
import type { Play } from '../../../model/Play';
import type { LobbyLogic } from './LobbyLogic';
import { takeRechargeMark } from './rechargeMark';
import { findRooms, type RoomChoice } from './roomChoice';

const { RUMMY_POINTS, RUMMY_POOL, RUMMY_DEALS } = PlayType;

/** The player picks a rummy room by its stake, or joins a suggested one at once. */
export class LobbyRoomSlider extends Component {
  PlayerType!: Node;
  PoolType!: Node;
  DealsType!: Node;
  ActivityPlayer!: Label;
  MinEntry!: Label;
  Slider!: CurrencySlider;
  QuickStart!: Node;
  QuickStartMoney!: Label;

  private readonly choice: RoomChoice = {
    cls: RUMMY_POINTS,
    currency: MoneyType.CASH,
    seats: 2,
    pool: 101,
    deals: 2,
  };
  private base = 0;
  private quickStart: Play | undefined;

  init(_logic: LobbyLogic): void {
    this.begin(RUMMY_POINTS);
  }
  refreshData(cls: PlayType): void {
    this.begin(cls);
    this.refreshQuickStart();
  }
  private begin(cls: PlayType): void {
    this.choice.cls = cls;
    this.choice.currency = GlobalValue.getInstance().isCashGame ? MoneyType.CASH : MoneyType.GOLD;
    this.refreshSlider();
  }

  // The buttons pass the choices as texts. They don't change the room of the quick start.

  onPlayerTypeClicked(_: unknown, seats: string): void {
    this.choice.seats = Number.parseInt(seats, 10);
    this.refreshSlider();
  }
  onPoolTypeClicked(_: unknown, pool: string): void {
    this.choice.pool = Number.parseInt(pool, 10);
    this.refreshSlider();
  }
  onDealsTypeClicked(_: unknown, deals: string): void {
    this.choice.deals = Number.parseInt(deals, 10);
    this.refreshSlider();
  }

  onPlayButtonClicked(): void {
    join(this.chosen);
  }
  onQuickStartClicked(): void {
    join(this.quickStart);
  }

  private get chosen(): Play | undefined {
    return findRooms(this.choice).findLast(({ base }) => base === this.base);
  }

  private refreshSlider(): void {
    const { cls } = this.choice;
    this.PoolType.active = cls === RUMMY_POOL;
    this.DealsType.active = cls === RUMMY_DEALS;
    this.PlayerType.active = cls !== RUMMY_DEALS;
    const rooms = findRooms(this.choice);
    const bases = [...new Set(rooms.map(({ base }) => base))].sort((a, b) => a - b);
    this.ActivityPlayer.text = rooms.reduce((sum, { playing }) => sum + playing, 0);
    this.Slider.updateCurrency(bases, (base) => this.select(base));
    if (bases[0] === undefined) this.select(undefined);
  }

  private select(base: number | undefined): void {
    this.base = base ?? 0;
    const room = this.chosen;
    if (!room) {
      console.log(`onSlider Error:${base ?? ''}`);
      return;
    }
    const symbol = LanguageModel.getString('COMMON_RUPEE');
    this.MinEntry.text = `${LanguageModel.getString('DT_ME')} = ${symbol}${room.min_entry}`;
  }

  private refreshQuickStart(): void {
    const { cls, currency, deals, pool } = this.choice;
    const rooms = LobbyModel.Instance.getGamePlayByType(
      cls,
      currency,
      cls === RUMMY_DEALS ? deals : 0,
      cls === RUMMY_POOL ? pool : 0,
    );
    this.quickStart = LobbyModel.Instance.getRecommendPlay(rooms, takeRechargeMark());
    this.QuickStart.active = this.quickStart !== undefined;
    const symbol = LanguageModel.getString('MoneySymbol');
    if (this.quickStart) this.QuickStartMoney.text = `${symbol}${this.quickStart.base}`;
  }
}

function join(play: Play | undefined): void {
  if (play) tell(GameUIEvent.LOBBY_CASH_JOIN, play.rtype);
  else console.log('Can not find this play!');
}
