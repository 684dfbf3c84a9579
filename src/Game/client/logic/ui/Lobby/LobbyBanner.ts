import {
  after,
  cancelTimer,
  clone,
  type Node,
  type NodeEvent,
  type Seconds,
  Sprite,
  showRemote,
  type Touch,
} from '#engine';
import { color } from '#kit';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIPath } from '../../../global/enum/game/Const';
import { LobbyEvent } from '../../../global/enum/game/Event';
import { openAddress } from '../../../global/openAddress';
import type { Common } from '../../../model/CommonModel';
import { WalletProxy } from '../../../model/WalletProxy';
import { openAddCash } from '../../Wallet/opening';
import type { LobbyView } from './LobbyView';
import { openPanel } from './opening';

const LOBBY_BANNER = 3;
const TURN: Seconds = 0.5;
/** A finger that moves further than this swipes; otherwise it taps. */
const STILL = 5;

/** The pictures that the operator shows in the lobby; they turn by themselves. */
export class LobbyBanner {
  private notices: readonly Common.NoticeData[] = [];
  private index = 0;
  private timer: number | undefined;

  constructor(private readonly view: LobbyView) {}

  refreshBanner(): void {
    const { Banner, BannerItem } = this.view;
    this.notices = WalletProxy.Instance.getNoticeDatas(LOBBY_BANNER);
    Banner.removeAllPages();
    for (const { pic_url } of this.notices) {
      const page = Object.assign(clone(BannerItem), { active: true });
      Banner.addPage(page);
      if (pic_url) showPicture(page, pic_url);
    }
    this.turnTo(0);
  }

  onBannerTurning(): void {
    this.turnTo(this.view.Banner.currentPage);
  }

  private turnTo(index: number): void {
    this.index = index;
    for (const [i, dot] of this.view.BannerDots.entries()) {
      dot.active = this.notices.length > 1 && i < this.notices.length;
      dot.width = i === index ? 20 : 9;
      dot.color = i === index ? color.gold : color.soft;
    }
    this.refreshBannerAutoPlay();
  }

  /** Each notice says how long it stays, which is at least as long as the turn takes. */
  private refreshBannerAutoPlay(): void {
    this.halt();
    const notice = this.notices[this.index];
    if (!notice) return;
    const stay = Math.max(TURN, notice.stay_time ?? 0);
    this.timer = after(stay * 1000, () => {
      this.index = (this.index + 1) % this.notices.length;
      this.view.Banner.scrollToPage(this.index, TURN);
    });
  }

  /** Also called on a touch: no page turns under the finger. */
  private halt(): void {
    cancelTimer(this.timer);
  }
  /** Called when the view is destroyed. */
  stop(): void {
    this.halt();
    this.notices = [];
  }

  /** A tap opens what the picture is about. */
  _bindTouchFunc(): void {
    const { node } = this.view.Banner;
    let isSwipe = false;
    const onMove = ({ detail: { at, start } }: NodeEvent<Touch>) => {
      if (Math.hypot(at.x - start.x, at.y - start.y) > STILL) isSwipe = true;
    };
    const onEnd = ({ name }: NodeEvent<Touch>) => {
      const notice = this.notices[this.index];
      if (notice && name === 'touch-end' && !isSwipe) this.onBannerClicked(notice);
      isSwipe = false;
      this.refreshBannerAutoPlay();
    };
    node.on('touch-start', this.halt, this, true);
    node.on('touch-move', onMove, this, true);
    node.on('touch-end', onEnd, this, true);
    node.on('touch-cancel', onEnd, this, true);
  }

  onBannerClicked(notice: Common.NoticeData): void {
    JUMPS[notice.pic_jump_type ?? 0]?.(this.view, notice);
  }
}

/** What a tap on a notice opens, by the notice's `pic_jump_type`. */
const JUMPS: Readonly<Record<number, (view: LobbyView, notice: Common.NoticeData) => void>> = {
  2: (_, notice) => openAddress(notice.pic_jump_http_url ?? ''),
  3: () => openAddCash(),
  4: (view) => view.kycClick(),
  5: (view) => view.onReferClicked(),
  6: () => openPanel(UIPath.MonthCard),
  7: () => openRanking(1),
  8: () => openRanking(2),
  9: () => openRanking(3),
  10: () => openRanking(4),
  11: (view) => view.onNewVipClicked(),
};

function openRanking(list: number): void {
  openPanel(UIPath.TheCharits, () => tell(LobbyEvent.LOBBY_NOTICE_THECHARITS, { data: list }));
}

function showPicture(page: Node, address: string): void {
  const picture = page.get(Sprite);
  if (!picture) return;
  showRemote(picture, address, (error) => {
    const loading = page.child('Loading');
    if (error) console.log('Lobby load banner error:', error.message);
    else if (loading) loading.active = false;
  });
}
