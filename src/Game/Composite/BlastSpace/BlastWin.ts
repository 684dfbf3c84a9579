import { type Label, type Node, tween, tweens } from '#engine';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { user } from '#src/Game/client/model/user';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { inHundredths } from '#src/Game/fromework/global/TNumber';
import { type GreatWin, isGreat } from '../Common/Component/GreatWin';
import { BlastUIEvent } from './Common/BlastEvent';
import { HAS_BET, HAS_LEFT, type UserData } from './Common/BlastStruct';

const SHOWN = 3;

/** Tells the player how much leaving the flight has won. */
export class BlastWin extends Listener {
  WinNode!: Node;
  WinLabel!: Label;
  Great!: GreatWin;

  protected override readonly events = { [BlastUIEvent.BLAST_ROCKET_ESCAPE]: this.onEscape };

  private onEscape({ detail }: BusEvent<UserData>): void {
    if (detail?.uid !== user.uid || detail.state !== HAS_BET || detail.res !== HAS_LEFT) return;
    if (isGreat(detail.win_fee, detail.bet_record.amount)) {
      this.Great.show({ amount: detail.win_fee });
      return;
    }
    const text = LanguageModel.getString('COMMON_WIN_SPACE') + LanguageModel.getString('MoneySymbol');
    this.WinLabel.text = text + inHundredths(detail.win_fee);
    const { WinNode } = this;
    tweens.stopTarget(WinNode);
    Object.assign(WinNode, { scale: 0, active: true });
    tween(WinNode).to(0.2, { scaleX: 1, scaleY: 1 }).start();
    this.scheduleOnce(this.hide, SHOWN);
  }
  private readonly hide = (): void => {
    this.WinNode.active = false;
  };
}
