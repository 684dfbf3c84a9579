import type { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { tellBalance } from '../news';
import { Booking, credit, type Player, type Thousandths } from '../players';
import type { World } from '../world';

/** How the records call bonus that has become cash. */
export const COLLECTED = 'Bonus claimed';

type Amounts = readonly (readonly [MoneyType, Thousandths])[];

/** Books what the player is given, and tells the client. Returns it in units, for the reward window. */
export function reward(
  world: World,
  player: Player,
  subject: string,
  amounts: Amounts,
  type: Booking = Booking.BONUS,
) {
  const given = book(world, player, subject, amounts, type);
  tellBalance(world, player);
  return given;
}

/** Like `reward`, but in silence: the prize of a wheel must not show before the wheel has stopped. */
export function book(
  { clock }: World,
  player: Player,
  subject: string,
  amounts: Amounts,
  type: Booking = Booking.BONUS,
) {
  const given = amounts.filter(([, amount]) => amount > 0);
  for (const [kind, amount] of given) {
    credit(player, kind, amount);
    player.transactions.push({ type, subject, kind, amount, time: clock.now() });
  }
  return Object.fromEntries(given.map(([kind, amount]) => [kind, amount / 1000]));
}

/** Takes what a purchase costs. */
export function spend(
  { clock }: World,
  player: Player,
  subject: string,
  kind: MoneyType,
  amount: Thousandths,
): void {
  if (amount <= 0) return;
  credit(player, kind, -amount);
  player.transactions.push({ type: Booking.SPENT, subject, kind, amount, time: clock.now() });
}
