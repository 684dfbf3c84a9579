import { RANGES } from '#src/Game/Composite/AndarBahar/Script/ranges';
import { type CardCode, getFigure } from '#src/Game/client/global/cards';
import { pack, shuffled } from '../cards';
import { type BettingGame, printed, type Random } from './rules';

const ANDAR = 0;
const BAHAR = 1;
const sides = [{ x: 1.9 }, { x: 2 }];
const ranges = RANGES.map(([min, max], index) => {
  const x = [3.5, 4.5, 5.5, 4.5, 15, 25, 50, 120][index];
  return { x, min, max };
});

/** Seconds from the last card until the last coin has arrived. */
const SETTLING = 5.7;

export const andarBahar: BettingGame = {
  options: [...sides, ...ranges],
  chips: [10, 50, 200, 1000, 5000],
  seats: 6,
  dealing: 1.8,
  clearing: 2.6,
  play(random) {
    const { open, cards } = deal(random);
    const range = RANGES.findIndex(([min, max]) => cards.length >= min && cards.length <= max);
    const win = [sideOf(cards.length), sides.length + range];
    return {
      deal: [open],
      shows: [{ cards, lasts: cards.length * 0.25 + SETTLING }],
      win,
      more: { show_card_index: 0 },
      row: { d: [cards.length], w: win },
      rateOf: printed(andarBahar.options, win),
    };
  },
};

/** Each side gets one card first; before the other cards come, everybody may bet again. */
export const traditionalAndarBahar: BettingGame = {
  options: sides,
  chips: [1, 2, 4, 8, 16, 32],
  seats: 4,
  betsOnce: true,
  dealing: 1.6,
  clearing: 1,
  play(random) {
    const { open, cards } = deal(random);
    const phases = [cards.slice(0, 2), cards.slice(2)].filter((phase) => phase.length > 0);
    const win = [sideOf(cards.length)];
    return {
      deal: [open],
      shows: phases.map((phase, index) => ({
        cards: phases.slice(0, index + 1),
        lasts: phase.length * 0.5 + (index < phases.length - 1 ? 0.5 : 5.2),
      })),
      win,
      more: { show_card_index: 0 },
      row: { d: [phases.at(-1)?.length], w: win },
      rateOf: printed(sides, win),
    };
  },
};

/** Deals to both sides in turn, until one gets a card of the same rank as the open one. */
function deal(random: Random): { open: CardCode; cards: readonly CardCode[] } {
  const [open = 0, ...rest] = shuffled(pack, random);
  const match = rest.findIndex((card) => getFigure(card) === getFigure(open));
  return { open, cards: rest.slice(0, match + 1) };
}

const sideOf = (count: number) => (count % 2 === 1 ? ANDAR : BAHAR);
