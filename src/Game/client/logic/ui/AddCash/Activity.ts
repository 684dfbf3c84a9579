import type { Node } from '#engine';
import { WalletEvent } from '#src/Game/client/global/enum/game/Event';
import { WalletProxy } from '#src/Game/client/model/WalletProxy';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { ListView } from '#src/Game/fromework/component/listView/ListView';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { Choice } from './ActivityItem';

/** All recharge activities side by side; the player joins one. */
export class Activity extends Listener {
  Panel!: Node;
  List!: ListView;
  /** The distance from one card to the next, and how many cards the panel shows. */
  pitch = 0;
  room = 0;

  protected override readonly events = {
    [WalletEvent.ACTIVITY_SELECT]: this.onCloseClicked,
  };

  InitView(chosen = 0): void {
    const { activityList } = WalletProxy.Instance;
    // few cards stand in the middle of a smaller panel
    const missing = Math.max(0, this.room - activityList.length);
    this.Panel.width -= Math.min(missing, this.room - 1) * this.pitch;
    this.List.node.x += (missing * this.pitch) / 2;
    this.List.datas = activityList.map(
      (activity): Choice => ({ activity, isSelect: activity.id === chosen }),
    );
  }

  onCloseClicked(): void {
    UIHelper.Instance.removeMaskLayer(this.node);
  }
}
