import type { Button } from '#engine';
import { VIPEvent } from '../../../global/enum/game/Event';
import { PopHelper } from '../../../global/PopHelper';
import { LanguageModel } from '../../../model/LanguageModel';
import { VIPProxy } from '../../../model/VIPProxy';
import { VIPLogic } from './VIPLogic';
import { VIPPage } from './VIPPage';

/** What the columns mean. */
const TIPS: Readonly<Record<string, string>> = {
  BonusReward: 'VIP_DETAIL_TIP_BONUSREWARD',
  BonusRelease: 'VIP_DETAIL_TIP_BONUSRELEASE',
  MinWithdraw: 'VIP_DETAIL_TIP_MINWITHDRAW',
};

/** The levels that experience brings, and what each offers. */
export class VIPDetail extends VIPPage {
  protected override readonly events = {
    [VIPEvent.VIP_GET_CONGIF]: this.refresh,
  };

  override onLoad(): void {
    VIPProxy.Instance.sendGetVIPPermissions();
  }

  onTipsClicked(_: Button, column: string): void {
    PopHelper.Instance.showAlert({
      content: LanguageModel.getString(TIPS[column] ?? ''),
      rightTitle: LanguageModel.getString('GENGXIN_QUEDING'),
    });
  }

  private refresh(): void {
    this.list(VIPProxy.Instance.vipConfig, Math.max(0, VIPLogic.Instance.getVIPDetailIndex() - 1));
  }
}
