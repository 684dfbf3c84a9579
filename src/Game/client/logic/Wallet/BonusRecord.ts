import type { Node } from '#engine';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { openAddCash } from '#src/Game/client/logic/Wallet/opening';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { BUSY_PAUSE } from '#src/Game/client/model/wallet/service';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView as Rows } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** The bonuses that the player was given, and how much of each has been credited. */
export class BonusRecord extends Listener {
  ListView!: Rows;
  /** Shown when there are no bonuses. */
  EmptyNode!: Node;

  protected override readonly events = {
    [WalletEvent.REFRESH_BONUS_RECORD]: this.refreshView,
  };

  InitView(): void {
    WalletProxy.Instance.sendGetBonusRecord(() => this.scheduleOnce(() => this.InitView(), BUSY_PAUSE));
  }

  onAddCashClicked(): void {
    openAddCash('BonusRecord');
  }
  onCloseClicked(): void {
    UIHelper.Instance.removeLayer(this.node);
  }

  private refreshView(): void {
    const records = [...WalletProxy.Instance.bonusRecordList];
    this.EmptyNode.active = records.length === 0;
    this.ListView.datas = records;
  }
}
