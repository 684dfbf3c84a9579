import type { ArmatureDisplay } from '#engine';

/** Shows a figure for as long as its animation plays. */
export function playOnce(figure: ArmatureDisplay, animation: string): void {
  figure.node.active = true;
  figure.play(animation, 1, () => {
    figure.toSetupPose();
    figure.node.active = false;
  });
}
