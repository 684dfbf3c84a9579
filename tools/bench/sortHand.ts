import type { Milliseconds } from '#engine';
import { isJoker } from '#src/Game/client/global/cards';
import { sortHand } from '#src/Game/client/logic/game/sort/sortHand';
import { seeded } from '../../src/headless/ports';
import { deal } from '../../standin/rummy/cards';

const HANDS = 10_000;
const RULES = { maxScore: 80, handSize: 13 };

/** The median time that sorting a freshly dealt hand takes. */
export function sortTime(): Milliseconds {
  const random = seeded(1);
  const times = Array.from({ length: HANDS }, () => {
    const { hands, cut } = deal([1], RULES.handSize, random);
    const hand = [...hands.values()];
    const begun = performance.now();
    sortHand(hand, isJoker(cut) ? 1 : cut, RULES);
    return performance.now() - begun;
  });
  return times.sort((a, b) => a - b)[HANDS >> 1] ?? 0;
}
