import type { ArmatureDisplay, Node } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';

/** The animations over a table where two sides fight. */
export abstract class DuelScene extends Listener {
  Eff_Dragon_Win!: ArmatureDisplay;
  Eff_Tiger_Win!: ArmatureDisplay;
  Eff_Tie_Win!: ArmatureDisplay;
  /** The clash that plays before betting opens. */
  Node_VS!: Node;

  protected hideEffects(): void {
    const { Eff_Dragon_Win, Eff_Tiger_Win, Eff_Tie_Win, Node_VS } = this;
    for (const { node } of [Eff_Dragon_Win, Eff_Tiger_Win, Eff_Tie_Win]) node.active = false;
    Node_VS.active = false;
  }
  protected playEffect(effect: ArmatureDisplay, name: string, done?: () => void): void {
    effect.node.active = true;
    effect.play(name, 1, done);
  }
}
