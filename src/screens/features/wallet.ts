import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { Common } from '#src/Game/client/model/CommonModel';
import { toThousandths } from '#src/Game/client/model/common/record';
import { layer, panel, type Screens } from '../ways';

const wallet = (open: (helper: WalletHelper) => void, account?: string) => ({
  open: () => open(WalletHelper.Instance),
  ...(account && { account }),
});

const refused = new Common.WalletRecentLog({
  wallet_sn: 'W100001-7',
  subject: 'Withdrawal to bank',
  type: 4,
  currency: 3,
  amount: 500,
  status: 0,
  time: 1_725_456_000,
});

const accepted = {
  code: 1,
  data: { order_id: 'W100001-8', amount: 500, bank_account: '1234*********5678', create_time: 1_725_456_000 },
};

const papers = () => panel(UIPath.WalletKYC, 'onToggleDocClicked');

export default {
  shop: { ...wallet((helper) => helper.openRecharge()), until: 'Gear' },
  'recharge-alert': { ...wallet((helper) => helper.openRechargeAlert(2000)), until: 'AlertPanel' },
  'locked-chip': wallet((helper) => helper.openFreeRechargeAmount(toThousandths(100_000), 1)),
  store: { ...wallet((helper) => helper.openShop()), until: 'Row' },
  'deposit-list': { ...panel('prefab/ui/AddCash/AddCash', 'InitView'), until: 'Row' },
  'deposit-activities': panel(UIPath.Activity, 'InitView', 1),
  'recharge-page': { ...layer(UIPath.WalletRecharge, 'InitView'), until: 'ToggleNode' },
  'recharge-activities': panel(UIPath.WalletActivity, 'InitView'),
  'recharge-payer': panel(UIPath.WalletInfoAlert, 'InitView'),
  bill: { ...panel(UIPath.WaterBill), until: 'Row', account: 'orders' },
  withdraw: { ...wallet((helper) => helper.openWithdraw()), until: 'ToggleNode', account: 'winner' },
  'withdraw-no-bank': wallet((helper) => helper.openWithdraw()),
  'withdraw-pending': layer(UIPath.WalletWithdrawPending, 'InitView', accepted),
  'withdraw-won': panel(UIPath.WithdrawAlert, 'showAlert', 1),
  'withdraw-lost': panel(UIPath.WithdrawAlert, 'showAlert', 2),
  records: { ...wallet((helper) => helper.openRecent()), until: 'Row', account: 'orders' },
  'records-date': panel(UIPath.Calender),
  'records-details': layer(UIPath.WalletRecentDetailAlert, 'init', refused),
  'records-details-page': layer(UIPath.WalletRecentDetail, 'init', refused),
  'bonus-records': { ...wallet((helper) => helper.openBonusRecord()), until: 'Row' },
  kyc: panel(UIPath.WalletKYC, 'InitView'),
  'kyc-card': { ...papers(), until: 'Form', account: 'contacts known' },
  'kyc-review': { ...papers(), until: 'Result', account: 'papers in review' },
  'kyc-accepted': { ...papers(), until: 'Result', account: 'papers accepted' },
  'kyc-refused': { ...papers(), until: 'Result', account: 'papers refused' },
  'kyc-photo': panel(UIPath.WalletSelectImg, 'InitView', 0),
} satisfies Screens;
