import { toList } from '#src/Game/client/model/common/record';

/** How many rounds are kept. */
const LONGEST = 100;

/** The results of past rounds, the oldest first. */
export abstract class RoundHistory<Round> {
  historyArray: Round[] = [];

  abstract read(sent: unknown): Round;

  refresh(sent: unknown): void {
    this.historyArray = toList(sent).map((round) => this.read(round));
  }

  addHistory(round: Round): void {
    if (this.historyArray.length === LONGEST) this.historyArray.shift();
    this.historyArray.push(round);
  }

  /** The newest `count` rounds. */
  getSimpleHistory(count: number): Round[] {
    return this.historyArray.slice(Math.max(0, this.historyArray.length - count));
  }

  protected count(test: (round: Round) => boolean): number {
    return this.historyArray.filter(test).length;
  }
  /** The share of rounds that pass the test, from 0 to 1. */
  protected share(test: (round: Round) => boolean): number {
    return this.count(test) / Math.max(1, this.historyArray.length);
  }
}

/** A history that can be divided into runs of equal results. */
export abstract class RunHistory<Round> extends RoundHistory<Round> {
  /** Consecutive rounds of the same kind make a run. */
  protected abstract kindOf(round: Round): number | undefined;

  /** The newest runs, each with its newest rounds; `count` is the limit for both. */
  getComplexHistory(count: number): Round[][] {
    const runs: Round[][] = [];
    let kind: number | undefined;
    for (const round of [...this.historyArray].reverse()) {
      const next = this.kindOf(round);
      if (runs.length === 0 || next !== kind) {
        if (runs.length === count) break;
        runs.unshift([]);
        kind = next;
      }
      const [run] = runs;
      if (run && run.length < count) run.unshift(round);
    }
    return runs;
  }
}
