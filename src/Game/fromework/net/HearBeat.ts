import { after, bindings, cancelTimer, type Milliseconds, ports } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { EventHelper, tell } from '../global/event/EventHelper';
import { BaseEvent, HEARTBEAT } from '../names';
import { NetWebSocket } from './NetWebSocket';

/** Checks that the connection is alive: sends a request after each answer, and reconnects when none comes. */
export class HearBeat {
  private interval: Milliseconds = 0;
  private beat: number | undefined;
  private answer: number | undefined;
  private isBegun = false;
  /** When the beat that waits for its answer was sent; 0: none waits. */
  private sent: Milliseconds = 0;

  static get Instance(): HearBeat {
    return single(HearBeat);
  }

  /** The time between an answer and the next beat, which is also the longest that an answer may take. */
  set intervalTime(interval: Milliseconds) {
    this.interval = interval;
  }

  /** True from `begin` until the first answer after it. */
  get begun(): boolean {
    return this.isBegun;
  }

  begin(): void {
    console.log('----------beginHearBeat');
    this.restart();
    this.isBegun = true;
    EventHelper.Instance.Net.bind(HEARTBEAT.answer, this.onAnswer, this);
  }

  end(): void {
    console.log('----------endHearBeat');
    this.stop();
    EventHelper.Instance.Net.unbind(HEARTBEAT.answer, this.onAnswer, this);
  }

  private restart(): void {
    console.log('----------sendHearBeat');
    this.stop();
    this.beat = after(this.interval, () => this.send());
  }

  private stop(): void {
    cancelTimer(this.beat);
    cancelTimer(this.answer);
    this.isBegun = false;
  }

  private send(): void {
    this.sent = ports().now();
    const [m, f] = HEARTBEAT.request;
    NetWebSocket.Instance.sendMsg({ m, f, d: { u: bindings.get('user.uid') } });
    this.answer = after(this.interval, () => NetWebSocket.Instance.close());
  }

  private onAnswer(): void {
    this.restart();
    const delay = Math.min(ports().now() - this.sent, this.interval);
    this.sent = 0;
    tell(BaseEvent.HEAR_BEAT_DELAY, delay);
  }
}
