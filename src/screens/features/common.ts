import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { MoneyType, PlayType, VerificationType } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { networkText } from '#src/Game/fromework/net/networkText';
import { panel, type Screens } from '../ways';

const pop = (open: (pops: PopHelper) => void) => ({ open: () => open(PopHelper.Instance) });

export default {
  alert: pop((pops) =>
    pops.showAlert({
      title: 'Notice',
      content: 'Are you sure you want to leave the table?',
      leftTitle: 'No',
      rightTitle: 'Yes',
    }),
  ),
  tip: { open: () => PopHelper.Instance.showTips('Please wait for your turn.'), until: 'Tips' },
  waiting: {
    open: () => PopHelper.Instance.showWaiting(0, networkText('NETWORK_CONNECTING')),
    until: 'Loading',
  },
  countdown: pop((pops) => pops.showCountdown('The game will start in %{num} second(s)', 30, 'menu')),
  reward: pop((pops) => pops.showReward({ [MoneyType.CASH]: 50, [MoneyType.BONUS]: 25 })),
  'table-menu': pop((pops) => pops.showTableMenu({ playType: PlayType.RUMMY_POINTS })),
  'bind-alert': panel(UIPath.BindAlert, 'show', '9876543210', VerificationType.SMS_TYPE_BIND_PHONE),
  'web-page': panel(UIPath.RechargeView, 'InitView', 'about:blank'),
  'update-ready': panel(UIPath.SilentHotUpdate),
  'update-notice': panel(UIPath.UpdateNotice, 'show', true, () => {}),
  support: { open: () => WalletHelper.Instance.openSerciveView() },
} satisfies Screens;
