import { Label, Node, type Seconds } from '#engine';
import { byNumber } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { Listener } from '#src/Game/fromework/component/Listener';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { BlastUIEvent } from './Common/BlastEvent';
import { BlastModel } from './Common/BlastModel';
import type { UserData } from './Common/BlastStruct';
import { timeOf } from './Common/curve';

const COLOR = 0xd1d9ff;
const SIZE = 20;
/** How many lines there are for names; when none is free, a name is left out. */
const LINES = 10;
const LINE_HEIGHT = 25;
/** How much opacity a name loses in each frame. */
const FADING = 2;
/** The width of a line, between the rocket and the frame. */
const ROOM = 220;

/** Names the players who have left the flight, once the flight on this phone has reached their multiple. */
export class BlastSpaceRun extends Listener {
  /** The text in each line. */
  runEscapes: readonly (Node | null)[] = Array(LINES).fill(null);
  /** Time since the launch, computed from the multiple. */
  private _time: Seconds = 0;

  protected override readonly events = {
    [BlastUIEvent.BLAST_ROCKET_ESCAPE]: this.onEscape,
    [BlastUIEvent.BLAST_ROCKET_ESCAPE_BATCH]: this.onEscapeBatch,
    [BlastUIEvent.BLAST_ROCKET_STOP]: this.onReset,
    [BlastUIEvent.BLAST_SYNC_TIME_RATE]: this.refreshTime,
  };

  override update(): void {
    for (const text of this.runEscapes) {
      if (!text) continue;
      text.opacity -= FADING;
      if (text.opacity <= 0) this.free(text);
    }
  }

  createRunNode(text: string): void {
    const line = this.runEscapes.indexOf(null);
    if (line < 0) return;
    const runNode = Object.assign(new Node('Run'), { color: COLOR, y: -LINE_HEIGHT * line });
    runNode.attach(Label, {
      size: SIZE,
      lineHeight: SIZE,
      weight: 600,
      maxWidth: ROOM,
      maxHeight: SIZE,
      text,
    });
    this.node.add(runNode);
    this.runEscapes = this.runEscapes.with(line, runNode);
  }
  private free(text: Node): void {
    this.runEscapes = this.runEscapes.with(this.runEscapes.indexOf(text), null);
    text.destroy();
  }

  private onEscape({ detail }: BusEvent<UserData>): void {
    if (detail) this.tellOf(detail);
  }
  private onEscapeBatch({ detail }: BusEvent): void {
    for (const [uid] of byNumber(detail)) {
      const player = BlastModel.Instance.getUserData(uid);
      if (!player) continue;
      const delay = timeOf(player.bet_record.multiple) - this._time;
      this.scheduleOnce(() => this.tellOf(player), Math.max(0, delay));
    }
  }
  private tellOf({ name, bet_record }: UserData): void {
    const { multiple: rate } = bet_record;
    this.createRunNode(LanguageModel.getString('BLAST_TOOK_OFF', { name, rate }));
  }

  private refreshTime({ detail }: BusEvent<{ rate: number }>): void {
    this._time = detail?.rate ? timeOf(detail.rate) : 0;
  }
  private onReset(): void {
    this.unscheduleAll();
    for (const text of this.runEscapes) if (text) this.free(text);
    this._time = 0;
  }
}
