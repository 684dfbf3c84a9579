import { bindings, Component, type Label } from '#engine';
import { BundleConfig } from '#src/Game/client/global/enum/game/Const';
import { GameModel } from '#src/Game/client/model/GameModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** The window of the 777 slot, which has no reels: the player can only enter and leave the room. */
export class SlotWindow extends Component {
  Room!: Label;

  override onLoad(): void {
    this.Room.text = lobby.roomID_slot777;
    bindings.watch('lobby.roomID_slot777', this.close, this);
  }

  onLeaveClicked(): void {
    GameModel.Instance.sendLeave777(lobby.roomID_slot777);
    updateLobby({ roomID_slot777: 0 });
  }

  /** Closes the window when the player has left the room, or the room has ended. */
  private close(): void {
    if (lobby.roomID_slot777 !== 0) return;
    UIHelper.Instance.removeMaskLayerBundlle(BundleConfig.ThreeSlot, this.node);
  }
}
