import type { Thousandths } from '../players';
import { type Fields, pageFrom } from '../wire';

interface Ranked {
  readonly uid: number;
  readonly name: string;
  readonly headUrl: string;
  readonly won: Thousandths;
  readonly wins: number;
}

const names = ['Harish', 'Tara', 'Yusuf', 'Gita', 'Bala', 'Zoya', 'Om', 'Rekha', 'Venkatesh', 'Mira'];

/** Members who only look on. */
export const watchers: readonly Ranked[] = Array.from({ length: 27 }, (_, index) => ({
  uid: 800_001 + index,
  name: `${names[index % names.length]}_${index + 10}`,
  headUrl: String(1 + (index % 12)),
  won: 0,
  wins: 0,
}));

/** A page of all members, sorted by what they have won, below the two who have the best places. */
export function pageOf(
  players: readonly Ranked[],
  [rich, lucky]: readonly (Ranked | undefined)[],
  page: unknown,
  count: unknown,
): Fields {
  const byMoney = [...players, ...watchers].toSorted((a, b) => b.won - a.won);
  return {
    1: rich && rowOf(rich),
    2: lucky && rowOf(lucky),
    3: pageFrom(byMoney, page, count).map(rowOf),
  };
}

const rowOf = ({ uid, name, headUrl, won, wins }: Ranked) => ({
  uid,
  name,
  head_url: headUrl,
  fee: won,
  count: wins,
});
