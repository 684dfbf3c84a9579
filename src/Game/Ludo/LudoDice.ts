import { type ArmatureDisplay, Component, type Point, type Seconds, type Sprite } from '#engine';
import { SoundPath } from '../client/global/enum/game/Const';
import { AudioHelper } from '../fromework/helper/AudioHelper';
import { playOnce } from './playOnce';
import { shake, still } from './shaking';

/** How long a roll takes, and how many faces it shows. */
const ROLL: Seconds = 0.9;
const FACES = 10;

/** A player's dice in its box. */
export class LudoDice extends Component {
  shaizi!: Sprite;
  /** The dice in the air. */
  ludo!: ArmatureDisplay;
  /** These flash behind a six and in front of it. */
  texiao1!: ArmatureDisplay;
  texiao2!: ArmatureDisplay;

  private resting: Point = { x: 0, y: 0 };

  override onLoad(): void {
    const { x, y } = this.shaizi.node;
    this.resting = { x, y };
  }

  /** Shows the dice at rest. 0: nobody has rolled yet. */
  show(point: number): void {
    this.unscheduleAll();
    this.settle(point);
  }

  /** `face` returns the next of the faces that flash by during the roll. */
  roll(point: number, face: () => number, landed: () => void = () => {}): void {
    this.unscheduleAll();
    AudioHelper.Instance.playEffect(SoundPath.composite_dice_drop);
    shake(this.shaizi.node, this.resting);
    this.shaizi.node.opacity = 0;
    this.ludo.node.active = true;
    this.ludo.play('animation_ludo', 1);
    let shown = 0;
    const next = () => {
      if (++shown < FACES) {
        this.face = face();
        return;
      }
      this.settle(point);
      landed();
    };
    next();
    this.schedule(next, ROLL / (FACES - 1), FACES - 1);
  }

  celebrate(): void {
    playOnce(this.texiao1, 'click_hou');
    playOnce(this.texiao2, 'click_qian');
  }

  private settle(point: number): void {
    const { node } = this.shaizi;
    still(node, this.resting);
    node.opacity = 255;
    this.face = point;
    this.ludo.stop();
    this.ludo.toSetupPose();
    this.ludo.node.active = false;
  }
  private set face(point: number) {
    this.shaizi.path = `ludo/dice${point}`;
  }
}
