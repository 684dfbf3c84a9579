import { type ClipPlayer, Component, type Point, type Seconds, type Sprite, type SpriteFrame } from '#engine';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { TeenPattiCardType } from '../model/TeenPattiCheckTools';

const LENGTH: Seconds = 1;

/** Shows over a seat what was staked, or with which hand a deal was won. */
export class TP_Effect_Follow extends Component {
  Animation!: ClipPlayer;
  /** The picture, and the one that spreads from it. */
  Sprite1!: Sprite;
  Sprite2!: Sprite;
  /** By `TeenPattiCardType` */
  CardType_Frames: readonly SpriteFrame[] = [];
  /** For a blind stake, and for a chaal. */
  Wager_Frames: readonly SpriteFrame[] = [];

  /** `at` is a place in the world. */
  setAnimationPos(at: Point): void {
    Object.assign(this.node, this.node.parent?.toLocal(at));
  }
  showCardTypeAnimation(type: TeenPattiCardType): void {
    this.play(this.CardType_Frames[type]);
  }
  showWagerAnimation(isBlind: boolean): void {
    this.play(this.Wager_Frames[isBlind ? 0 : 1]);
  }

  private play(frame: SpriteFrame | undefined): void {
    if (!frame) return;
    for (const sprite of [this.Sprite1, this.Sprite2]) sprite.frame = frame;
    this.Animation.play('follow');
    this.scheduleOnce(() => UIHelper.Instance.removeMaskLayer(this.node), LENGTH);
  }
}
