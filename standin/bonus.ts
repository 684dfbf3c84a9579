import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { RUMMY, TEEN_PATTI } from '#src/Game/client/global/games';
import { COLLECTED, reward, spend } from './console/rewards';
import { inPaise, type Player, type Thousandths } from './players';
import type { World } from './world';

const games = [...RUMMY, ...TEEN_PATTI];
/** The share of a loss that comes back out of the bonus. */
const PART = 0.1;

/** Turns a part of the bonus into cash after a lost round of rummy or Teen Patti. */
export function turnBonus(world: World, player: Player, cls: number, loss: Thousandths): void {
  const bonus = player.wallet.get(MoneyType.BONUS) ?? 0;
  const turned = games.includes(cls) ? Math.min(bonus, inPaise(loss * PART)) : 0;
  if (turned <= 0) return;
  spend(world, player, 'Bonus turned into cash', MoneyType.BONUS, turned);
  reward(world, player, COLLECTED, [[MoneyType.CASH, turned]]);
}
