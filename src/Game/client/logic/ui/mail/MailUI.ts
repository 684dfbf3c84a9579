import type { Node } from '#engine';
import { MailEvent } from '#src/Game/client/global/enum/game/Event';
import { MailModel } from '#src/Game/client/model/MailModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** The player's mails. */
export class MailUI extends Listener {
  ListView!: Rows;
  /** Shown without mails. */
  EnptyNode!: Node;

  protected override readonly events = {
    [MailEvent.MAIL_GET_LIST]: this.refresh,
    [MailEvent.MAIL_DETAIL_CLOSE]: this.refresh,
  };

  override start(): void {
    MailModel.Instance.sortMailList();
    this.refresh();
    // a receipt may have come since the lobby opened
    MailModel.Instance.sendEmailList();
  }

  onCloseClicked(): void {
    UIHelper.Instance.removeLayer(this.node);
  }

  private refresh(): void {
    const mails = MailModel.Instance.getMailList();
    this.ListView.refresh(mails, ({ _id }) => _id);
    this.EnptyNode.active = mails.length === 0;
  }
}
