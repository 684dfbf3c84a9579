import type { Node, Seconds } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { BlastGameEvent, BlastUIEvent } from './Common/BlastEvent';

/** The fire behind the flying rocket. It fades in during the first second. */
export class BlastTrail extends Listener {
  parts!: readonly Node[];

  protected override readonly events = {
    [BlastUIEvent.BLAST_SYNC_TIME_RATE]: this.follow,
    [BlastUIEvent.BLAST_ROCKET_STOP]: this.goOut,
    [BlastGameEvent.GAME_RECONNECT]: this.goOut,
  };

  override onLoad(): void {
    this.goOut();
  }

  private follow({ detail }: BusEvent<{ time: Seconds }>): void {
    for (const part of this.parts) part.opacity = 255 * Math.min(1, detail?.time ?? 0);
  }
  private goOut(): void {
    for (const part of this.parts) part.opacity = 0;
  }
}
