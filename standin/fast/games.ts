import { getFigure, getPattern, isJoker } from '#src/Game/client/global/cards';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { checkCardType, TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import { printed, type Random, type Round } from '../betting/rules';
import { pack, shuffled } from '../cards';
import type { Fields } from '../wire';

/** The rules of one fast room. */
export interface FastGame {
  /** The areas to bet on, as the client is told of them. */
  readonly options: readonly Fields[];
  /** How many cards a round shows. */
  readonly cards: number;
  winsOf(cards: readonly number[]): readonly number[];
  /** Whether three equal cards also win a pool that grows with the stakes. */
  readonly hasJackpot?: boolean;
}

const JOKER = 66;

/** Red, joker, black; heart, diamond, spade, club; and three ranges of figures. */
const redBlack: FastGame = {
  options: [1.9, 25, 1.9, 3.8, 3.8, 3.8, 3.8, 2.1, 3.2, 4.3].map((x) => ({ x })),
  cards: 1,
  winsOf([card = 0]) {
    if (isJoker(card)) return [1];
    const suit = [4, 6, 3, 5][getPattern(card)] ?? 0;
    const figure = getFigure(card);
    const range = [6, 10].findIndex((last) => figure <= last);
    return [suit < 5 ? 0 : 2, suit, range < 0 ? 9 : 7 + range];
  },
};

const { HighCard, HighCardA, Pair, Color, Sequence, PureSequence, Trail } = TeenPattiCardType;
const areaOfHand: Readonly<Record<TeenPattiCardType, number>> = {
  [HighCard]: 0,
  [HighCardA]: 0,
  [Pair]: 1,
  [Color]: 2,
  [Sequence]: 3,
  [PureSequence]: 4,
  [Trail]: 5,
};

const dozoZodu: FastGame = {
  options: [1.2, 5, 18, 28, 300, 200].map((x) => ({ x })),
  cards: 3,
  winsOf: (cards) => [areaOfHand[checkCardType(cards)]],
  hasJackpot: true,
};

export const fastGames: ReadonlyMap<PlayType, FastGame> = new Map([
  [PlayType.GAME_RB_FAST, redBlack],
  [PlayType.GAME_LOTO_FAST, dozoZodu],
]);

export function draw({ cards }: FastGame, random: Random): number[] {
  const mixed = shuffled(pack, random);
  // one card of 27 is a joker
  if (cards === 1 && random() < 1 / 27) return [JOKER];
  return mixed.slice(0, cards);
}

export function roundOf(game: FastGame, cards: readonly number[]): Pick<Round, 'win' | 'row' | 'rateOf'> {
  const win = game.winsOf(cards);
  return { win, row: { d: cards }, rateOf: printed(game.options, win) };
}
