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
    const { isRiding, roomData } = BlastModel.Instance;
    if (isRiding) say(roomData.state === RoundState.FLYING ? 'TIPS_TMWOCSPW' : 'BLAST_SOON');
    else BlastProxy.Instance.sendLeave();
  }
  onHelpClicked(): void {
    openPanel(UIPath.BlastHelp);
  }
  onRechargeClicked(): void {
    openAddCash();
  }
}
