import type { Button, Label } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { CompositeRankHead } from '../Component/CompositeRankHead';
import { OTHER_MEMBER_PAGE_NUM } from '../Utils/CompositeConst';
import type { RankData, RankUserData } from '../Utils/CompositeStruct';
import { CompositeUtil } from '../Utils/CompositeUtil';

/** The window that lists the members of the room, page by page below the two leaders. */
export class OtherMember extends Listener {
  MillionaireHead!: CompositeRankHead;
  MillionaireWinRound!: Label;
  LuckyHead!: CompositeRankHead;
  LuckyWinRound!: Label;
  /** The places for the members of one page. */
  Heads!: readonly CompositeRankHead[];
  TotalPlayer!: Label;
  Page!: Label;
  Prev!: Button;
  Next!: Button;

  private page = 1;

  protected override readonly events = { [GameEvent.S2C_AB_RANK]: this.onGetRank };

  override onLoad(): void {
    this.showPage([]);
    this.turnTo(1);
  }

  onPrevClicked(): void {
    if (this.page > 1) this.turnTo(this.page - 1);
  }
  onNextClicked(): void {
    if (this.page < this.pages) this.turnTo(this.page + 1);
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private get pages(): number {
    return Math.max(1, Math.ceil(CompositeUtil.Game.Model.total_user / OTHER_MEMBER_PAGE_NUM));
  }

  private turnTo(page: number): void {
    this.page = page;
    this.refreshLabels();
    CompositeUtil.Game.Proxy.sendRank(page, OTHER_MEMBER_PAGE_NUM);
  }
  private refreshLabels(): void {
    this.TotalPlayer.text = CompositeUtil.Game.Model.total_user;
    this.Page.text = `${this.page}/${this.pages}`;
    this.Prev.interactable = this.page > 1;
    this.Next.interactable = this.page < this.pages;
  }

  private onGetRank({ detail }: BusEvent<RankData>): void {
    if (!detail) return;
    const { millionaire, lucky, other } = detail;
    this.MillionaireHead.refreshHead(millionaire);
    this.MillionaireWinRound.text = millionaire.count;
    this.LuckyHead.refreshHead(lucky);
    this.LuckyWinRound.text = lucky.count;
    this.showPage(other);
    // members may have left meanwhile, and the page with them
    if (this.page > this.pages) this.turnTo(this.pages);
    else this.refreshLabels();
  }
  private showPage(members: readonly RankUserData[]): void {
    for (const [i, head] of this.Heads.entries()) {
      const member = members[i];
      head.node.active = member !== undefined;
      if (member) head.refreshHead(member);
    }
  }
}
