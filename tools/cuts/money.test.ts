import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Hands } from './driver';
import { openHands } from './headless';
import { ANSWERS, money, tryAnswer } from './money';

let hands: Hands;

beforeEach(async () => {
  for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockReturnValue();
  hands = await openHands();
});
afterEach(() => hands.close());

// `tools/cuts.ts` tries each of them with every answer
const cases = Object.entries(money).map(
  ([name, purchase], i) => [name, ANSWERS[i % ANSWERS.length] ?? 'lost', purchase] as const,
);
test.each(cases)(
  '"%s", tapped three times and with its answer %s, is done once and told',
  async (_, answer, purchase) => {
    expect(await tryAnswer(hands, purchase, answer)).toEqual([]);
  },
);
