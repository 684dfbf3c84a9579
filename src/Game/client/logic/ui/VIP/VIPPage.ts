import type { Label } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { openAddCash } from '../../Wallet/opening';
import { VIPLogic } from './VIPLogic';

/** How far the player is on the way to the next level, above a list, and the way to the shop. */
export abstract class VIPPage extends Listener {
  LevelText!: Label;
  ListView!: ListView;

  onRechargeClicked(): void {
    this.onCloseBtnClicked();
    openAddCash();
  }
  onCloseBtnClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }

  /** `first`: the row at which the list opens. */
  protected list(rows: readonly unknown[], first: number): void {
    this.LevelText.text = VIPLogic.Instance.levelText;
    this.ListView.datas = [...rows];
    this.scheduleOnce(() => this.ListView.scrollToIndex(first, 0.5));
  }
}
