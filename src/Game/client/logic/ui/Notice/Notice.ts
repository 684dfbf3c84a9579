import { loop, type Milliseconds, type Node, type Toggle } from '#engine';
import { LobbyEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { onceLobbyIsFree } from '#src/Game/client/global/overLobby';
import { say } from '#src/Game/client/global/say';
import type { Common } from '#src/Game/client/model/CommonModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import type { ImageLoader } from '#src/Game/fromework/component/ImageLoader';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { ActiveManager } from '../../active/ActiveManager';

/** The pictures that come by themselves after a login, and those that the player has asked for. */
const [LOGIN, ASKED_FOR] = [1, 2];

/** A tap within this time after the opening was meant for what lay there before. */
const GLANCE: Milliseconds = 500;

/** The jump types that lead somewhere from here; the banner has more. The lobby opens the target. */
const JUMPS: readonly unknown[] = [2, 3, 4, 5, 6];

/** Shows the operator's pictures of one type, one after the other. */
export class Notice extends Listener {
  /** Keeps the notices away for the rest of the day; its parent is the whole line. */
  TipsToggle!: Toggle;
  ImageViewImg!: ImageLoader;
  ImageLoading!: Node;

  private type = 0;
  private index = 0;
  private current: Common.NoticeData | undefined;
  private openedAt: Milliseconds = 0;
  /** The pictures have been shown, or there are none. */
  private isDone = false;

  protected override readonly events = {
    [WalletEvent.REFRESH_NOTICE_REFRESH]: this.refresh,
    [LobbyEvent.LOBBY_CLOSE_NOTICE]: this.close,
  };

  override onEnable(): void {
    super.onEnable();
    this.openedAt = loop.time;
  }
  /** Keeps listening while it is hidden, as it waits for the list. */
  override onDisable(): void {}
  override onDestroy(): void {
    if (this.type === LOGIN && !this.isDone) ActiveManager.Instance.missLogin();
  }

  /** Stays out of sight until the list has come. */
  showImageView(type: number): void {
    this.type = type;
    this.node.active = false;
    WalletProxy.Instance.sendGetNotice();
  }

  onImageClicked(): void {
    if (loop.time - this.openedAt < GLANCE || !JUMPS.includes(this.current?.pic_jump_type)) return;
    tell(LobbyEvent.LOBBY_OPEN_NOTICE, this.current);
    tell(LobbyEvent.LOBBY_CLOSE_NOTICE);
  }

  /** Goes on to the next picture; after the last one it closes. */
  onNextClicked(): void {
    this.index++;
    const notice = this.notices[this.index];
    if (notice) this.show(notice);
    else this.close();
  }

  private refresh(): void {
    const { notices } = this;
    if (!notices.some(({ pic_url }) => pic_url)) {
      if (this.type === ASKED_FOR) say('PROMPT_COME');
      this.close();
      return;
    }
    if (this.type === ASKED_FOR || this.node.active) this.open();
    else this.fetch(notices);
  }

  /** Fetches all pictures before the notice opens by itself; the first one last, as it is then on show. */
  private fetch(notices: readonly Common.NoticeData[]): void {
    const url = notices.at(-1)?.pic_url;
    const goOn = () => {
      if (this.isValid) this.fetch(notices.slice(0, -1));
    };
    if (notices.length === 0)
      onceLobbyIsFree(
        () => this.isValid,
        () => this.open(),
      );
    else if (url) this.ImageViewImg.setUrl(url, goOn);
    else goOn();
  }

  private open(): void {
    this.isDone = true;
    this.node.active = true;
    const line = this.TipsToggle.node.parent;
    if (line) line.active = ActiveManager.Instance.checkNoticeImage();
    const notice = this.notices[this.index];
    if (notice) this.show(notice);
  }

  /** If there is no picture, the one before stays. */
  private show(notice: Common.NoticeData): void {
    if (!notice.pic_url) return;
    this.current = notice;
    this.ImageLoading.active = true;
    this.ImageViewImg.setUrl(notice.pic_url, () => {
      if (this.isValid && this.current === notice) this.ImageLoading.active = false;
    });
  }

  private close(): void {
    this.isDone = true;
    if (this.TipsToggle.checked) ActiveManager.Instance.dismissNoticeImage();
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private get notices(): readonly Common.NoticeData[] {
    return WalletProxy.Instance.getNoticeDatas(this.type);
  }
}
