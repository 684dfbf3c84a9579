import { UIPath } from '#src/Game/client/global/enum/game/Const';
import type { BettingGame } from '../../Common/Utils/BettingGame';
import { ODDS_LUCKYDICE_OFFSET, PlayMethod } from '../../Common/Utils/CompositeConst';
import { areasOf, headOf, onAreas, usualCoins } from '../../Common/Utils/layout';
import { LuckyDiceProxy } from './LuckyDiceProxy';

const method = PlayMethod.LuckyDice;

export const luckyDice: BettingGame = {
  method,
  proxy: LuckyDiceProxy,
  coinage: usualCoins,
  ...onAreas(areasOf(method), ODDS_LUCKYDICE_OFFSET),
  headOf,
  effects: [],
  rules: { path: UIPath.LuckyDiceHelp },
  history: { path: UIPath.LuckyDiceRecord },
  shop: 'LuckyDice',
};
