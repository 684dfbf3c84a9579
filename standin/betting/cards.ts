import { type CardCode, getIdx16 } from '#src/Game/client/global/cards';
import type { Random } from './rules';

const pack = Array.from({ length: 52 }, (_, index) => getIdx16(Math.floor(index / 13), 1 + (index % 13)));

export function shuffledPack(random: Random): CardCode[] {
  const cards = [...pack];
  for (let at = cards.length - 1; at > 0; at--) {
    const other = Math.floor(random() * (at + 1));
    [cards[at], cards[other]] = [cards[other] ?? 0, cards[at] ?? 0];
  }
  return cards;
}
