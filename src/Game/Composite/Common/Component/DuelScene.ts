import type { ArmatureDisplay, Node } from '#engine';
import { Listener } from '#src/Game/fromework/component/Listener';

/** What plays over a table on which two sides meet. */
export abstract class DuelScene extends Listener {
  Eff_Dragon_Win!: ArmatureDisplay;
  Eff_Tiger_Win!: ArmatureDisplay;
  Eff_Tie_Win!: ArmatureDisplay;
  /** The clash before the bets. */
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
