import { Label, Node, type Seconds } from '#engine';
import { byNumber } from '#src/Game/client/model/common/record';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { TablePart } from '../Common/Component/TablePart';
import { BlastUIEvent } from './Common/BlastEvent';
import { BlastModel } from './Common/BlastModel';
import type { UserData } from './Common/BlastStruct';
import { timeOf } from './Common/curve';

/** A text that drifts away; all three change it by so much a frame. */
interface RunText {
  readonly runNode: Node;
  readonly x: number;
  readonly y: number;
  readonly opacity: number;
}

const COLOR = 0xd1d9ff;
const SIZE = 20;
/** Between the rocket and the frame. */
const ROOM = 220;

/** Tells who has left the flight, when this phone's flight has come to where they did. */
export class BlastSpaceRun extends TablePart {
  runEscapes: readonly RunText[] = [];
  /** Of the flight, by its multiple. */
  private _time: Seconds = 0;

  protected readonly events = {
    [BlastUIEvent.BLAST_ROCKET_ESCAPE]: this.onEscape,
    [BlastUIEvent.BLAST_ROCKET_ESCAPE_BATCH]: this.onEscapeBatch,
    [BlastUIEvent.BLAST_ROCKET_STOP]: this.onReset,
    [BlastUIEvent.BLAST_SYNC_TIME_RATE]: this.refreshTime,
  };

  override update(): void {
    if (this.runEscapes.length === 0) return;
    this.runEscapes = this.runEscapes.filter(({ runNode, x, y, opacity }) => {
      runNode.x += x;
      runNode.y -= y;
      runNode.opacity -= opacity;
      if (runNode.opacity <= 0) runNode.destroy();
      return runNode.isValid;
    });
  }

  createRunNode(text: string): void {
    const runNode = Object.assign(new Node('Run'), { color: COLOR });
    runNode.attach(Label, {
      size: SIZE,
      lineHeight: SIZE,
      weight: 600,
      maxWidth: ROOM,
      maxHeight: SIZE,
      text,
    });
    this.node.add(runNode);
    const way = { x: randomNumber(-2, 2), y: randomNumber(2, 5) };
    this.runEscapes = [...this.runEscapes, { runNode, ...way, opacity: 2 }];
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
    for (const { runNode } of this.runEscapes) runNode.destroy();
    this.runEscapes = [];
    this._time = 0;
  }
}
