import { type ArmatureDisplay, Component, FOREVER, type Node, view } from '#engine';
import { randomFloat, randomNumber } from '#src/Game/fromework/global/TNumber';

// Items that pass behind the rocket. Speeds are in units a frame; places count from the window's lower left.

/** A point of light, far away. */
export class BlastSpaceStar extends Component {
  /** The looks of a star. One is shown at a time. */
  StarAry!: readonly Node[];

  doRandom(): void {
    const shown = randomNumber(0, this.StarAry.length - 1);
    for (const [index, look] of this.StarAry.entries()) look.active = index === shown;
    this.node.x = randomFloat(0, view.width);
    this.node.y = randomFloat(0, 2 * view.height);
    this.node.scale = randomFloat(0.25, 0.6);
  }
  changePos(speed: number): void {
    fall(this.node, speed * (this.node.scaleY + 0.5) ** 2.5);
  }
}

/** A shooting star. It flies even while the rocket stands on its pad. */
export class BlastSpaceMeteor extends Component {
  Star!: ArmatureDisplay;

  doRandom(): void {
    const { width, height } = view;
    const x = randomFloat(-200, width - 200);
    const y = randomFloat(x >= 0 ? height : 0, 2 * height);
    Object.assign(this.node, { x, y, scale: randomFloat(0.5, 1), angle: 45 });
    this.Star.play(`meteor_${randomNumber(1, 2)}`, FOREVER);
  }
  changePos(): void {
    const { node } = this;
    const way = 6 * node.scaleX ** 2;
    node.x += way;
    node.y -= way;
    if (node.x > view.width + node.width || node.y < -node.height) this.doRandom();
  }
}

/** A rock that turns; larger ones are nearer and faster. */
export class BlastSpaceMeteorite extends Component {
  MeteoriteAry!: readonly ArmatureDisplay[];

  private _rotation = 0;

  doRandom(): void {
    const { node, MeteoriteAry } = this;
    node.x = randomFloat(0, view.width);
    node.y = randomFloat(view.height, 2 * view.height);
    node.scale = randomFloat(0.2, 0.4);
    node.zIndex = Math.floor(100 * node.scaleX);
    const shown = randomNumber(0, MeteoriteAry.length - 1);
    this._rotation = randomFloat(-0.8, 1.2);
    for (const [index, rock] of MeteoriteAry.entries()) rock.node.active = index === shown;
    const rock = MeteoriteAry[shown];
    if (!rock) return;
    rock.armature = 'Armature';
    rock.play(`meteorite_${shown + 1}`, FOREVER);
  }
  changePos(speed: number): void {
    fall(this.node, speed * this.node.scaleX);
    this.node.angle += this._rotation;
  }
}

/** Moves an item down. When it has left the window, it returns from above. */
function fall(node: Node, way: number): void {
  node.y -= way;
  if (node.y >= -node.height) return;
  node.x = randomFloat(0, view.width);
  node.y += 2 * view.height;
}
