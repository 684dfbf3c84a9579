import { type Label, type Node, type Seconds, type Sprite, tween, tweens } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { inTenths } from '#src/Game/fromework/global/TNumber';
import { PLAYER_INDEX_SELF } from '../Utils/CompositeConst';
import { type HeadRecord, UserEvent, type WinRecord } from '../Utils/CompositeEvent';
import { showMember, showNobody } from './memberParts';

/** How long the player's own balance counts up after a win. */
const COUNTING: Seconds = 0.6;

/** A seat at a betting table. A member who has left is still shown until somebody else sits there. */
export class CompositePlayerHead extends Listener {
  Icon_Empty!: Node;
  Icon_Image!: Sprite;
  Icon_Frame!: Node;
  Name_Text!: Label;
  Money_Value!: Label;
  /** Holds name and balance. Hidden while the seat is empty. */
  Plate!: Node;
  Index = 0;

  protected override readonly events = {
    [UserEvent.USER_REFRESH_DATA]: this.onRefresh,
    [UserEvent.USER_WIN_MONEY]: this.onWin,
  };

  /** Opens the list of all members. */
  onHeadClicked(): void {
    openPanel(UIPath.OtherMember);
  }

  protected onRefresh({ detail }: BusEvent<HeadRecord>): void {
    if (detail?.index !== this.Index) return;
    const { head } = detail;
    tweens.stopTarget(this.Money_Value);
    this.Plate.active = head !== null;
    if (!head) {
      showNobody(this);
      return;
    }
    const { icon_url, name, money, ...looks } = head;
    showMember(this, { head_url: icon_url, ...looks }, name, inTenths(money));
  }
  protected onWin({ detail }: BusEvent<WinRecord>): void {
    if (detail?.index !== this.Index || detail.money === 0) return;
    const { Money_Value: label, Index } = this;
    const { total } = detail;
    const before = Index === PLAYER_INDEX_SELF ? Number(label.text) : total;
    tween(label)
      .progress(COUNTING, (share) => {
        label.text = inTenths(before + share * (total - before));
      })
      .start();
  }
}
