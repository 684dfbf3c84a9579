import { app, type Node } from '#engine';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { returnToLobby } from '#src/Game/client/logic/leaveTable';
import { toNumber } from '#src/Game/client/model/common/record';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';

/** The scene of a room: it enters the room, and again whenever it may have missed something, and leaves it. */
export abstract class RoomScene extends Listener {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  protected abstract readonly line: { sendEnterRoom(roomId: number): void };

  /** The one that was entered last; 0: none. */
  private roomId = 0;
  private isLeaving = false;

  override onLoad(): void {
    app.add('shown', this.enter, this);
  }
  override start(): void {
    this.enter();
  }

  protected enter(): void {
    if (lobby.roomID === 0 || this.isLeaving) return;
    this.roomId = lobby.roomID;
    this.line.sendEnterRoom(this.roomId);
  }
  protected enterOther({ detail }: BusEvent): void {
    this.line.sendEnterRoom(toNumber(detail));
  }

  /** Not by the player's wish: the lobby says so. */
  protected loseRoom(): void {
    LobbyModel.Instance.isTableLost = true;
    this.leave();
  }
  /** Back to the lobby, once. */
  protected leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    PopHelper.Instance.closeCountdown(this.roomId);
    updateLobby({ roomID: 0 });
    returnToLobby();
  }
}
