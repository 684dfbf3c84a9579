import { app, type Node } from '#engine';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { returnToLobby } from '#src/Game/client/logic/leaveTable';
import { toNumber } from '#src/Game/client/model/common/record';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';

/** The scene of a room. It enters the room, does so again when it may have missed something, and leaves. */
export abstract class RoomScene extends Listener {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  protected abstract readonly line: { sendEnterRoom(roomId: number): void };

  /** The room that was entered last; 0: none. */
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

  /** Leaves a room that has closed. The lobby then tells the player about it. */
  protected loseRoom(): void {
    LobbyModel.Instance.isTableLost = true;
    this.leave();
  }
  /** Returns to the lobby; further calls do nothing. */
  protected leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    PopHelper.Instance.closeCountdown(this.roomId);
    updateLobby({ roomID: 0 });
    returnToLobby();
  }
}
