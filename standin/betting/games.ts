import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { andarBahar, traditionalAndarBahar } from './andarBahar';
import { luckyDice, sevenUpDown } from './dice';
import { dragonTiger, teenPattiWar } from './hands';
import type { BettingGame } from './rules';

export const games: ReadonlyMap<PlayType, BettingGame> = new Map([
  [PlayType.GAME_ANDARBAHAR, andarBahar],
  [PlayType.GAME_TRADITION_AB, traditionalAndarBahar],
  [PlayType.GAME_LUCKYDICE, luckyDice],
  [PlayType.GAME_7UP7DOWN, sevenUpDown],
  [PlayType.GAME_DRAGON_VS_TIGER, dragonTiger],
  [PlayType.GAME_TEEN_PATTI_WAR, teenPattiWar],
]);
