import { contains, type Node, type NodeEvent, type Point, type Touch } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import type { TableBoard } from '../TableBoard';
import { type Drop, HandTouch, isOn } from './HandTouch';

/** Touches at the table of a room, which send the player's moves to the service. */
export class TableTouch extends HandTouch {
  constructor(protected readonly table: TableBoard) {
    super();
  }

  protected get closed(): Node {
    return this.table.CloseDeck.node;
  }
  protected get places(): Readonly<Record<Drop, Node>> {
    const { FinishDeck, OpenDeck } = this.table;
    return { finish: FinishDeck.node, open: OpenDeck.node };
  }

  override _onTouchStart(event: NodeEvent<Touch>): void {
    this.table.actions.hideDeckTips();
    this.table.CloseDeck.hideWildTips();
    super._onTouchStart(event);
  }
  override _onTouchEnd(event: NodeEvent<Touch>): void {
    if (this.hasMoved) this.table.hand.clearAllSelectCard();
    super._onTouchEnd(event);
  }

  protected tapTable(at: Point): void {
    const { actions, _wildCard } = this.table;
    const { finish, open } = this.places;
    if (isOn(this.closed, at)) actions.onCloseDeckClicked();
    else if (isOn(finish, at)) actions.onFinishDeckClicked();
    else if (isOn(open, at)) actions.onOpenDeckClicked();
    else if (!this.isDrag && _wildCard && contains(_wildCard.box, at)) actions.onClickWildCard();
  }
  protected tapCard(card: Card): void {
    this.table.hand.lift(card);
    this.table.hand.addSelectCard(card);
  }

  protected canDrop(): boolean {
    return this.table.room.checkDiscard();
  }
  protected drop(card: Card, place: Drop): void {
    const { actions } = this.table;
    if (place === 'finish') actions._out2Finish(card);
    else actions._out2Open(card);
  }
  protected refuseGroup(): void {
    const { hand } = this.table;
    hand.tellTooMany();
    hand.rearrange(hand._cards);
  }
}
