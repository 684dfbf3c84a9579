import type { Node, Prefab } from '#engine';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { WalletActItem } from './WalletActItem';

/** All recharge activities; the player joins one. */
export class WalletActivity extends Listener {
  Panel!: Node;
  /** Holds a card for each activity. */
  Activity!: Node;
  ActivityItem!: Prefab;
  /** Shown when there are no activities. */
  NoActivity!: Node;

  protected override readonly events = {
    [WalletEvent.ACTIVITY_SELECT]: this.onCloseClicked,
  };

  InitView(): void {
    const { activityList } = WalletProxy.Instance;
    for (const activity of activityList) {
      const card = this.Activity.add(this.ActivityItem.instantiate()).get(WalletActItem);
      card?.onItemInitCallFunc(activity);
      // a single card has room for its details, so they are open from the start
      card?.setDetailActive(activityList.length === 1);
    }
    this.NoActivity.active = activityList.length === 0;
    slideIn(this.node, this.Panel);
  }

  onCloseClicked(): void {
    slideOut(this.node, this.Panel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }
}
