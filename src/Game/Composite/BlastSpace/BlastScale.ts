import type { Node, Prefab } from '#engine';
import { BlastScaleLine } from './BlastScaleLine';

const MARKS = 20;
/** What lies between two whole multiples, and where the present one stands. */
const UNIT = 1000;
const PRESENT = 160;

/** The marks beside the rocket, which go down as the multiple rises; those that have gone come again from above. */
export class BlastScale {
  private readonly marks: readonly BlastScaleLine[];

  constructor(
    parent: Node,
    mark: Prefab,
    /** Marks below it are out of sight. */
    private readonly bottom: number,
  ) {
    this.marks = Array.from({ length: MARKS }, () => {
      const line = parent.add(mark.instantiate()).get(BlastScaleLine);
      if (!line) throw new Error('The mark is no BlastScaleLine');
      return line;
    });
    this.show(0);
  }

  /** 0: before a flight. */
  show(rate: number): void {
    const lowest = Math.max(1, stepAfter(rate + (this.bottom - PRESENT) / UNIT));
    for (const [index, mark] of this.marks.entries()) {
      // each mark keeps its step until that has gone
      mark.ratio = ratioAt(index + MARKS * Math.ceil((lowest - index) / MARKS));
      const y = PRESENT + UNIT * (mark.ratio - rate);
      // most wait far above the window, where drawing them would cost as much
      Object.assign(mark.node, { y, active: y < -2 * this.bottom });
    }
  }
}

// The scale's steps, counted from 0: halves up to the tenfold, whole multiples from there on.
const ratioAt = (step: number): number => (step <= 20 ? step / 2 : step - 10);
const stepAfter = (ratio: number): number => 1 + Math.floor(ratio < 10 ? 2 * ratio : ratio + 10);
