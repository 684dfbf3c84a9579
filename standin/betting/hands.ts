import { getFigure } from '#src/Game/client/global/cards';
import {
  checkCardType,
  checkCompare,
  TeenPattiCardType,
} from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { pack, shuffled } from '../cards';
import { type BettingGame, printed } from './rules';

const [DRAGON, TIE, TIGER] = [0, 1, 2];

export const dragonTiger: BettingGame = {
  options: [{ x: 2 }, { x: 9 }, { x: 2 }],
  chips: [10, 50, 200, 1000, 5000],
  seats: 6,
  takes: 3,
  dealing: 4.5,
  clearing: 2.2,
  play(random) {
    const cards = shuffled(pack, random).slice(0, 2);
    const [dragon = 0, tiger = 0] = cards.map(getFigure);
    const win = [dragon === tiger ? TIE : dragon > tiger ? DRAGON : TIGER];
    const rateOf = printed(dragonTiger.options, win);
    return { deal: [], shows: [{ cards, lasts: 7.4 }], win, row: { d: cards, w: win }, rateOf };
  },
};

const [KING, QUEEN] = [0, 1];
const SPECIAL = 2;
/** What the special area pays, by the number that `optionOf` gives the winner's hand. */
const specials = [0, 0, 0, 1.5, 2, 3, 15, 25];
const optionOf: Readonly<Partial<Record<TeenPattiCardType, number>>> = {
  [TeenPattiCardType.Pair]: 3,
  [TeenPattiCardType.Color]: 4,
  [TeenPattiCardType.Sequence]: 5,
  [TeenPattiCardType.PureSequence]: 6,
  [TeenPattiCardType.Trail]: 7,
};
const names = ['HIGH', 'HIGH', 'PAIR', 'COLOR', 'SEQ', 'PURE', 'SET'];

export const teenPattiWar: BettingGame = {
  options: [{ x: 1.95 }, { x: 1.95 }, { x: -1 }],
  chips: [10, 50, 200, 1000, 5000],
  seats: 6,
  about: { special_option: specials.map((x) => ({ x })) },
  takes: 6,
  dealing: 2.2,
  clearing: 1,
  play(random) {
    const cards = shuffled(pack, random);
    const hands = [cards.slice(0, 3), cards.slice(3, 6)] as const;
    const winners = [KING, QUEEN].filter((hand) => !checkCompare(hands[1 - hand] ?? [], hands[hand] ?? []));
    const type = checkCardType(hands[winners[0] ?? KING] ?? []);
    const special = optionOf[type];
    const win = special === undefined ? winners : [...winners, special];
    const s_c = names[type];
    const rateOf = printed(teenPattiWar.options, win);
    return {
      deal: [],
      shows: [{ cards: hands.map((hand) => ({ cards: hand })), lasts: 7.4 }],
      win,
      more: { s_c },
      row: { w: win, s: 0, s_c },
      rateOf: (area) => (area === SPECIAL ? (specials[special ?? 0] ?? 0) : rateOf(area)),
    };
  },
};
