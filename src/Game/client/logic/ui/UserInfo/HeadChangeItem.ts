import { Component, type Node, type Sprite, type SpriteFrame } from '#engine';
import { HeadChangeEvent } from '#src/Game/client/global/enum/game/Event';
import { Play } from '#src/Game/client/model/Play';
import { tell } from '#src/Game/fromework/global/event/EventHelper';

/** A picture in the list, or the larger one beside it. */
export type CellMode = 'layout' | 'NowHeadChoose';

/** One built-in picture. */
export class HeadChangeItem extends Component {
  Head!: Sprite;
  ShadowBackground!: Node;
  /** The tick on the chosen one. */
  Choose!: Node;
  /** Marks the picture that is in use. */
  Using!: Node;
  Heads_Background: readonly SpriteFrame[] = [];

  private index = 0;

  init(index: number, mode: CellMode, isChosen: boolean): void {
    const isInList = mode === 'layout';
    this.index = index;
    this.Head.frame = this.Heads_Background[index] ?? null;
    this.ShadowBackground.active = isInList;
    this.Using.active = isInList && index + 1 === Play.head_index;
    this.Choose.active = isInList && isChosen;
  }

  /** A second tap takes the tick away, but not the choice. */
  onClickChoose(): void {
    this.Choose.active = !this.Choose.active;
    if (!this.Choose.active) return;
    tell(HeadChangeEvent.CHANGEHEAD_CHOOSE, { index: this.index });
  }
}
