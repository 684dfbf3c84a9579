import { Component, ease, type Point, type Sprite, tween } from '#engine';
import { Flights } from '#src/Game/fromework/component/Flights';
import { randomFloat } from '#src/Game/fromework/global/TNumber';
import { division } from './chipDivision';

/** A chip of a pot. Its parent needs `Flights`, which move it. */
export class Chip extends Component {
  static readonly division = division;

  Chap_Icon!: Sprite;

  init(value: number): void {
    this.Chap_Icon.path = `chip/${value}`;
  }

  throw(to: Point, done?: () => void): void {
    this.fly(to, randomFloat(0.6, 1), done);
  }
  throwAndRotate(to: Point, done?: () => void): void {
    const duration = randomFloat(0.6, 1);
    tween(this.node)
      .by(duration, { angle: randomFloat(0, 360) }, ease.quadOut)
      .start();
    this.fly(to, duration, done);
  }

  private fly(to: Point, duration: number, done?: () => void): void {
    this.node.parent?.get(Flights)?.fly(this.node, { to, duration, ease: ease.quadOut }, done);
  }
}
