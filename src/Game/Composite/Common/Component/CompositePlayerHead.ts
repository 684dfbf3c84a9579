import type { Label, Node, Sprite } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { numFixed } from '#src/Game/fromework/global/TNumber';
import { type HeadRecord, UserEvent, type WinRecord } from '../Utils/CompositeEvent';
import { showMember, showNobody } from './memberParts';

/** A seat at a betting table. Whoever sat there stays until somebody else comes. */
export class CompositePlayerHead extends Listener {
  Icon_Empty!: Node;
  Icon_Image!: Sprite;
  Icon_Frame!: Node;
  /** Each on its plate. */
  Name_Text!: Label;
  Money_Value!: Label;
  /** With name and balance; seen while somebody is here. */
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
    this.Plate.active = head !== null;
    if (!head) {
      showNobody(this);
      return;
    }
    const { icon_url, name, money, ...looks } = head;
    showMember(this, { head_url: icon_url, ...looks }, name, inTenths(money));
  }
  protected onWin({ detail }: BusEvent<WinRecord>): void {
    if (detail?.index === this.Index && detail.money !== 0) this.Money_Value.text = inTenths(detail.total);
  }
}

const inTenths = (money: number): number => numFixed(money, 1);
