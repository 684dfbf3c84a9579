import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { MoneyType, PlayType, VerificationType } from '#src/Game/client/global/enum/game/Game';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { say } from '#src/Game/client/global/say';
import { WalletHelper } from '#src/Game/client/logic/Wallet/WalletHelper';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { networkText } from '#src/Game/fromework/net/networkText';
import { panel, type Screens } from '../ways';

const { getString } = LanguageModel;
const pop = (open: (pops: PopHelper) => void) => ({ open: () => open(PopHelper.Instance) });

export default {
  alert: pop((pops) =>
    pops.showAlert({
      title: getString('PROMPT_NOTICE'),
      content: getString('TIPS_LEAVE'),
      leftTitle: getString('TABLE_BTN_NO'),
      rightTitle: getString('TABLE_BTN_YES'),
    }),
  ),
  tip: { open: () => say('TIPS_WAIT'), until: 'Tips' },
  waiting: {
    open: () => PopHelper.Instance.showWaiting(0, networkText('NETWORK_CONNECTING')),
    until: 'Loading',
  },
  countdown: pop((pops) => pops.showCountdown(getString('END_WAIT1'), 30, 'menu')),
  reward: pop((pops) => pops.showReward({ [MoneyType.CASH]: 50, [MoneyType.BONUS]: 25 })),
  'table-menu': pop((pops) => pops.showTableMenu({ playType: PlayType.RUMMY_POINTS })),
  'bind-alert': panel(UIPath.BindAlert, 'show', '9876543210', VerificationType.SMS_TYPE_BIND_PHONE),
  'web-page': panel(UIPath.RechargeView, 'InitView', 'about:blank'),
  'update-ready': panel(UIPath.SilentHotUpdate),
  'update-notice': panel(UIPath.UpdateNotice, 'show', true, () => {}),
  support: { open: () => WalletHelper.Instance.openSerciveView() },
} satisfies Screens;
