import { type Node, ports, type Seconds } from '#engine';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import type { PlayType } from '#src/Game/client/global/enum/game/Game';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { gameOf } from '#src/Game/client/global/games';
import { say } from '#src/Game/client/global/say';
import { type Sent, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { Listener } from '#src/Game/fromework/component/Listener';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import type { SwitchingProxy } from '../Utils/SwitchingProxy';

/** How long the player has to wait between two new lists. */
const HELD: Seconds = 5;
/** How long the panel waits for an answer after it has asked for another room. */
const ANSWER: Seconds = 5;

/** Lists other rooms of a betting game, and takes the player to the one that is tapped. */
export abstract class SwitchTables extends Listener {
  /** The button for a new list, and how it looks while the player has to wait. */
  refreshNormal: Node | null = null;
  refreshGray: Node | null = null;

  protected abstract readonly cls: PlayType;
  protected abstract readonly proxy: Pick<SwitchingProxy<never>, 'getSwitchTable' | 'sendSwitchTable'> & {
    readonly model: { getBetAmount(): number };
  };
  protected abstract changeInfo(reply: Sent): void;
  protected abstract close(): void;

  /** In milliseconds. */
  private lastClickTime = 0;
  /** The service has been asked for another room: the player stays until it answers. */
  protected isMoving = false;

  protected override readonly messages = {
    [S2C.GAME.GET_SWITCH_TABLE_INFO]: this.onTables,
    [S2C.GAME.SWITCH_HUNDRED_TABLE]: this.sewitchTable,
    [S2C.ERROR.ERROR_CODE]: this.stay,
  };

  override onLoad(): void {
    this.showHeld(false);
    this.proxy.getSwitchTable();
  }

  UpdateTable(): void {
    const now = ports().now();
    if (now - this.lastClickTime < HELD * 1000) {
      say('SWITCH_HELD');
      return;
    }
    this.lastClickTime = now;
    this.proxy.getSwitchTable();
    this.showHeld(true);
    this.scheduleOnce(() => this.showHeld(false), HELD);
  }
  onClose(): void {
    if (!this.isMoving) this.close();
  }

  protected choose(roomId: number, roomType: string): void {
    if (this.isMoving || !roomId || !roomType) return;
    if (this.proxy.model.getBetAmount() > 0) {
      say('SWITCH_LATER');
      return;
    }
    this.isMoving = true;
    this.scheduleOnce(this.lookAround, ANSWER);
    this.proxy.sendSwitchTable(lobby.roomID, roomId, roomType);
  }

  private onTables({ detail }: BusEvent): void {
    this.changeInfo(toRecord(detail));
  }
  private sewitchTable({ detail }: BusEvent): void {
    const { bundle, scene } = gameOf(this.cls) ?? {};
    if (!bundle || !scene) return;
    updateLobby({ roomID: toNumber(toRecord(detail).r) });
    const loader = ResLoader.of(bundle);
    loader.loadBundle(() => loader.loadBundleScene(scene));
  }
  private stay(): void {
    this.isMoving = false;
    this.unschedule(this.lookAround);
  }
  /** No answer came. The service may still have moved the player, so the table enters its room again. */
  private readonly lookAround = (): void => {
    this.stay();
    tell(GameEvent.TABLE_REFRESH_TABLE);
  };
  private showHeld(isHeld: boolean): void {
    if (this.refreshNormal) this.refreshNormal.active = !isHeld;
    if (this.refreshGray) this.refreshGray.active = isHeld;
  }
}
