import { Component, type Seconds, type Sprite, type SpriteFrame } from '#engine';
import { drawFace, shake, still } from '#src/Game/Ludo/shaking';
import { ShellEventMgr } from './ShellEventMgr';

/** A roll: what it shows, and whose it is. */
export type Roll = readonly [value: number, seat: number];

/** How long each face shows, and how many faces show in a roll. */
const FACE: Seconds = 0.1;
const FACES = 11;
const SIX = 6;
/** How many rolls may go by without a six. */
const PATIENCE = 3;

/** A dice of the offline table of Ludo. The fourth roll is a six if none came before. */
export class ShellDiceAni extends Component {
  shaizi!: Sprite;
  /** The pictures of the faces, by the number rolled. */
  spriteFrames: readonly SpriteFrame[] = [];

  private YaoTime = 0;
  private preDiceValue = 0;

  updateDice(seat: number, callback: (roll: Roll) => void = () => {}): void {
    const { node } = this.shaizi;
    const resting = { x: node.x, y: node.y };
    shake(node, resting);
    this.YaoTime++;
    let shown = 0;
    const next = () => {
      const value = this.draw();
      this.shaizi.frame = this.spriteFrames[value] ?? null;
      if (++shown < FACES) return;
      still(node, resting);
      if (value === SIX) this.YaoTime = -100_000;
      const roll: Roll = [value, seat];
      ShellEventMgr.Instance?.dispatch_event('travel_start', roll);
      ShellEventMgr.Instance?.dispatch_event('animate_end');
      callback(roll);
    };
    next();
    this.schedule(next, FACE, FACES - 1);
  }

  private draw(): number {
    this.preDiceValue = drawFace(this.preDiceValue);
    return this.YaoTime > PATIENCE ? SIX : this.preDiceValue + 1;
  }
}
