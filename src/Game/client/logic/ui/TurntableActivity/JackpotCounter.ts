import { Component, Label, type Node, type Seconds, tween, tweens } from '#engine';

const DIGITS = 7;
/** The distance from one row of a strip to the next. */
const ROW = 40;
const STEP: Seconds = 0.08;

/** Seven digits, each of which rolls to its new value by itself. */
export class JackpotCounter extends Component {
  /** One for each digit, the last digit first. Of a strip's three labels, only the middle one is in sight. */
  Strips!: Node[];

  private shown: readonly number[] = numberSplit(0);

  show(amount: number): void {
    const digits = numberSplit(amount);
    for (const [i, strip] of this.Strips.entries()) roll(strip, this.shown[i] ?? 0, digits[i] ?? 0);
    this.shown = digits;
  }
}

/** The digits, the last one first. An amount that is too large becomes all nines. */
export function numberSplit(amount: number): number[] {
  const most = 10 ** DIGITS - 1;
  const text = String(Math.min(Math.max(0, Math.trunc(amount)), most)).padStart(DIGITS, '0');
  return [...text].reverse().map(Number);
}

/** Rolls through all digits in between. Higher ones come from above. */
function roll(strip: Node, from: number, to: number): void {
  const [above, middle, below] = strip.getAll(Label);
  if (!above || !middle || !below) return;
  tweens.stopTarget(strip);
  strip.y = 0;
  middle.text = from;
  const way = Math.sign(to - from);
  const next = way > 0 ? above : below;
  const rolling = tween(strip);
  for (let digit = from; digit !== to; ) {
    digit += way;
    const value = digit;
    rolling
      .call(() => (next.text = value))
      .to(STEP, { y: -way * ROW })
      .call(() => (middle.text = value))
      .set({ y: 0 });
  }
  rolling.start();
}
