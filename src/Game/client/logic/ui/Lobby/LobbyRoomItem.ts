import { type Label, type Node, type Sprite, tween } from '#engine';
import { ink, inked } from '#kit';
import { FadingRow } from '#src/Game/fromework/component/listView/FadingRow';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { GameUIEvent } from '../../../global/enum/game/Event';
import { MoneyType, PlayType } from '../../../global/enum/game/Game';
import { setFontColor } from '../../../global/enum/game/UIUtils';
import { LUDO, RUMMY, TEEN_PATTI } from '../../../global/games';
import { LanguageModel } from '../../../model/LanguageModel';
import type { Play } from '../../../model/Play';
import { playName } from '../../../model/playName';
import { ClientSwitch, checkSwitch } from '../../../model/user';
import { walletData } from '../../../model/wallet';

/** An upper limit of this or more stands for none. */
const NO_LIMIT = 990_000;

/** These rooms have no name: their price takes its place. */
const PRICE_FIRST: readonly number[] = [...TEEN_PATTI, PlayType.GAME_TRADITION_AB];
/** The text style of a room's price, and that of its other details. */
const PRICE = { size: 29, weight: 800 };
const OTHER = { size: 25, weight: 700 };

/** A room in the list. */
export class LobbyRoomItem extends FadingRow {
  Back!: Sprite;
  Name!: Label;
  PointValue!: Label;
  PotLimit!: Label;
  MaxPayout!: Label;
  ActivePlayers!: Label;
  PlayBtnSprite!: Sprite;
  PlayBtnTitle!: Label;
  PlayerNum!: Node;
  /** An icon for each seat. */
  PlayerCount!: Node[];
  /** Lights up under a tap. */
  SelectedMask!: Node;
  /** The button's pictures: for a room that the player can afford, and for one that is too dear. */
  Button_Frames: readonly string[] = [];
  /** The row's pictures, which alternate: two for rooms that the player can afford, two for dearer ones. */
  Item_Frames: readonly string[] = [];
  /** The row's picture if the room suits the player best. */
  BestFrame = '';

  private play: Play | undefined;
  private isTooDear = false;

  onItemInitCallFunc(play: Play, index: number): void {
    this.play = play;
    this.SelectedMask.active = false;
    this.write(play);
    this.isTooDear = isTooDear(play);
    this.paint(index);
    this.showSign(false);
  }

  /** Whether the balance has changed so that the row shows the wrong button: to play, or to add cash. */
  get isOutdated(): boolean {
    return this.play !== undefined && isTooDear(this.play) !== this.isTooDear;
  }

  onCellClicked(): void {
    this.SelectedMask.active = true;
    this.SelectedMask.opacity = 0;
    tween(this.SelectedMask).to(0.025, { opacity: 255 }).to(0.025, { opacity: 0 }).start();
    tell(GameUIEvent.LOBBY_CASH_JOIN, this.play?.rtype);
  }

  markBest(): void {
    if (this.isTooDear) return;
    this.showSign(true);
    this.Back.path = this.BestFrame;
  }
  private showSign(isBest: boolean): void {
    const sign = this.node.child('bestmatch_icon');
    if (sign) sign.active = isBest;
  }

  private write(play: Play): void {
    const { playing, max, cls } = play;
    const { Name, PointValue, PotLimit, MaxPayout } = textsOf(play, LanguageModel.getString('COMMON_RUPEE'));
    show(this.Name, Name);
    show(this.PointValue, PointValue);
    show(this.PotLimit, PotLimit);
    show(this.MaxPayout, MaxPayout);
    this.ActivePlayers.text = LUDO.includes(cls)
      ? LanguageModel.getString('FAST_PLAYERS', { player: max })
      : TEEN_PATTI.includes(cls)
        ? playing
        : `${playing} ${LanguageModel.getString('GAME_USER_STATE_PLAYING')}`;
    if (LUDO.includes(cls)) this.putPlayersFirst();
    this.PlayerNum.active = RUMMY.includes(cls);
    for (const [i, sign] of this.PlayerCount.entries()) sign.active = i < max;
  }

