import type { CardCode } from '#src/Game/client/global/cards';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { checkCompare } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { pack, shuffled } from '../cards';
import type { RoomType } from '../catalogue';

export const HAND = 3;

/** Hands by player; those that were ordered are dealt as they are. */
export function deal(
  uids: readonly number[],
  { cls }: RoomType,
  random: () => number,
  wanted: ReadonlyMap<number, readonly CardCode[]>,
): ReadonlyMap<number, readonly CardCode[]> {
  const taken = new Set([...wanted.values()].flat());
  const left = shuffled(pack, random).filter((card) => !taken.has(card));
  const next = () => {
    const hand = left.splice(0, HAND);
    return cls === PlayType.TP_JOKER ? withJoker(hand) : hand;
  };
  return new Map(uids.map((uid) => [uid, wanted.get(uid) ?? next()]));
}

/** The last card is wild: it is sent as the card that makes the best hand. */
function withJoker(hand: readonly CardCode[]): readonly CardCode[] {
  const own = hand.slice(0, HAND - 1);
  const hands = pack.filter((card) => !own.includes(card)).map((card) => [...own, card]);
  return hands.reduce((best, other) => (checkCompare(other, best) ? other : best));
}
