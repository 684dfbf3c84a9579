import type { Thousandths } from '../players';

/** What lies on the areas: how many chips of each value. */
export class Stakes {
  private readonly areas: Map<Thousandths, number>[];

  constructor(private readonly count: number) {
    this.areas = Array.from({ length: count }, () => new Map());
  }

  add(area: number, chip: Thousandths, count = 1) {
    const chips = this.areas[area];
    chips?.set(chip, (chips.get(chip) ?? 0) + count);
  }
  put(others: Stakes) {
    for (const [area, chips] of others.areas.entries()) {
      for (const [chip, count] of chips) this.add(area, chip, count);
    }
  }
  /** The sum on one area, or on all. */
  sum(area?: number): Thousandths {
    const areas = area === undefined ? this.areas : [this.areas[area] ?? new Map<number, number>()];
    return areas.reduce(
      (total, chips) => total + [...chips].reduce((sum, [chip, count]) => sum + chip * count, 0),
      0,
    );
  }
  /** What the stakes pay; `rateOf` tells by what each area is multiplied. */
  worth(rateOf: (area: number) => number): Thousandths {
    return this.areas.reduce((total, _, area) => total + Math.round(this.sum(area) * rateOf(area)), 0);
  }
  /** The stakes as the client reads them. */
  get record() {
    return this.areas.map((chips, area) => ({ detail: Object.fromEntries(chips), amount: this.sum(area) }));
  }
  take(): Stakes {
    const taken = new Stakes(this.count);
    taken.put(this);
    for (const chips of this.areas) chips.clear();
    return taken;
  }
}
