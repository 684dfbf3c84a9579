import type { Play } from '../../../model/Play';

// In which order rooms are listed, and which one suits a balance.

type Key = (room: Play) => number;
/** What rooms are sorted by, the smallest first. An optional key counts only if both rooms have it. */
const KEYS: readonly { readonly of: Key; readonly optional?: true }[] = [
  { of: (room) => room.min_entry },
  { of: (room) => room.base },
  { of: (room) => room.max },
  { of: (room) => room.pool_score, optional: true },
  { of: (room) => room.deals_round, optional: true },
];

function compare(a: Play, b: Play): number {
  for (const { of, optional } of KEYS) {
    const difference = of(a) - of(b);
    const counts = !optional || (of(a) !== 0 && of(b) !== 0);
    if (difference !== 0 && counts) return difference;
  }
  return 0;
}

/** Sorts by `first`, then by the keys above. */
export const sortRooms = (rooms: readonly Play[], first: Key = () => 0): Play[] =>
  [...rooms].sort((a, b) => first(a) - first(b) || compare(a, b));

/** The Teen Patti room that is suggested for this much money. */
export const bestMatch = (rooms: readonly Play[], money: number): Play | undefined =>
  rooms.find(
    (room) => money >= room.suggest_room_range_limit_lower && money < room.suggest_room_range_limit_upper,
  );
