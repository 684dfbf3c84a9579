import { MoneyType } from '#src/Game/client/global/enum/game/Game';
import { tellBalance } from './news';
import { credit, type Player, perPlayer, type Thousandths } from './players';
import { progressOf } from './progress';
import type { World } from './world';

const { REFERANDEARN_CAN_RECEIVE } = MoneyType;

/** The share of each deposit that the player's inviter gets. */
export const COMMISSION = 0.05;
const GAMES = 5;

/** Who invited the player, and whom the player has invited. */
export const referralOf = perPlayer(() => ({
  inviter: undefined as Player | undefined,
  friends: [] as Player[],
}));

/** Returns false if the player has an inviter already, or if there is no such other player. */
export function bindInviter(player: Player, inviter: Player | undefined): boolean {
  const referral = referralOf(player);
  if (!inviter || inviter === player || referral.inviter) return false;
  referral.inviter = inviter;
  referralOf(inviter).friends.push(player);
  return true;
}

/** Gives the player's inviter a share of a deposit. */
export function shareDeposit(world: World, player: Player, amount: Thousandths): void {
  const { inviter } = referralOf(player);
  if (!inviter) return;
  credit(inviter, REFERANDEARN_CAN_RECEIVE, Math.round(amount * COMMISSION));
  tellBalance(world, inviter);
}

/** What the inviter sees of a friend, who counts after a deposit, a phone number and enough rounds. */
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
