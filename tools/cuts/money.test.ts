import { expect, test } from 'vitest';
import { ANSWERS, money, tryAnswer } from './money';
import { useHands } from './testing';

const hands = useHands();

// `tools/cuts.ts` tries each of them with every answer
const cases = Object.entries(money).map(
  ([name, purchase], i) => [name, ANSWERS[i % ANSWERS.length] ?? 'lost', purchase] as const,
);
test.each(cases)(
  '"%s", tapped three times and with its answer %s, is done once and told',
  async (_, answer, purchase) => {
    expect(await tryAnswer(hands(), purchase, answer)).toEqual([]);
  },
);
