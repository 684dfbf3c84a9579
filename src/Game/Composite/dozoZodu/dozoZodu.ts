import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { TeenPattiCardType } from '#src/Game/client/teenpatti/model/TeenPattiCheckTools';
import type { FastGame } from '../FastRoom/FastGame';
import { bigWin, ownBet } from '../FastRoom/recordLists';
import { DozoZoduModel } from './DozoZoduModel';
import { DozoZoduProxy } from './DozoZoduProxy';
import type { HistoryData, JackPotRecord } from './DozoZoduStruct';

const bundle = BundleConfig.DozoZodu;
const { HighCard, HighCardA, Pair, Color, Sequence, PureSequence, Trail } = TeenPattiCardType;

/** The hands to bet on, in the order of their areas. */
export const hands = [HighCard, Pair, Color, Sequence, PureSequence, Trail];

/** The colour of each hand's area and beads. */
export const toneOf: Readonly<Record<TeenPattiCardType, string>> = {
  [HighCard]: 'blue',
  [HighCardA]: 'blue',
  [Pair]: 'teal',
  [Color]: 'violet',
  [Sequence]: 'green',
  [PureSequence]: 'orange',
  [Trail]: 'red',
};

export const dozoZodu: FastGame<HistoryData> = {
  get model() {
    return DozoZoduModel.Instance;
  },
  get proxy() {
    return DozoZoduProxy.Instance;
  },
  lookOf: (round) => ({ ground: `fast/bead-${toneOf[round.cardType]}`, points: round.getTypeString() }),
  counts() {
    const { high, pair, color, seq, pure, set } = DozoZoduModel.Instance.declearHistory.getWinCount();
    return [high, pair, color, seq, pure, set];
  },
  lists: [
    {
      rows: () => DozoZoduModel.Instance.user_record.map(ownBet),
      more: () => DozoZoduProxy.Instance.sendUserRecord(),
    },
    {
      rows: () => DozoZoduModel.Instance.big_winner_record.map(bigWin),
      more: () => DozoZoduProxy.Instance.sendWinnerRecord(),
    },
    {
      rows: () => DozoZoduModel.Instance.jackpot_record.map(jackpot),
      more: () => DozoZoduProxy.Instance.sendJackPotRecord(),
    },
  ],
  window: { path: UIPath.DozoZodu, bundle },
  rules: { path: UIPath.DozoZoduHelp, bundle },
  history: { path: UIPath.DozoZoduRecordAlert, bundle },
};

function jackpot({ time, show_card: cards, winner, win_fee: win }: JackPotRecord) {
  const who = LanguageModel.getString('FAST_PLAYERS', { player: winner });
  return { time, cards, who, win };
}
