import type { Button, Node, Sprite, SpriteFrame } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { GameEvent } from '../global/enum/game/Event';
import type { GroupType } from '../global/enum/game/Game';
import { GroupBar, titleOf } from './GroupBar';

const MOVES: Readonly<Record<string, GameEvent>> = {
  '-1': GameEvent.GAME_GROUP_LEFT,
  '1': GameEvent.GAME_GROUP_RIGHT,
};

/** The bar with the buttons that change the group. */
export class Group extends GroupBar {
  AddButtonBack!: Sprite;
  LeftBtn!: Node;
  RightBtn!: Node;
  AddButton!: Node;
  Frame_Button_Back: readonly SpriteFrame[] = [];

  /** `position`: -1 the first group, 1 the last one, 0 between others. */
  init(type: GroupType, score: number, hasPureSequence: boolean, position = 0): void {
    const picture = this.showCost(type, score, hasPureSequence, titleOf(type, score));
    this.AddButtonBack.frame = this.Frame_Button_Back[picture] ?? null;
    if (Math.abs(position) > 1) return;
    this.LeftBtn.active = position !== -1;
    this.RightBtn.active = position !== 1;
  }

  /** For hands that cannot be changed any more. */
  override initNoDetail(type: GroupType, score: number, hasPureSequence: boolean, showLabel = true): void {
    super.initNoDetail(type, score, hasPureSequence, showLabel);
    this.LeftBtn.active = false;
    this.RightBtn.active = false;
  }

  setAddButton(visible: boolean): void {
    this.AddButton.active = visible;
  }

  onAddBtnClicked(): void {
    tell(GameEvent.GAME_GROUP_ADD_HERE, this);
  }
  onMoveBtnClicked(_: Button, by: string): void {
    const event = MOVES[Number.parseInt(by, 10)];
    if (event) tell(event, this);
  }
}
