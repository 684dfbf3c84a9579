import { balancesInUnits } from '../players';
import type { Controller } from '../world';

export const Wallet: Controller = {
  get_user_wallet: ({ player }) => balancesInUnits(player),
};
