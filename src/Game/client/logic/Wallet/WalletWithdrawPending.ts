import { Component, type Label } from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { format } from '#src/Game/fromework/global/TDate';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { UIPath } from '../../global/enum/game/Const';
import { WalletEvent } from '../../global/enum/game/Event';
import { unlessGone } from '../../global/overLobby';
import { withOwnMonths } from '../../global/ownDates';
import { type Sent, toNumber, toRecord } from '../../model/common/record';
import { WalletProxy } from '../../model/WalletProxy';
import type { Reply } from '../../model/wallet/service';
import { openScreen } from '../ui/Lobby/opening';
import { openBill } from './opening';
import { money } from './texts';
import { WalletHelper } from './WalletHelper';

/** Shown when the service has accepted a withdrawal. */
export class WalletWithdrawPending extends Component {
  TransactionId!: Label;
  Amount!: Label;
  Account!: Label;
  Time!: Label;

  InitView({ data }: Reply): void {
    const { order_id, amount, bank_account, create_time } = toRecord(data);
    this.TransactionId.text = String(order_id ?? '');
    this.Amount.text = `+${money(String(amount ?? ''))}`;
    this.Account.text = String(bank_account ?? '');
    this.Time.text = withOwnMonths(format(toNumber(create_time) * 1000, 'dd MM yyyy hh:mm', true));
  }

  onCloseClicked(): void {
    this.close();
    const show = unlessGone((orders?: Sent) => orders && openBill());
    WalletProxy.Instance.getRechargeAndWithDrawOrderList(undefined, show);
  }

  /** The player withdraws another amount. */
  onWithdrawClicked(): void {
    openScreen(UIPath.WalletWithdraw, () => {
      WalletProxy.Instance.sendGetUserWallet();
      this.close();
      WalletHelper.Instance.openWithdraw();
    });
  }

  private close(): void {
    UIHelper.Instance.removeLayer(this.node);
    tell(WalletEvent.REFRESH_WATER_BILL_STATUS, true);
  }
}
