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

  /** The newest. */
  getSimpleHistory(count: number): Round[] {
    return this.historyArray.slice(Math.max(0, this.historyArray.length - count));
  }

  protected count(test: (round: Round) => boolean): number {
    return this.historyArray.filter(test).length;
  }
  /** From 0 to 1. */
  protected share(test: (round: Round) => boolean): number {
    return this.count(test) / Math.max(1, this.historyArray.length);
  }
}

/** Results of which several in a row make a run. */
export abstract class RunHistory<Round> extends RoundHistory<Round> {
  /** Rounds of one kind in a row make a run. */
  protected abstract kindOf(round: Round): number | undefined;

  /** The newest runs, each with its newest rounds: at most so many of both. */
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
