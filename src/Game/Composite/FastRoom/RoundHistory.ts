import { toList } from '#src/Game/client/model/common/record';

/** How many rounds are kept. */
const LONGEST = 100;

/** The results of past rounds, the oldest first. */
export abstract class RoundHistory<Round> {
  historyArray: Round[] = [];

  abstract read(sent: unknown): Round;
  /** Rounds of one kind in a row make a run. */
  protected abstract kindOf(round: Round): number;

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

  /** The newest runs, each with its newest rounds: at most so many of both. */
  getComplexHistory(count: number): Round[][] {
    const runs: Round[][] = [];
    let kind: number | undefined;
    for (const round of [...this.historyArray].reverse()) {
      const next = this.kindOf(round);
      if (next !== kind) {
        if (runs.length === count) break;
        runs.unshift([]);
        kind = next;
      }
      const [run] = runs;
      if (run && run.length < count) run.unshift(round);
    }
    return runs;
  }

  protected count(test: (round: Round) => boolean): number {
    return this.historyArray.filter(test).length;
  }
}
