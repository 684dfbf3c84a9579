import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { panel, type Screens } from '../ways';

const wallet = (open: (helper: WalletHelper) => void, account?: string) => ({
  open: () => open(WalletHelper.Instance),
  ...(account && { account }),
});

export default {
  shop: { ...wallet((helper) => helper.openRecharge()), until: 'Gear' },
  'recharge-alert': { ...wallet((helper) => helper.openRechargeAlert(2000)), until: 'AlertPanel' },
  'locked-chip': wallet((helper) => helper.openFreeRechargeAmount(100_000, 1)),
  bill: { ...panel(UIPath.WaterBill), until: 'Row', account: 'orders' },
  withdraw: { ...wallet((helper) => helper.openWithdraw()), until: 'ToggleNode', account: 'winner' },
  'withdraw-no-bank': wallet((helper) => helper.openWithdraw()),
  'withdraw-won': panel(UIPath.WithdrawAlert, 'showAlert', 1),
  'withdraw-lost': panel(UIPath.WithdrawAlert, 'showAlert', 2),
} satisfies Screens;