  /** Ludo rooms have no name: the number of players takes its place. */
  private putPlayersFirst(): void {
    const { node } = this.ActivePlayers;
    node.x = this.Name.node.x - node.width / 2;
    const sign = this.node.child('people_icon');
    if (sign) sign.active = false;
  }

  private paint(index: number): void {
    const poor = this.isTooDear;
    const parity = index % 2;
    this.Back.path = this.Item_Frames[poor ? parity + 2 : parity] ?? '';
    this.PlayBtnSprite.path = this.Button_Frames[poor ? 1 : 0] ?? '';
    this.PlayBtnTitle.text = LanguageModel.getString(poor ? 'DT_AC' : 'ROOMS_PLAY');
    const letters = inked(poor ? ink.teal : ink.gold);
    this.PlayBtnTitle.node.color = letters.color;
    this.PlayBtnTitle.shadow = letters.shadow;
    const color = poor ? 'LOBBY_ROOM_ITEM_ADDCASH' : 'LOBBY_ROOM_ITEM_NORMAL';
    const { Name, PointValue, PotLimit, MaxPayout, ActivePlayers } = this;
    for (const { node } of [Name, PointValue, PotLimit, MaxPayout, ActivePlayers]) setFontColor(node, color);
    const price = PRICE_FIRST.includes(this.play?.cls ?? 0) ? Name : PointValue;
    for (const label of [Name, PointValue]) Object.assign(label, label === price ? PRICE : OTHER);
    if (!poor) setFontColor(price.node, 'LOBBY_ROOM_ITEM_PRICE');
    setFontColor(this.node.child('people_icon'), color);
    const seatColor = poor ? 'DATING_XIAOREN_NOGOU' : 'DATING_XIAOREN_GOU';
    for (const sign of this.PlayerCount) setFontColor(sign, seatColor);
  }
}

/** The texts by column. A column without a text is hidden. */
type Texts = Readonly<Partial<Record<'Name' | 'PointValue' | 'PotLimit' | 'MaxPayout', string>>>;

function textsOf(play: Play, symbol: string): Texts {
  const { cls, base, rate, min_entry, max_bet, max_payout } = play;
  const money = (amount: number) => symbol + amount;
  if (TEEN_PATTI.includes(cls)) return { Name: money(base), PointValue: symbol + limitsOf(play) };
  if (LUDO.includes(cls)) return { PointValue: money(base), MaxPayout: money(rate * base) };
  if (cls === PlayType.GAME_TRADITION_AB) {
    return { Name: money(base), PointValue: money(max_bet), MaxPayout: money(max_payout) };
  }
  const price = (amount: number) =>
    play.currency === MoneyType.CASH ? money(amount) : LanguageModel.getString('ROOMS_FREE');
  return { Name: playName(play), PointValue: price(base), PotLimit: price(min_entry) };
}

function limitsOf({ access_limit_lower: lower, access_limit_upper: upper }: Play): string {
  return `${lower}-${upper >= NO_LIMIT ? LanguageModel.getString('COMMON_TEXT_MAX') : upper}`;
}

function show(label: Label, text: string | undefined): void {
  label.node.active = text !== undefined;
  label.text = text;
}

export function isTooDear({ cls, currency, base, rate, min_entry, access_limit_lower }: Play): boolean {
  const { total } = walletData;
  if (!checkSwitch(ClientSwitch.CLIENT_FUNC_SWITCH_PLAY_NOW)) return false;
  if (cls === PlayType.TP_3PATTI || cls === PlayType.TP_JOKER) return total < access_limit_lower;
  return currency === MoneyType.CASH && (LUDO.includes(cls) ? base * rate : min_entry) > total;
}
