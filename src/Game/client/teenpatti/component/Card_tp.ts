import { type Node, type Size, Sprite, type SpriteFrame } from '#engine';
import { CardFace } from '#src/Game/client/component/CardFace';

/** The size of the face: of a usual card, and of a joker. */
const FACES: readonly [Size, Size] = [
  { width: 158, height: 215 },
  { width: 152, height: 209 },
];

/** A card of a Teen Patti hand, which may be the hand's joker. */
export class Card_tp extends CardFace {
  BlackMask!: Node;
  /** Marks of a joker: the hat shows on both sides, the jester only on the face. */
  Hat!: Node;
  Jester!: Node;
  /** The backs of a usual card and of a joker, then their faces. */
  Frame_Joker: readonly SpriteFrame[] = [];

  setBlackMask(on: boolean): void {
    this.BlackMask.active = on;
    if (on) this.Hat.active = false;
  }

  setJoker(isJoker: boolean): void {
    const look = Number(isJoker);
    this.Back.frame = this.Frame_Joker[look] ?? null;
    const paper = this.Front.get(Sprite);
    if (paper) paper.frame = this.Frame_Joker[2 + look] ?? null;
    Object.assign(this.Front, FACES[look]);
    this.Hat.active = isJoker && !this.BlackMask.active;
    this.Jester.active = isJoker;
  }
}
