import { Component, type Label, type Node } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { GameUIEvent } from '../../../global/enum/game/Event';
import { MoneyType, PlayType } from '../../../global/enum/game/Game';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import type { LobbyLogic } from './LobbyLogic';
import { findRooms, type RoomChoice } from './roomChoice';

const { RUMMY_POINTS, RUMMY_POOL, RUMMY_TENCARD, RUMMY_DEALS } = PlayType;

/** Text ids: the picker's title, and the title and the text of the rules. */
const TEXTS: Readonly<Partial<Record<PlayType, readonly [string, string, string]>>> = {
  [RUMMY_POINTS]: ['PRACTICE_POINT', 'PLAY_TIP_POINT_TITLE', 'PLAY_TIP_POINT_CONTENT'],
  [RUMMY_TENCARD]: ['PRACTICE_POINT', 'PLAY_TIP_10CAED_TITLE', 'PLAY_TIP_10CAED_CONTENT'],
  [RUMMY_POOL]: ['PRACTICE_POOL', 'PLAY_TIP_POOL_TITLE', 'PLAY_TIP_POOL_CONTENT'],
  [RUMMY_DEALS]: ['PRACTICE_DEALS', 'PLAY_TIP_DEALS_TITLE', 'PLAY_TIP_DEALS_CONTENT'],
};

/** Picks a free rummy room, and explains the rules. */
export class LobbyRoomPractice extends Component {
  Title!: Label;
  Point!: Node;
  Pool!: Node;
  Deals!: Node;

  private readonly choice: RoomChoice = {
    cls: RUMMY_POINTS,
    currency: MoneyType.PRACTICE,
    seats: 2,
    pool: 101,
    deals: 2,
  };

  init(_logic: LobbyLogic): void {
    this.refreshData();
  }
  refreshData(): void {
    const { cls } = this.choice;
    this.Point.active = cls === RUMMY_POINTS || cls === RUMMY_TENCARD;
    this.Pool.active = cls === RUMMY_POOL;
    this.Deals.active = cls === RUMMY_DEALS;
    this.Title.text = textsOf(cls)[0];
  }

  // The buttons pass the choices as texts.

  onClsClicked(_: unknown, cls: string): void {
    this.choice.cls = Object.values(PlayType).find((type) => String(type) === cls) ?? this.choice.cls;
    this.refreshData();
  }
  onPlayerTypeClicked(_: unknown, seats: string): void {
    this.choice.seats = Number.parseInt(seats, 10);
  }
  onPoolTypeClicked(_: unknown, pool: string): void {
    this.choice.pool = Number.parseInt(pool, 10);
  }
  onDealsTypeClicked(_: unknown, deals: string): void {
    this.choice.deals = Number.parseInt(deals, 10);
  }

  onPlayButtonClicked(): void {
    const room = findRooms(this.choice).at(-1);
    if (room) tell(GameUIEvent.LOBBY_PRACTICE_JOIN, room.rtype);
    else console.log('Can not find this play!');
  }

  onTipsClicked(): void {
    const [, title, content] = textsOf(this.choice.cls);
    if (!title || !content) return;
    PopHelper.Instance.showAlert({ title, content, leftTitle: LanguageModel.getString('COMMON_CLOSE') });
  }
}

function textsOf(cls: PlayType): readonly [string, string, string] {
  const [heading = '', title = '', content = ''] = TEXTS[cls] ?? [];
  return [LanguageModel.getString(heading), LanguageModel.getString(title), LanguageModel.getString(content)];
}
