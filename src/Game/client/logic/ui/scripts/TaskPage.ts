import type { Node } from '#engine';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { state } from './SevenDaysTaskModel';

/** A page of tasks, whose red dot in the lobby goes with what is claimed here. */
export abstract class TaskPage extends Listener {
  /** The coin that flies, and the glow that it leaves behind. */
  jingbi!: Node;
  light!: Node;

  /** By which the lobby knows its tasks. */
  protected abstract readonly taskType: number;

  onCloseLayerClick(): void {
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.SevenDaysTask, this.node);
    this.refreshLobby();
    state.SevenDaysTask = null;
  }

  /** A claim that ends after the player has left shows in the lobby. */
  protected refreshLobbyIfLeft(): boolean {
    if (!this.isValid) this.refreshLobby();
    return !this.isValid;
  }

  private refreshLobby(): void {
    tell(LobbyEvent.REFRESH_ROT, { taskType: this.taskType });
  }
}
