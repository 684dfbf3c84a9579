import { BundleConfig, SoundPath, UIPath } from '#src/Game/client/global/enum/game/Const';
import type { BettingGame } from '../../Common/Utils/BettingGame';
import { PlayMethod, TpWarHeadPositions } from '../../Common/Utils/CompositeConst';
import { usualCoins } from '../../Common/Utils/layout';
import { onZones } from './areas';
import { TpWarProxy } from './TpWarProxy';

const bundle = BundleConfig.TpwarGame;

export const teenPattiWar: BettingGame = {
  method: PlayMethod.TeenPattiWar,
  proxy: TpWarProxy,
  coinage: usualCoins,
  ...onZones,
  headOf: (seat) => TpWarHeadPositions[seat] ?? { x: 0, y: 0 },
  isCalm: true,
  depositFirst: true,
  fanfare: SoundPath.tp_war_win,
  effects: ['tpWar/'],
  rules: { path: UIPath.TpWarHelp, bundle },
  history: { path: UIPath.TpWarRecord, bundle },
  shop: null,
};
/** The window with the other tables to which the player can switch. */
export const otherTables = { path: UIPath.TpWarChangeTable, bundle };
