import { ease, type Node, tween, tweens, view } from '#engine';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { type Sent, toList } from '#src/Game/client/model/common/record';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { SwitchTables } from '../../Common/UI/SwitchTables';
import { DepositReason } from '../../Common/Utils/CompositeConst';
import { openWindow } from '../../Common/Utils/GameWindow';
import { DTModel } from './DTModel';
import { DTProxy } from './DTProxy';
import { dragonTiger } from './dragonTiger';
import type { Table } from './Table';

const SLIDE = 0.2;
const BEHIND = 50;

/** The panel that slides in from the left, with other tables, the rules and the way out. */
export class ChangeTable extends SwitchTables {
  /** The part that slides. */
  Box!: Node;
  TableLayout!: readonly Table[];

  protected readonly cls = PlayType.GAME_DRAGON_VS_TIGER;
  protected readonly proxy = DTProxy.Instance;

  override start(): void {
    const { Box } = this;
    tweens.stopTarget(Box);
    Box.x = -view.width / 2 - Box.width - BEHIND;
    this.slide(-view.width / 2 + Box.width / 2);
  }

  onBackClick(): void {
    if (!this.isMoving) this.proxy.sendLeave();
  }
  onHowToPlayClick(): void {
    openWindow(dragonTiger.rules);
  }
  onTableClick(_: unknown, index: string): void {
    const table = this.TableLayout[Number(index)];
    const { bet_disable_fee_currency, freeAccountRechargeNum } = DTModel.Instance;
    if (bet_disable_fee_currency.length) {
      WalletHelper.Instance.openFreeRechargeAmount(freeAccountRechargeNum, DepositReason.TOO_LITTLE);
    } else if (table) {
      this.choose(table.Roomid, table.rType);
    }
  }

  protected changeInfo({ other_tables, room_type }: Sent): void {
    const tables = toList(other_tables);
    for (const [index, card] of this.TableLayout.entries()) {
      card.onSetInfo(tables[index]);
      card.rType = String(room_type ?? '');
    }
  }
  protected close(): void {
    const { Box, node } = this;
    tweens.stopTarget(Box);
    this.slide(-view.width / 2 - Box.width / 2 - BEHIND, () => UIHelper.Instance.removeLayer(node));
  }

  private slide(x: number, done = () => {}): void {
    tween(this.Box).to(SLIDE, { x }, ease.cubicIn).call(done).start();
  }
}
