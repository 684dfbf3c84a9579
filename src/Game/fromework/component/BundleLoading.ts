import { Component, FOREVER, type Label, type Seconds, tween } from '#engine';

/** Covers a button while its bundle is loading. The percentage follows the time, not the download. */
export class BundleLoading extends Component {
  label!: Label;
  duration: Seconds = 1.5;

  private elapsedTime: Seconds = 0;

  override start(): void {
    const spinner = this.node.child('zhuan');
    if (spinner)
      tween(spinner)
        .repeat(FOREVER, tween(spinner).by(1, { angle: -360 }))
        .start();
  }

  override update(dt: Seconds): void {
    this.elapsedTime += dt;
    const percent = Math.floor((100 * this.elapsedTime) / this.duration);
    this.label.text = `${Math.min(percent, 99)}%`;
  }
}
