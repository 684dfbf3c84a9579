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
import { type Sent, toInteger, toRecord } from '../../../model/common/record';
import { WalletProxy } from '../../../model/WalletProxy';
import { openAddCash } from '../../Wallet/opening';
import type { LobbyView } from './LobbyView';
import { openPanel } from './opening';

// The pictures that the operator shows in the lobby; they turn by themselves.

const LOBBY_BANNER = 3;
const TURN: Seconds = 0.5;
/** A finger that moves further swipes. */
const STILL = 5;

export function refreshBanner(this: LobbyView): void {
  this._bannerList = WalletProxy.Instance.getNoticeDatas(LOBBY_BANNER);
  this._bannerIndex = 0;
  this.Banner.removeAllPages();
  for (const { pic_url } of this._bannerList) {
    const page = Object.assign(clone(this.BannerItem), { active: true });
    this.Banner.addPage(page);
    if (pic_url) showPicture(page, pic_url);
  }
  showDots(this.BannerDots, this._bannerList.length, 0);
  this.refreshBannerAutoPlay();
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

function showDots(dots: readonly Node[], pages: number, current: number): void {
  for (const [i, dot] of dots.entries()) {
    dot.active = pages > 1 && i < pages;
    dot.width = i === current ? 20 : 9;
    dot.color = i === current ? color.gold : color.soft;
  }
}

/** Each notice says how long it stays, once it has come in. */
export function refreshBannerAutoPlay(this: LobbyView): void {
  cancelTimer(this._bannerTimeID);
  const notice = this._bannerList[this._bannerIndex];
  if (!notice) return;
  const stay = Math.max(TURN, notice.stay_time ?? 0);
  this._bannerTimeID = after(stay * 1000, () => {
    this._bannerIndex = (this._bannerIndex + 1) % this._bannerList.length;
    this.Banner.scrollToPage(this._bannerIndex, TURN);
  });
}

export function onBannerTurning(this: LobbyView): void {
  this._bannerIndex = this.Banner.currentPage;
  showDots(this.BannerDots, this._bannerList.length, this._bannerIndex);
  this.refreshBannerAutoPlay();
}

/** A tap opens what the picture is about; under the finger nothing turns. */
export function _bindTouchFunc(this: LobbyView): void {
  const { node } = this.Banner;
  let isSwipe = false;
  const onStart = () => cancelTimer(this._bannerTimeID);
  const onMove = ({ detail: { at, start } }: NodeEvent<Touch>) => {
    if (Math.hypot(at.x - start.x, at.y - start.y) > STILL) isSwipe = true;
  };
  const onEnd = ({ name }: NodeEvent<Touch>) => {
    const notice = this._bannerList[this._bannerIndex];
    if (name === 'touch-end' && !isSwipe) this.onBannerClicked(toRecord(notice));
    isSwipe = false;
    this.refreshBannerAutoPlay();
  };
  node.on('touch-start', onStart, this, true);
  node.on('touch-move', onMove, this, true);
  node.on('touch-end', onEnd, this, true);
  node.on('touch-cancel', onEnd, this, true);
}

/** By the notice's jump type. */
const JUMPS: Readonly<Record<number, (view: LobbyView, notice: Sent) => void>> = {
  2: (_, notice) => openAddress(String(notice.pic_jump_http_url ?? '')),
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

export function onBannerClicked(this: LobbyView, notice: Sent): void {
  JUMPS[toInteger(notice.pic_jump_type) ?? 0]?.(this, notice);
}

function openRanking(list: number): void {
  openPanel(UIPath.TheCharits, () => tell(LobbyEvent.LOBBY_NOTICE_THECHARITS, { data: list }));
}

/** With the view. */
export function stop(view: LobbyView): void {
  cancelTimer(view._bannerTimeID);
  view._bannerList = [];
}
