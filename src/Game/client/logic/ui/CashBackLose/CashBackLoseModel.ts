import { onRestart } from '#engine';
import { GameConfig } from '#src/GameConfig';
import {
  caption,
  converted,
  numeric,
  record,
  toNumber,
  toRecord,
  toRecords,
  toUnits,
  units,
  whole,
} from '../../../model/common/record';
import { user } from '../../../model/user';
import { ask, moveMoney, type Reply } from '../../../model/wallet/service';

// A part of what a player has lost on one day comes back on the next.

/** The status while yesterday's part can be claimed. */
const CLAIMABLE = 2;

class CashBack extends record({
  /** 0: today's losses are still counted. */
  status: whole(),
  uid: caption(),
  source: caption(),
  /** Units. */
  return_amount: converted(0, (sent) => toUnits(Math.round(toNumber(sent)))),
  /** Seconds until today's part is known. */
  count_down: numeric(),
}) {}

/** From a loss of `lose_min` units on, `return_rate` percent of it comes back. */
export class CashBackTier extends record({ lose_min: units(), return_rate: numeric() }) {}

interface CashBackState {
  CashBackLoseData: CashBack;
  /** In the order to show. */
  ConfigArr: readonly CashBackTier[];
}
const start: CashBackState = { CashBackLoseData: new CashBack(), ConfigArr: [] };
export const state: CashBackState = { ...start };
onRestart(() => Object.assign(state, start));

/** Calls `answered` on every answer, and then `done` if it was not a refusal. */
export function getLoseReturnData(done?: () => void, answered?: () => void): void {
  const take = ({ data }: Reply) => {
    answered?.();
    const { user_data, config } = toRecord(data);
    state.CashBackLoseData = new CashBack(user_data);
    state.ConfigArr = toRecords(config, CashBackTier);
    done?.();
  };
  ask('getLoseReturnData', player(), take, answered);
}

/** Claims yesterday's part. */
export function receiveReturnLoseAmount(done?: () => void, refused?: () => void): void {
  moveMoney('receiveReturnLoseAmount', player(), ({ kind }) => {
    if (kind === 'done') done?.();
    else refused?.();
  });
}

export const getRed = (): boolean => state.CashBackLoseData.status === CLAIMABLE;

const player = () => ({ uid: user.uid, source: GameConfig.Channel });
