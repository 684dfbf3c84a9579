import type { Node, Prefab } from '#engine';
import { BlastScaleLine } from './BlastScaleLine';

const MARKS = 20;
/** The distance between two whole multiples, and the height at which the current multiple stands. */
const UNIT = 1000;
const PRESENT = 160;

/** The marks beside the rocket. They sink as the multiple rises, and return from above with a higher one. */
export class BlastScale {
  private readonly marks: readonly BlastScaleLine[];

  constructor(
    parent: Node,
    mark: Prefab,
    /** The lower edge of the window: marks below it are out of sight. */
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
      // each mark keeps its step until it has left the window
      mark.ratio = ratioAt(index + MARKS * Math.ceil((lowest - index) / MARKS));
      const y = PRESENT + UNIT * (mark.ratio - rate);
      // most marks wait far above the window: drawing them there would cost as much as inside it
      Object.assign(mark.node, { y, active: y < -2 * this.bottom });
    }
  }
}

// The steps of the scale, counted from 0: by halves up to 10, by whole multiples from there on.
const ratioAt = (step: number): number => (step <= 20 ? step / 2 : step - 10);
const stepAfter = (ratio: number): number => 1 + Math.floor(ratio < 10 ? 2 * ratio : ratio + 10);
