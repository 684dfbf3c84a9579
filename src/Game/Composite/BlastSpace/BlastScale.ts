import type { Node, Prefab } from '#engine';
import { BlastScaleLine } from './BlastScaleLine';

const MARKS = 20;
/** What lies between two whole multiples, and where the present one stands. */
const UNIT = 1000;
const PRESENT = 160;

/** The marks beside the rocket, which go down as the multiple rises; those that have gone come again from above. */
export class BlastScale {
  /** The lowest first. */
  private readonly marks: BlastScaleLine[];

  constructor(
    parent: Node,
    mark: Prefab,
    /** Below it nobody sees them. */
    private readonly bottom: number,
  ) {
    this.marks = Array.from({ length: MARKS }, () => {
      const line = parent.add(mark.instantiate()).get(BlastScaleLine);
      if (!line) throw new Error('The mark is no BlastScaleLine');
      return line;
    });
    this.layOut(1);
  }

  /** As before a flight; the first mark is the next after `from`. */
  layOut(from = 0): void {
    let ratio = from;
    for (const mark of this.marks) {
      ratio = after(ratio);
      mark.init(ratio);
    }
    this.place(0);
  }

  show(rate: number): void {
    while (this.heightOf(this.marks[0], rate) <= this.bottom) {
      const [lowest] = this.marks.splice(0, 1);
      if (!lowest) return;
      lowest.ratio = after(this.marks.at(-1)?.ratio ?? 0);
      this.marks.push(lowest);
    }
    this.place(rate);
  }

  private place(rate: number): void {
    for (const mark of this.marks) {
      const y = this.heightOf(mark, rate);
      // most wait far above the window, where drawing them would cost as much
      Object.assign(mark.node, { y, active: y < -2 * this.bottom });
    }
  }
  private heightOf(mark: BlastScaleLine | undefined, rate: number): number {
    return PRESENT + UNIT * ((mark?.ratio ?? 0) - rate);
  }
}

const after = (ratio: number): number => ratio + (ratio < 10 ? 0.5 : 1);
