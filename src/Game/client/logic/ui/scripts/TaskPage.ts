import type { Node } from '#engine';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { LobbyEvent } from '#src/Game/client/global/enum/game/Event';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { state } from './SevenDaysTaskModel';

/** A page of tasks. As it closes, the lobby refreshes the red dot on the page's button. */
export abstract class TaskPage extends Listener {
  /** The coin that flies, and the glow that it leaves behind. */
  jingbi!: Node;
  light!: Node;

  /** The number by which the lobby knows the page's tasks. */
  protected abstract readonly taskType: number;

  onCloseLayerClick(): void {
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.SevenDaysTask, this.node);
    this.refreshLobby();
    state.SevenDaysTask = null;
  }

  /** Called with each answer. If the player has left the page, refreshes the lobby and returns true. */
  protected refreshLobbyIfLeft(): boolean {
    if (!this.isValid) this.refreshLobby();
    return !this.isValid;
  }

  private refreshLobby(): void {
    tell(LobbyEvent.REFRESH_ROT, { taskType: this.taskType });
  }
}
