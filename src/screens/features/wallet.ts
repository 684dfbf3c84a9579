import { calling } from '#src/Game/client/global/calling';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { Common } from '#src/Game/client/model/CommonModel';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { panel, type Screens } from '../ways';

const wallet = (open: (helper: WalletHelper) => void, account?: string) => ({
  open: () => open(WalletHelper.Instance),
  ...(account && { account }),
});

/** A refused withdrawal. */
const details = (path: UIPath) => ({
  open() {
    const [time, status] = [Date.now() / 1000, 0];
    const sent = {
      wallet_sn: 'W1-7',
      subject: 'Withdrawal to bank',
      type: 4,
      currency: 3,
      amount: 500,
      time,
      status,
    };
    UIHelper.Instance.addLayer(path, calling('init', new Common.WalletRecentLog(sent)));
  },
});

export default {
  shop: { ...wallet((helper) => helper.openRecharge()), until: 'Gear' },
  'recharge-alert': { ...wallet((helper) => helper.openRechargeAlert(2000)), until: 'AlertPanel' },
  'locked-chip': wallet((helper) => helper.openFreeRechargeAmount(100_000, 1)),
  store: { ...wallet((helper) => helper.openShop()), until: 'Row' },
  bill: { ...panel(UIPath.WaterBill), until: 'Row', account: 'orders' },
  withdraw: { ...wallet((helper) => helper.openWithdraw()), until: 'ToggleNode', account: 'winner' },
  'withdraw-no-bank': wallet((helper) => helper.openWithdraw()),
  'withdraw-won': panel(UIPath.WithdrawAlert, 'showAlert', 1),
  'withdraw-lost': panel(UIPath.WithdrawAlert, 'showAlert', 2),
  records: { ...wallet((helper) => helper.openRecent()), until: 'Row', account: 'orders' },
  'records-date': panel(UIPath.Calender),
  'records-details': details(UIPath.WalletRecentDetailAlert),
  'records-details-page': details(UIPath.WalletRecentDetail),
  'bonus-records': { ...wallet((helper) => helper.openBonusRecord()), until: 'Row' },
} satisfies Screens;
