import type { Player } from '../players';
import type { Controller } from '../world';

/** How many withdrawals the player has looked at. */
const seen = new WeakMap<Player, number>();

export const redDots: Controller = {
  checkRedDot: ({ player }) => counts(player),

  readRedDot({ data, player }) {
    if (data.field === 'withdrawal_status') seen.set(player, player.withdrawals.length);
    return counts(player);
  },
};

const counts = (player: Player) => ({
  code: 1,
  data: {
    withdrawal_status: player.withdrawals.length - (seen.get(player) ?? 0),
    kyc_status: 0,
    invite_status: 0,
  },
});
