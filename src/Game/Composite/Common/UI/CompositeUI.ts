import type { Label } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { openAddCash } from '#src/Game/client/logic/Wallet/opening';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { CompositeUIEvent } from '../Utils/CompositeEvent';
import { CompositeUtil } from '../Utils/CompositeUtil';
import { openWindow } from '../Utils/GameWindow';

/** The buttons round a betting table. */
export class CompositeUI extends Listener {
  MemberCount!: Label;

  protected override readonly events = { [CompositeUIEvent.UI_MEMBER_COUNT_CHANGE]: this.onMemberCount };

  override start(): void {
    this.MemberCount.text = CompositeUtil.Game.Model.total_user;
  }
  private onMemberCount({ detail = 0 }: BusEvent<number>): void {
    this.MemberCount.text = detail;
  }

  onBackClick(): void {
    const { game, Proxy: line } = CompositeUtil.Game;
    if (game.back) game.back();
    else line.sendLeave();
  }
  onHelpClick(): void {
    openWindow(CompositeUtil.Game.game.rules);
  }
  onHistoryClick(): void {
    openWindow(CompositeUtil.Game.game.history);
  }
  onNoticeClick(): void {
    openWindow(CompositeUtil.Game.game.history);
  }
  onMemberClick(): void {
    openWindow({ path: UIPath.OtherMember });
  }
  onBuyClick(): void {
    openAddCash(CompositeUtil.Game.game.shop ?? undefined);
  }
}
