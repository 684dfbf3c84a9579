import { type Button, Component, type Label, type Node, type Sprite, type SpriteFrame } from '#engine';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { GameEvent } from '../global/enum/game/Event';
import { GroupType } from '../global/enum/game/Game';
import { LanguageModel } from '../model/LanguageModel';

const TITLES: Readonly<Partial<Record<GroupType, string>>> = {
  [GroupType.Invalid]: 'TABLE_INVALID',
  [GroupType.Sequence]: 'TABLE_SEQUENCE',
  [GroupType.PureSequence]: 'TABLE_PS',
  [GroupType.Set]: 'TABLE_SET',
};

/** The pictures of a bar, by what its group is worth. */
const INVALID = 0;
const COSTS_POINTS = 1;
const COUNTS = 2;
const SET_COUNTS = 3;

const MOVES: Readonly<Record<string, GameEvent>> = {
  '-1': GameEvent.GAME_GROUP_LEFT,
  '1': GameEvent.GAME_GROUP_RIGHT,
};

/** The bar under a group of cards: what the group is, what it costs, and the ways to change it. */
export class Group extends Component {
  GroupBack!: Sprite;
  AddButtonBack!: Sprite;
  GroupScore!: Label;
  LeftBtn!: Node;
  RightBtn!: Node;
  AddButton!: Node;
  Frame_Back: readonly SpriteFrame[] = [];
  Frame_Button_Back: readonly SpriteFrame[] = [];

  private type: GroupType = GroupType.Invalid;
  private points = 0;

  get groupType(): GroupType {
    return this.type;
  }
  get score(): number {
    return this.points;
  }

  /** `position`: -1 the first group, 1 the last one, 0 between others. */
  init(type: GroupType, score: number, hasPureSequence: boolean, position = 0): void {
    const picture = this.show(type, score, hasPureSequence);
    this.GroupScore.text = titleOf(type, score) + (picture > COSTS_POINTS ? '' : `(${score})`);
    if (Math.abs(position) > 1) return;
    this.LeftBtn.active = position !== -1;
    this.RightBtn.active = position !== 1;
  }

  /** For hands that cannot be changed any more. */
  initNoDetail(type: GroupType, score: number, hasPureSequence: boolean, showLabel = true): void {
    this.show(type, score, hasPureSequence);
    this.GroupScore.text = showLabel ? titleOf(type, score) : '';
    this.LeftBtn.active = false;
    this.RightBtn.active = false;
  }

  setAddButton(visible: boolean): void {
    this.AddButton.active = visible;
  }

  onAddBtnClicked(): void {
    EventHelper.Instance.Global.emit(GameEvent.GAME_GROUP_ADD_HERE, this);
  }
  onMoveBtnClicked(_: Button, by: string): void {
    const event = MOVES[Number.parseInt(by, 10)];
    if (event) EventHelper.Instance.Global.emit(event, this);
  }

  private show(type: GroupType, score: number, hasPureSequence: boolean): number {
    this.type = type;
    this.points = score;
    const picture = pictureOf(type, score, hasPureSequence);
    this.GroupBack.frame = this.Frame_Back[picture] ?? null;
    this.AddButtonBack.frame = this.Frame_Button_Back[picture] ?? null;
    return picture;
  }
}

function pictureOf(type: GroupType, score: number, hasPureSequence: boolean): number {
  if (type === GroupType.PureSequence) return COUNTS;
  if (type === GroupType.Sequence) return hasPureSequence ? COUNTS : COSTS_POINTS;
  if (type === GroupType.Set) return score === 0 ? SET_COUNTS : COSTS_POINTS;
  return score === 0 ? COUNTS : INVALID;
}

/** Cards that cost nothing, as wild ones do, need no name. */
const titleOf = (type: GroupType, score: number): string =>
  type === GroupType.Invalid && score === 0 ? '' : LanguageModel.getString(TITLES[type] ?? '');
