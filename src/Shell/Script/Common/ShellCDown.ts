import { CDown } from '#src/Game/Ludo/CDown';
import { ShellEventMgr } from './ShellEventMgr';
import { RoomState } from './ShellGlobal';

/** The countdown over the offline table of Ludo. The player may begin while it runs. */
export class ShellCDown extends CDown {
  override start(): void {
    this.show(this.spriteFrames);
  }
  protected override finish(): void {
    ShellEventMgr.Instance?.dispatch_event('nextState', RoomState.Wait);
    super.finish();
  }
}
