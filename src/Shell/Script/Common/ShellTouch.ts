import type { Node, NodeEvent, Point, Touch } from '#engine';
import type { Card } from '#src/Game/client/component/Card';
import { CARD_ZINDEX } from '#src/Game/client/global/enum/game/Const';
import { type Drop, HandTouch, isOn } from '#src/Game/client/logic/game/table/HandTouch';
import type { Second } from './Second';

/** Touches on the shell's rummy table. */
export class ShellTouch extends HandTouch {
  /** Above all cards that can lie on the open pile. */
  protected override readonly previewZ = CARD_ZINDEX + 52;

  constructor(protected readonly table: Second) {
    super();
  }

  protected get closed(): Node {
    return this.table.CloseDeck;
  }
  protected get places(): Readonly<Record<Drop, Node>> {
    return { finish: this.table.FinishDeck, open: this.table.OpenDeck };
  }

  override _onTouchStart(event: NodeEvent<Touch>): void {
    if (!this.table.isOver) super._onTouchStart(event);
  }

  protected tapTable(at: Point): void {
    const { table, places } = this;
    if (isOn(this.closed, at)) table.onCloseDeckClicked();
    else if (isOn(places.finish, at)) table.onFinishDeckClicked();
    else if (isOn(places.open, at)) table.onOpenDeckClicked();
  }
  protected tapCard(): void {}

  /** Every card may be dropped: the table gives back what it doesn't take. */
  protected canDrop(): boolean {
    return true;
  }
  protected drop(card: Card, place: Drop): void {
    if (place === 'finish') this.table._out2Finish(card);
    else this.table._out2Open(card);
  }
  protected refuseGroup(): void {
    this.putBack();
  }
  protected override putBack(): void {
    this.table._card2Original();
  }
}
