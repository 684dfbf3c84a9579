import { UIPath } from '#src/Game/client/global/enum/game/Const';
import type { BettingGame } from '../../Common/Utils/BettingGame';
import { PlayMethod } from '../../Common/Utils/CompositeConst';
import { areasOf, headOf, onAreas, usualCoins } from '../../Common/Utils/layout';
import { SUDProxy } from './SUDProxy';

const method = PlayMethod.SevenUpDown;

export const sevenUpDown: BettingGame = {
  method,
  proxy: SUDProxy,
  coinage: usualCoins,
  ...onAreas(areasOf(method)),
  headOf,
  effects: ['composite/sud_'],
  rules: { path: UIPath.SUDHelp },
  history: { path: UIPath.SUDRecord },
  shop: 'SevenUpDown',
};
