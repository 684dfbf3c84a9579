import { Component } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { say } from '#src/Game/client/global/say';
import { openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { openAddCash } from '#src/Game/client/logic/Wallet/opening';
import { BlastModel } from './Common/BlastModel';
import { BlastProxy } from './Common/BlastProxy';
import { RoundState } from './Common/BlastStruct';

/** The buttons at the top of the crash game. */
export class BlastSpaceUI extends Component {
  onLeaveClicked(): void {
    const { own, roomData } = BlastModel.Instance;
    if (own?.isFlying && roomData.state !== RoundState.CRASHED) say('TIPS_TMWOCSPW');
    else BlastProxy.Instance.sendLeave();
  }
  onHelpClicked(): void {
    openPanel(UIPath.BlastHelp);
  }
  onRechargeClicked(): void {
    openAddCash();
  }
}
