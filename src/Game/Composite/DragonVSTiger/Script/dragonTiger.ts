import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { openScreen } from '#src/Game/client/logic/ui/Lobby/opening';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import type { BettingGame } from '../../Common/Utils/BettingGame';
import { PlayMethod } from '../../Common/Utils/CompositeConst';
import { areasOf, coinsFor, headOf, onAreas } from '../../Common/Utils/layout';
import { DTProxy } from './DTProxy';

const method = PlayMethod.DragonVSTiger;
const bundle = BundleConfig.DTGame;

export const dragonTiger: BettingGame = {
  method,
  proxy: DTProxy,
  // the free room has small chips
  coinage: coinsFor({ 1: 1, 2: 1, 3: 1, 10: 2, 50: 5, 100: 6, 200: 7, 1000: 9, 5000: 12 }),
  ...onAreas(areasOf(method)),
  headOf,
  effects: ['composite/dt_'],
  rules: { path: UIPath.DTHelp, bundle },
  history: { path: UIPath.DTRecord, bundle },
  shop: 'DragonVSTiger',
  back() {
    const ui = UIHelper.Instance;
    const open = () => ui.addLayer(UIPath.ChangeTable);
    if (!ui.uiLayer?.child('ChangeTable')) openScreen(UIPath.ChangeTable, open);
  },
};
