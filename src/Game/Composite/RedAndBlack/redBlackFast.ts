import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import type { FastGame } from '../FastRoom/FastGame';
import { bigWin, ownBet } from '../FastRoom/recordLists';
import { RBFastModel } from './RBFastModel';
import { RBFastProxy } from './RBFastProxy';
import type { HistoryData } from './RBFastStruct';

const bundle = BundleConfig.RBFast;
/** The letters of the suits, by suit number. */
const suits = ['D', 'C', 'H', 'S'];
const isRed = (suit: string) => suit === 'D' || suit === 'H';

export const redBlackFast: FastGame<HistoryData> = {
  get model() {
    return RBFastModel.Instance;
  },
  get proxy() {
    return RBFastProxy.Instance;
  },
  lookOf(round) {
    const suit = suits[round.getPartten()] ?? '';
    if (round.isJoker()) return { ground: 'fast/bead-orange', points: '', suit: 'card/wild' };
    return {
      ground: isRed(suit) ? 'fast/bead-red' : 'fast/bead-black',
      points: round.getFigureString(),
      suit: `card/suit-${suit}`,
    };
  },
  counts() {
    const { red, joker, black } = RBFastModel.Instance.declearHistory.getWinCount();
    return [red, joker, black];
  },
  lists: [
    {
      rows: () => RBFastModel.Instance.user_record.map(ownBet),
      more: () => RBFastProxy.Instance.sendUserRecord(),
    },
    {
      rows: () => RBFastModel.Instance.big_winner_record.map(bigWin),
      more: () => RBFastProxy.Instance.sendWinnerRecord(),
    },
  ],
  window: { path: UIPath.RBFast, bundle },
  rules: { path: UIPath.RBFastHelp, bundle },
  history: { path: UIPath.RBFastRecordAlert, bundle },
};
