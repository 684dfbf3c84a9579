import type { Node } from '#engine';
import type { NumericLabel } from '#src/Game/client/component/NumericLabel';
import { slideIn, slideOut } from '#src/Game/client/component/pop/slide';
import { UserEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { hearNoMore } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { submitInvite, tellBinding } from './binding';

/** Asks for the code of the friend who invited the player. */
export class ReferBindAlert extends Listener {
  AlertPanel!: Node;
  CodeInput!: NumericLabel;

  protected override readonly events = {
    [UserEvent.USER_BIND_INVITE]: this.onBound,
  };

  show(): void {
    slideIn(this.node, this.AlertPanel);
  }
  close(): void {
    // quick taps may have sent the code several times: the refusals that follow are ignored
    hearNoMore(this);
    slideOut(this.node, this.AlertPanel, () => UIHelper.Instance.removeMaskLayer(this.node));
  }

  onSubmitClicked(): void {
    submitInvite(this.CodeInput.string);
  }
  onBackClicked(): void {
    this.close();
  }

  private onBound({ detail }: BusEvent): void {
    if (tellBinding(detail)) this.close();
  }
}
