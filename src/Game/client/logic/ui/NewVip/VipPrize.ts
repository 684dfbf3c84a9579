import { type Button, Component, type Label, type Node } from '#engine';
import { claimPrizes } from './NewVipModel';
import { type PrizeKind, prizeOf } from './standing';

/** One of the two prizes of a level. */
export class VipPrize extends Component {
  Amount!: Label;
  ClaimButton!: Button;
  Claimed!: Node;
  Lock!: Node;
  kind: PrizeKind = 'upgrade';

  private level = 1;

  show(level: number): void {
    const { exists, amount, isWaiting, isReached } = prizeOf(level, this.kind);
    this.level = level;
    this.node.active = exists;
    this.Amount.text = amount;
    this.ClaimButton.node.active = isReached && isWaiting;
    this.Claimed.active = isReached && !isWaiting;
    this.Lock.active = !isReached;
  }

  onClaimClicked(): void {
    const { level, kind } = this;
    claimPrizes(level, prizeOf(level, kind).type);
  }
}
