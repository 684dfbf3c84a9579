import { type CardCode, getIdx16 } from '#src/Game/client/global/cards';

/** By suit, each from the ace to the king. */
export const pack: readonly CardCode[] = Array.from({ length: 52 }, (_, index) =>
  getIdx16(Math.floor(index / 13), 1 + (index % 13)),
);

export function shuffled(cards: readonly CardCode[], random: () => number): CardCode[] {
  const mixed = [...cards];
  for (let last = mixed.length - 1; last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [mixed[last], mixed[other]] = [mixed[other]!, mixed[last]!];
  }
  return mixed;
}
