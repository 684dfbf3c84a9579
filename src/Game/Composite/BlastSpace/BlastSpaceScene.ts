import { app, type Node } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { returnToLobby } from '#src/Game/client/logic/leaveTable';
import { prepareTable } from '#src/Game/client/logic/tableScene';
import { toNumber } from '#src/Game/client/model/common/record';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { TablePart } from '../Common/Component/TablePart';
import { BlastGameEvent } from './Common/BlastEvent';
import { BlastProxy } from './Common/BlastProxy';

/** The scene of the crash game: it enters the room, and again whenever it may have missed something, and leaves it. */
export class BlastSpaceScene extends TablePart {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;

  /** The one that was entered last; 0: none. */
  private _roomID = 0;
  private isLeaving = false;

  protected readonly events = {
    [BlastGameEvent.S2C_SWITCH_ROOM_BLAST]: this._onSwitchRoom,
    [BlastGameEvent.S2C_LEAVE_SINGLE_BLAST]: this._leaveRoom,
    [BlastGameEvent.S2C_DISMISS_ROOM_BLAST]: this._leaveRoom,
    [GameEvent.S2C_LEAVE_SINGLE]: this._leaveRoom,
    [GameEvent.TABLE_REFRESH_TABLE]: this._joinRoom,
  };

  override onLoad(): void {
    prepareTable(this, { music: null });
    BlastProxy.Instance.Init();
    app.add('shown', this._joinRoom, this);
  }
  override start(): void {
    this._joinRoom();
  }
  override onDestroy(): void {
    app.removeTarget(this);
    BlastProxy.Instance.destory();
  }

  private _joinRoom(): void {
    if (lobby.roomID === 0 || this.isLeaving) return;
    this._roomID = lobby.roomID;
    BlastProxy.Instance.sendEnterRoom(this._roomID);
  }
  private _onSwitchRoom({ detail }: BusEvent): void {
    BlastProxy.Instance.sendEnterRoom(toNumber(detail));
  }

  /** Back to the lobby, once. */
  private _leaveRoom(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    PopHelper.Instance.closeCountdown(this._roomID);
    BlastProxy.Instance.clear();
    updateLobby({ roomID: 0 });
    returnToLobby();
  }
}
