import { type BettingGame, printed, type Random } from './rules';

const FACES = [0, 1, 2, 3, 4, 5];
/** What an area pays, by the number of dice that show its face. */
const byCount = [0, 0, 3, 5, 10, 20, 100];

export const luckyDice: BettingGame = {
  options: FACES.map(() => ({ ...byCount })),
  chips: [10, 50, 200, 1000, 5000],
  seats: 6,
  dealing: 1.2,
  clearing: 1,
  play(random) {
    const cards = FACES.map(() => roll(random));
    const rateOf = (area: number) => byCount[cards.filter((face) => face === area).length] ?? 0;
    const win = FACES.filter((face) => rateOf(face) > 0);
    return { deal: [], shows: [{ cards, lasts: 10.5 }], win, row: { d: cards }, rateOf };
  },
};

const GOLD_CHANCE = 0.12;
/** A gold round pays more than is printed. */
const goldRates = [2.5, 3, 5, 10];

export const sevenUpDown: BettingGame = {
  options: [{ x: 2 }, { x: 5 }, { x: 2 }],
  chips: [10, 50, 200, 1000, 5000],
  seats: 6,
  dealing: 1.2,
  clearing: 1,
  play(random) {
    const cards = [roll(random), roll(random)];
    const sum = cards.reduce((total, face) => total + face + 1, 0);
    const area = 1 + Math.sign(sum - 7);
    const win = [area];
    const rateOf = printed(sevenUpDown.options, win);
    const higher = goldRates.filter((rate) => rate > rateOf(area));
    const gold = random() < GOLD_CHANCE ? (higher[Math.floor(random() * higher.length)] ?? 1) : 1;
    return {
      deal: [],
      shows: [{ cards, lasts: gold > 1 ? 13 : 10 }],
      win,
      more: { gold },
      row: { d: cards, w: win, g: gold },
      rateOf: (bet) => (gold > 1 && bet === area ? gold : rateOf(bet)),
    };
  },
};

const roll = (random: Random) => Math.floor(random() * FACES.length);
