import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { tellBalance } from './news';
import { credit, type Player, perPlayer, type Thousandths } from './players';
import { progressOf } from './progress';
import type { World } from './world';

const { REFERANDEARN_CAN_RECEIVE } = MoneyType;

/** Of each deposit of a friend. */
export const COMMISSION = 0.05;
const GAMES = 5;

/** Who invited the player, and whom the player has invited. */
export const referralOf = perPlayer(() => ({
  inviter: undefined as Player | undefined,
  friends: [] as Player[],
}));

/** False: there is an inviter already, or no such player. */
export function bindInviter(player: Player, inviter: Player | undefined): boolean {
  const referral = referralOf(player);
  if (!inviter || inviter === player || referral.inviter) return false;
  referral.inviter = inviter;
  referralOf(inviter).friends.push(player);
  return true;
}

/** The inviter has a share in what a friend deposits. */
export function shareDeposit(world: World, player: Player, amount: Thousandths): void {
  const { inviter } = referralOf(player);
  if (!inviter) return;
  credit(inviter, REFERANDEARN_CAN_RECEIVE, Math.round(amount * COMMISSION));
  tellBalance(world, inviter);
}

/** A friend counts once all is done. */
export function memberOf(friend: Player) {
  const { deposits, rounds } = progressOf(friend, { since: 0 });
  const isDone = deposits > 0 && friend.phone !== '' && rounds >= GAMES;
  return {
    user_name: friend.name,
    bind_status: isDone ? 1 : 2,
    team_count: referralOf(friend).friends.length,
    charge_status: deposits > 0,
    bind_phone: friend.phone !== '',
    game_count: Math.min(rounds, GAMES),
  };
}
