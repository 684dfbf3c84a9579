import { Component, type Node, type Seconds, tween } from '#engine';

const SHOWN: Seconds = 3;
const POP = [1.3, 0.8, 1];
const POP_STEP: Seconds = 0.1;

/** The panel that tells which conditions of a declaration the hand meets. */
export class SequenceBulb extends Component {
  /** A pure sequence, a second sequence, no points left. */
  Checked!: readonly Node[];
  /** The row of the second sequence. */
  Sequence!: Node;

  private isShown = false;

  refreshBulb(hasPureSequence: boolean, sequenceCount: number, totalScore: number, handSize: number): void {
    this.Sequence.active = handSize !== 10;
    const met = [hasPureSequence, hasPureSequence && sequenceCount >= 2, totalScore === 0];
    const fresh = this.Checked.filter((tick, i) => met[i] && !tick.active);
    for (const [i, tick] of this.Checked.entries()) tick.active = met[i] ?? false;
    for (const tick of fresh) popIn(tick);
    if (fresh.length) this.showBulb();
  }

  /** Shows the panel for a while, or hides it if it is shown already. */
  showBulb(): void {
    if (this.isShown) {
      this.unschedule(this.hide);
      this.hide();
      return;
    }
    this.isShown = true;
    this.node.active = true;
    this.scheduleOnce(this.hide, SHOWN);
  }

  private readonly hide = (): void => {
    this.isShown = false;
    this.node.active = false;
  };
}

function popIn(tick: Node): void {
  tick.scale = 0;
  const pop = tween(tick).to(POP_STEP, { scale: 0.5 });
  for (const scale of POP) pop.to(POP_STEP, { scale });
  pop.start();
}
