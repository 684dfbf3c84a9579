import type { Label } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { openAddCash } from '../../Wallet/opening';
import { VIPLogic } from './VIPLogic';

/** A page with a list, the player's progress to the next level, and a button that leads to the deposits. */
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
