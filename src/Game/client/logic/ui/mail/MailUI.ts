import { Component, type Node } from '#engine';
import { MailEvent } from '#src/Game/client/global/enum/game/Event';
import { MailModel } from '#src/Game/client/model/MailModel';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** The player's mails. */
export class MailUI extends Component {
  ListView!: Rows;
  /** Shown without mails. */
  EnptyNode!: Node;

  override onEnable(): void {
    const { Global } = EventHelper.Instance;
    Global.bind(MailEvent.MAIL_GET_LIST, this.refresh, this);
    Global.bind(MailEvent.MAIL_DETAIL_CLOSE, this.refresh, this);
  }
  override onDisable(): void {
    EventHelper.Instance.Global.unbindByTarget(this);
  }
  override start(): void {
    MailModel.Instance.sortMailList();
    this.refresh();
  }

  onCloseClicked(): void {
    UIHelper.Instance.removeLayer(this.node);
  }

  private refresh(): void {
    const mails = MailModel.Instance.getMailList();
    this.ListView.datas = mails;
    this.EnptyNode.active = mails.length === 0;
  }
}
