import { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { user } from '#src/Game/client/model/user';
import type { BettingGame } from '../../Common/Utils/BettingGame';
import { PlayMethod, TRADITION_PLAYER_SELF, TraditionHeadPosition } from '../../Common/Utils/CompositeConst';
import { gold, valueChips } from '../../Common/Utils/coinage';
import { type Area, onAreas } from '../../Common/Utils/layout';
import { TraditionABModel } from './TraditionABModel';
import { TraditionABProxy } from './TraditionABProxy';
import { BetStatus } from './TraditionABStruct';

const bundle = BundleConfig.TraditionAndarBahar;

/** The values of the chips that have a picture, in units. */
export const CHIPS: readonly number[] = [
  1, 2, 4, 5, 8, 10, 16, 20, 32, 40, 64, 80, 128, 160, 256, 320, 512, 640, 1280, 2560,
];

/** Indices of `TraditionHeadPosition`, after the four seats: the player's own, and the edge of the table. */
const OWN = 4;
const NOBODY = 5;

/** Coins land beside the cards. */
const coinAreas: readonly Area[] = [
  { x: -306, y: -1, width: 258, height: 154 },
  { x: 306, y: -1, width: 258, height: 154 },
];

export const traditionAB: BettingGame = {
  method: PlayMethod.TraditionAndarBahar,
  proxy: TraditionABProxy,
  coinage: gold(
    (chip) => Math.log2(chip) + 1,
    () => TraditionABModel.Instance.chips,
  ),
  ...onAreas(coinAreas),
  headOf(seat) {
    const entry = seat === TRADITION_PLAYER_SELF ? OWN : seat < OWN ? seat : NOBODY;
    return TraditionHeadPosition[entry] ?? { x: 0, y: 0 };
  },
  hasBet: () => TraditionABModel.Instance.getUserData(user.uid)?.bet_status === BetStatus.BETTED,
  chipsTogether: true,
  effects: [],
  rules: { path: UIPath.TraditionABHelp, bundle },
  history: { path: UIPath.TraditionABRecord, bundle },
  shop: 'TraditionAndarBahar',
};

/** For tables that show chips instead of coins. */
export const traditionChips = valueChips(() => CHIPS);
