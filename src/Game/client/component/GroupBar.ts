import { Component, type Label, type Sprite, type SpriteFrame } from '#engine';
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

/** The bar under a group of cards: what the group is, and what it costs. */
export class GroupBar extends Component {
  GroupBack!: Sprite;
  GroupScore!: Label;
  Frame_Back: readonly SpriteFrame[] = [];

  private type: GroupType = GroupType.Invalid;
  private points = 0;

  get groupType(): GroupType {
    return this.type;
  }
  get score(): number {
    return this.points;
  }

  initNoDetail(type: GroupType, score: number, hasPureSequence: boolean, showLabel = true): void {
    this.show(type, score, hasPureSequence, showLabel ? titleOf(type, score) : '');
  }

  /** Adds the points to the title if they count, and returns the index of the picture. */
  protected showCost(type: GroupType, score: number, hasPureSequence: boolean, title: string): number {
    const isFree = pictureOf(type, score, hasPureSequence) > COSTS_POINTS;
    return this.show(type, score, hasPureSequence, isFree ? title : `${title}(${score})`);
  }

  private show(type: GroupType, score: number, hasPureSequence: boolean, text: string): number {
    this.type = type;
    this.points = score;
    this.GroupScore.text = text;
    const picture = pictureOf(type, score, hasPureSequence);
    this.GroupBack.frame = this.Frame_Back[picture] ?? null;
    return picture;
  }
}

function pictureOf(type: GroupType, score: number, hasPureSequence: boolean): number {
  if (type === GroupType.PureSequence) return COUNTS;
  if (type === GroupType.Sequence) return hasPureSequence ? COUNTS : COSTS_POINTS;
  if (type === GroupType.Set) return score === 0 ? SET_COUNTS : COSTS_POINTS;
  return score === 0 ? COUNTS : INVALID;
}

/** The title of a group. An invalid one that costs nothing, such as one of wild cards, has none. */
export const titleOf = (type: GroupType, score: number): string =>
  type === GroupType.Invalid && score === 0 ? '' : LanguageModel.getString(TITLES[type] ?? '');
