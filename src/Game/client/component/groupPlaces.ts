import type { CardCode } from '#src/Game/client/global/cards';
import { CARD_SHOW_WIDTH, GROUP_DEFAULT_WIDTH } from '#src/Game/client/global/enum/game/Const';
import type { GroupType } from '#src/Game/client/global/enum/game/Game';
import * as melds from '#src/Game/client/global/melds';

type Groups = readonly (readonly CardCode[])[];

export interface GroupPlace {
  readonly type: GroupType;
  readonly score: number;
  /** The middle of the group. Groups stand edge to edge, beginning at 0. */
  readonly x: number;
  readonly width: number;
  readonly cards: readonly { readonly card: CardCode; readonly x: number }[];
}

/** A hand laid out in groups. */
export interface HandPlaces {
  readonly groups: readonly GroupPlace[];
  readonly width: number;
  readonly hasPureSequence: boolean;
}

/** The visible width of a card that the next one covers, and the width of a group with a single card. */
export interface Figures {
  readonly step: number;
  readonly alone: number;
}
/** What groups are, and what they cost. */
type MeldRules = Pick<typeof melds, 'getGroupType' | 'getPokerHands' | 'getScore'>;
const wide: Figures = { step: CARD_SHOW_WIDTH, alone: GROUP_DEFAULT_WIDTH };

/** Lays a hand out in groups, as on a wide screen unless other figures are given, and at this scale. */
export function placeGroups(
  hand: Groups,
  wild: CardCode,
  handSize: number,
  scale = 1,
  figures = wide,
  { getGroupType, getPokerHands, getScore }: MeldRules = melds,
): HandPlaces {
  const [step, alone] = [figures.step * scale, figures.alone * scale];
  const { hasPureSequence, sequCount } = getPokerHands(hand, wild, 0, handSize);
  let left = 0;
  const groups = hand.map((cards): GroupPlace => {
    const start = left;
    const width = (cards.length - 1) * step + alone;
    left += width;
    return {
      type: getGroupType(cards, wild),
      score: getScore(cards, hasPureSequence, sequCount, wild, handSize),
      x: start + width / 2,
      width,
      cards: cards.map((card, i) => ({ card, x: start + alone / 2 + i * step })),
    };
  });
  return { groups, width: left, hasPureSequence };
}
