import { Component } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { say } from '#src/Game/client/global/say';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { openAddCash } from '#src/Game/client/logic/Wallet/opening';
import { BlastModel } from './Common/BlastModel';
import { BlastProxy } from './Common/BlastProxy';

/** The buttons at the top of the crash game. */
export class BlastSpaceUI extends Component {
  onLeaveClicked(): void {
    if (BlastModel.Instance.isRiding) say('TIPS_TMWOCSPW');
    else BlastProxy.Instance.sendLeave();
  }
  onHelpClicked(): void {
    openPanel(UIPath.BlastHelp);
  }
  onRechargeClicked(): void {
    openAddCash();
  }
}
