import { type Player, perPlayer } from '../players';
import type { Controller } from '../world';

/** How many withdrawals the player has looked at. */
const seenBy = perPlayer(() => ({ withdrawals: 0 }));

export const redDots: Controller = {
  checkRedDot: ({ player }) => counts(player),

  readRedDot({ data, player }) {
    if (data.field === 'withdrawal_status') seenBy(player).withdrawals = player.withdrawals.length;
    return counts(player);
  },
};

const counts = (player: Player) => ({
  code: 1,
  data: {
    withdrawal_status: player.withdrawals.length - seenBy(player).withdrawals,
    kyc_status: 0,
    invite_status: 0,
  },
});
