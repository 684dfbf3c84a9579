import type { ArmatureDisplay } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import { OddsEvent } from '../../Common/Utils/CompositeEvent';
import { TpWarModel } from './TpWarModel';

/** The King or the Queen behind the table, who rises when the hand wins. */
export class General extends Listener {
  Figure!: ArmatureDisplay;
  /** The area of the hand. */
  Index = 0;

  protected override readonly events = { [OddsEvent.ODDS_SHOW_WIN]: this.rise };

  private rise(): void {
    if (!TpWarModel.Instance.win_options.includes(this.Index)) return;
    this.Figure.play('win', 1, () => this.Figure.play('rest'));
  }
}
