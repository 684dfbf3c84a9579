import type { Prefab } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { say } from '#src/Game/client/global/say';
import { GameModel } from '#src/Game/client/model/GameModel';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { offerFundsOrLeave, returnToLobby } from '../leaveTable';
import { openAddCash } from '../Wallet/opening';
import { TableBoard } from './TableBoard';

/** Opens the rummy table at which the player sits, and takes the player back to the lobby. */
export class TableManager extends Listener {
  Prefab_Table!: Prefab;

  private table: TableBoard | null = null;

  protected override readonly events = {
    [GameEvent.TABLE_LEAVE_ROOM]: this.closeGame,
    ErrorCode13: this.onError13,
    ErrorCode123: this.onError123,
  };

  startGame(): void {
    if (lobby.roomID === 0) return;
    this.createTable();
    GameModel.Instance.sendEnterRoom(lobby.roomID);
  }

  createTable(): void {
    if (this.table?.isValid) return;
    this.table = this.node.add(this.Prefab_Table.instantiate()).get(TableBoard);
  }
  removeTable(): void {
    if (this.table?.isValid) this.table.node.destroy();
    this.table = null;
  }

  /** Returns to the lobby. Does nothing when called again. */
  closeGame({ detail }: BusEvent<{ isRecharge: boolean }>): void {
    if (!this.table) return;
    updateLobby({ roomID: 0 });
    this.removeTable();
    returnToLobby(detail?.isRecharge ? openAddCash : undefined);
  }

  onError13(): void {
    offerFundsOrLeave();
  }
  onError123(): void {
    say('TABLE_ONE');
  }
}
