import { type ArmatureDisplay, Component, FOREVER, type Node, tween, tweens } from '#engine';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { randomNumber } from '#src/Game/fromework/global/TNumber';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';

type Part = 'Rocket' | 'Fire' | 'Boom1' | 'Boom2';
const PARTS: readonly Part[] = ['Rocket', 'Fire', 'Boom1', 'Boom2'];

/** The rocket with its exhaust, its explosion in two stages, and its sounds. `BlastSpace` controls it. */
export class BlastRocket extends Component {
  Rocket!: ArmatureDisplay;
  Fire!: ArmatureDisplay;
  Boom1!: ArmatureDisplay;
  Boom2!: ArmatureDisplay;
  ShakeImage!: Node;

  playReady(): void {
    this.show('Rocket');
    AudioHelper.Instance.stopBGM();
    this.Rocket.play('flying', FOREVER);
  }

  playLaunch(done: () => void): void {
    this.show('Rocket', 'Fire');
    AudioHelper.Instance.stopBGM();
    AudioHelper.Instance.playEffect(SoundPath.blast_takeoff);
    this.Rocket.play('ready', FOREVER);
    this.Fire.play('take_off', FOREVER);
    done();
  }

  playFly(): void {
    this.show('Rocket');
    AudioHelper.Instance.playBGM(SoundPath.blast_flying);
    this.Rocket.play('flying', FOREVER);
  }

  /** A flash of heat, and a pulse or a shake to the sides. */
  playShake(): void {
    const flashes = randomNumber(1, 3);
    const shakes = randomNumber(2, 3);
    const isPulse = randomNumber(0, 1) === 0;
    const { ShakeImage: heat, node } = this;
    tweens.stopTarget(heat);
    Object.assign(heat, { active: true, opacity: 0 });
    tween(heat).blink(flashes, 0.1).set({ active: false }).start();
    tweens.stopTarget(node);
    const pulse = tween(node)
      .by(0.05, { scaleX: 0.05, scaleY: 0.05 })
      .by(0.05, { scaleX: -0.05, scaleY: -0.05 });
    const shake = tween(node).by(0.01, { x: 5 }).by(0.02, { x: -10 }).by(0.01, { x: 5 });
    tween(node)
      .repeat(isPulse ? shakes : 2 * shakes, isPulse ? pulse : shake)
      .start();
  }

  playBoom(done: () => void): void {
    this.show('Boom1');
    AudioHelper.Instance.stopBGM();
    AudioHelper.Instance.playEffect(SoundPath.blast_boom);
    this.Boom1.play('flying_boom', 1, () => {
      this.show('Boom2');
      this.Boom2.play('flying_boom', 1, () => {
        this.show();
        done();
      });
    });
  }

  private show(...shown: readonly Part[]): void {
    for (const part of PARTS) this[part].node.active = shown.includes(part);
  }
}
