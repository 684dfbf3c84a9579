import { app, type Node } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { PopHelper } from '#src/Game/client/global/PopHelper';
import { returnToLobby } from '#src/Game/client/logic/leaveTable';
import { prepareTable } from '#src/Game/client/logic/tableScene';
import { toNumber } from '#src/Game/client/model/common/record';
import { lobby, updateLobby } from '#src/Game/client/model/lobby';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { TablePart } from './Component/TablePart';
import { BetChipEvent, UserEvent } from './Utils/CompositeEvent';
import { CompositeUtil } from './Utils/CompositeUtil';
import { savedChip } from './Utils/chosenChip';

/** More than any table has. */
const SEATS = 10;

/** The scene of a betting room: it enters the room, and again whenever it may have missed something, and leaves it. */
export class CompositeScene extends TablePart {
  Background!: Node;
  UILayer!: Node;
  TopLayer!: Node;
  /** null: the game has its own. */
  music: SoundPath | null = SoundPath.bgm_game_composite;

  /** The one that was entered last; 0: none. */
  private roomId = 0;
  private isLeaving = false;

  protected readonly events = {
    [GameEvent.S2C_ENTER_ROOM]: this.restoreChip,
    [GameEvent.S2C_SWITCH_ROOM]: this.enterOther,
    [GameEvent.S2C_LEAVE_SINGLE]: this.leave,
    [GameEvent.S2C_DISMISS_ROOM]: this.leave,
    [GameEvent.TABLE_REFRESH_TABLE]: this.enter,
  };

  override onLoad(): void {
    const music = this.music ? { music: this.music } : {};
    prepareTable(this, { ...music, jackpot: true, delay: 'slow' });
    app.add('shown', this.enter, this);
  }
  override start(): void {
    for (let index = 0; index < SEATS; index++) {
      tell(UserEvent.USER_REFRESH_DATA, { type: 0, index, head: null });
    }
    this.enter();
  }

  private enter(): void {
    if (lobby.roomID === 0 || this.isLeaving) return;
    this.roomId = lobby.roomID;
    CompositeUtil.Game.Proxy.sendEnterRoom(this.roomId);
  }
  private enterOther({ detail }: BusEvent): void {
    CompositeUtil.Game.Proxy.sendEnterRoom(toNumber(detail));
  }

  private restoreChip(): void {
    this.scheduleOnce(tellSavedChip);
  }

  private leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    PopHelper.Instance.closeCountdown(this.roomId);
    updateLobby({ roomID: 0 });
    returnToLobby();
  }
}

function tellSavedChip(): void {
  const chip = savedChip();
  if (chip !== undefined) tell(BetChipEvent.BET_CHIP_CLICK, chip);
}
