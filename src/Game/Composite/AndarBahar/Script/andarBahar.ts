import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import type { BettingGame } from '../../Common/Utils/BettingGame';
import { PlayMethod } from '../../Common/Utils/CompositeConst';
import { areasOf, headOf, onAreas, usualCoins } from '../../Common/Utils/layout';
import { ABProxy } from './ABProxy';

const method = PlayMethod.AndarBahar;
const bundle = BundleConfig.AndarBahar;

export const andarBahar: BettingGame = {
  method,
  proxy: ABProxy,
  coinage: usualCoins,
  ...onAreas(areasOf(method)),
  headOf,
  effects: [],
  rules: { path: UIPath.ABHelp, bundle },
  history: { path: UIPath.ABRecord, bundle },
  shop: 'AndarBahar',
};
