import { type CardCode, checkWild } from '#src/Game/client/global/cards';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import type { Slot } from './handEdits';

/** Cards in a hand after a draw, for the games in which the number has to be right. */
const FULL: Readonly<Partial<Record<number, number>>> = {
  [PlayType.RUMMY_POINTS]: 14,
  [PlayType.RUMMY_TENCARD]: 11,
};
/** A run or a set with this many cards can spare one. */
const SPARES = 4;

/** The card with which this hand could finish, or null. `scores`: what each group costs. */
export function findFinishCard(
  hand: readonly (readonly CardCode[])[],
  scores: readonly number[],
  wild: CardCode,
  cls: number | undefined,
): Slot | null {
  const full = FULL[cls ?? 0];
  if (full && hand.flat().length !== full) return null;
  const costly = scores.filter((score) => score !== 0).length;
  if (costly > 1) return null;
  return costly === 0 ? spareCard(hand, wild) : lonelyCard(hand, wild);
}

function spareCard(hand: readonly (readonly CardCode[])[], wild: CardCode): Slot | null {
  for (const [group, cards] of hand.entries()) {
    const natural = cards.filter((card) => !checkWild(card, wild));
    if (cards.length >= SPARES && natural.length > 0) {
      return { group, index: cards.indexOf(Math.min(...natural)) };
    }
  }
  return null;
}

function lonelyCard(hand: readonly (readonly CardCode[])[], wild: CardCode): Slot | null {
  const group = hand.findLastIndex(
    ([card, ...others]) => card !== undefined && !others.length && !checkWild(card, wild),
  );
  return group < 0 ? null : { group, index: 0 };
}
