import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { prepareTable } from '#src/Game/client/logic/tableScene';
import { RoomScene } from '../Common/RoomScene';
import { BlastGameEvent } from './Common/BlastEvent';
import { BlastProxy } from './Common/BlastProxy';

/** The scene of the crash game. */
export class BlastSpaceScene extends RoomScene {
  protected override readonly events = {
    [BlastGameEvent.S2C_SWITCH_ROOM_BLAST]: this.enterOther,
    [BlastGameEvent.S2C_LEAVE_SINGLE_BLAST]: this.leave,
    [BlastGameEvent.S2C_DISMISS_ROOM_BLAST]: this.loseRoom,
    [GameEvent.S2C_LEAVE_SINGLE]: this.leave,
    [GameEvent.TABLE_REFRESH_TABLE]: this.enter,
  };
  protected get line(): BlastProxy {
    return BlastProxy.Instance;
  }

  override onLoad(): void {
    super.onLoad();
    prepareTable(this, { music: null, effects: ['composite/blast_'] });
    this.line.Init();
  }
  override onDestroy(): void {
    this.line.destory();
  }

  protected override leave(): void {
    this.line.clear();
    super.leave();
  }
}
