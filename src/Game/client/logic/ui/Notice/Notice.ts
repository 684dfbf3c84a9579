import { Component, type Node, type Toggle } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent, WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { openAddress } from '#src/Game/client/global/openAddress';
import { say } from '#src/Game/client/global/say';
import type { Common } from '#src/Game/client/model/CommonModel';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import type { ImageLoader } from '#src/Game/fromework/component/ImageLoader';
import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { ActiveManager } from '../../active/ActiveManager';
import { WalletHelper } from '../../Wallet/WalletHelper';
import { openAddCash, openPanel } from '../Lobby/opening';

/** The pictures that the player has asked for; those of type 1 come by themselves after a login. */
const ASKED_FOR = 2;

/** What a tap on a picture opens. */
const JUMPS: Readonly<Record<number, (notice: Common.NoticeData) => void>> = {
  2: ({ pic_jump_http_url }) => void openAddress(pic_jump_http_url ?? ''),
  3: () => openAddCash(),
  4: () => WalletHelper.Instance.openKYC(),
  5: () => WalletHelper.Instance.openReferearn(),
  6: () => openPanel(UIPath.MonthCard),
};

/** Shows the operator's pictures of one type, one after the other. */
export class Notice extends Component {
  /** For the rest of the day; its parent is the whole line. */
  TipsToggle!: Toggle;
  ImageViewImg!: ImageLoader;
  ImageLoading!: Node;

  private type = 0;
  private index = 0;
  private current: Common.NoticeData | undefined;

  override onLoad(): void {
    const { Global } = EventHelper.Instance;
    Global.bind(WalletEvent.REFRESH_NOTICE_REFRESH, this.refresh, this);
    Global.bind(LobbyEvent.LOBBY_CLOSE_NOTICE, this.close, this);
  }

  /** Stays out of sight until the list has come. */
  showImageView(type: number): void {
    this.type = type;
    this.node.active = false;
    WalletProxy.Instance.sendGetNotice();
  }

  onImageClicked(): void {
    const { current } = this;
    const jump = JUMPS[current?.pic_jump_type ?? 0];
    if (!current || !jump) return;
    jump(current);
    tell(LobbyEvent.LOBBY_CLOSE_NOTICE);
  }

  /** To the next picture; after the last one it closes. */
  onNextClicked(): void {
    this.index++;
    const notice = this.notices[this.index];
    if (notice) this.show(notice);
    else this.close();
  }

  private refresh(): void {
    const { notices } = this;
    this.node.active = true;
    if (!notices.some(({ pic_url }) => pic_url)) {
      if (this.type === ASKED_FOR) say('PROMPT_COME');
      this.close();
      return;
    }
    const line = this.TipsToggle.node.parent;
    if (line) line.active = ActiveManager.Instance.checkNoticeImage();
    const notice = notices[this.index];
    if (notice) this.show(notice);
  }

  /** One without a picture leaves the one before. */
  private show(notice: Common.NoticeData): void {
    if (!notice.pic_url) return;
    this.current = notice;
    this.ImageLoading.active = true;
    this.ImageViewImg.setUrl(notice.pic_url, () => {
      if (this.isValid && this.current === notice) this.ImageLoading.active = false;
    });
  }

  private close(): void {
    if (this.TipsToggle.checked) ActiveManager.Instance.dismissNoticeImage();
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  private get notices(): readonly Common.NoticeData[] {
    return WalletProxy.Instance.getNoticeDatas(this.type);
  }
}
