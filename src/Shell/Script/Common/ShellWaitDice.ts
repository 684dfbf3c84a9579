import { Component, FOREVER, type Node, tween, tweens } from '#engine';
import type { ShellDiceAni } from './ShellDiceAni';
import { ShellEventMgr } from './ShellEventMgr';
import { RoomState } from './ShellGlobal';
import type { ShellPlayer } from './ShellPlayer';

const PLAYER = 0;
/** The height of the arrow over its box. */
const HEIGHT = 117;

/** The boxes in which the dice lie at the offline table of Ludo, by seat. */
export class ShellWaitDice extends Component {
  /** The boxes. The player rolls by a tap on the first one. */
  kuang!: readonly Node[];
  jiantou!: readonly Node[];
  dice!: readonly ShellDiceAni[];
  player!: ShellPlayer;

  /** Whether the player's dice is rolling. */
  private lock = false;

  override start(): void {
    for (const arrow of this.jiantou) {
      arrow.y = HEIGHT;
      const bob = tween(arrow).by(0.5, { y: 40 }).by(0.5, { y: -40 });
      tween(arrow).repeat(FOREVER, bob).start();
    }
    this.open(PLAYER);
    ShellEventMgr.Instance?.add_event_listenner('animate_end', this, this.diceAnimateEnd);
  }
  override onDestroy(): void {
    ShellEventMgr.Instance?.remove_event_listenner('animate_end');
  }

  /** The player may roll again before choosing a token. */
  onDiceClicked(): void {
    if (this.lock || this.player.isMoving) return;
    this.lock = true;
    const arrow = this.jiantou[PLAYER];
    if (arrow) {
      tweens.stopTarget(arrow);
      arrow.y = HEIGHT;
    }
    this.player.forwardEnd();
    this.roll(PLAYER);
  }
  diceAnimateEnd(): void {
    this.lock = false;
  }

  /** A computer player rolls. */
  OtherSaiziClick(seat: number, callback: () => void): void {
    this.show(seat, false);
    this.roll(seat, callback);
  }
  private roll(seat: number, callback?: () => void): void {
    ShellEventMgr.Instance?.dispatch_event('nextState', RoomState.Dice);
    this.dice[seat]?.updateDice(seat, callback);
  }

  /** Marks the box of the seat that may roll, or none. */
  open(seat?: number): void {
    for (const other of this.kuang.keys()) this.show(other, other === seat);
  }
  private show(seat: number, isOn: boolean): void {
    for (const node of [this.kuang[seat], this.jiantou[seat]]) if (node) node.active = isOn;
  }
}
