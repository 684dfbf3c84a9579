import { onRestart } from '#engine';
import { GameConfig } from '#src/GameConfig';
import { type Sent, toInteger, toList, toRecord } from '../../../model/common/record';
import { user } from '../../../model/user';
import { getAction, moveMoney } from '../../../model/wallet/service';

// A part of what a player has lost on one day comes back on the next.

const SUCCESS = 200;
/** Yesterday's part waits. */
const CLAIMABLE = 2;

interface CashBackState {
  /** As the service sends it; the amount in thousandths. */
  CashBackLoseData: Sent;
  /** What comes back from which loss on, in the order to show. */
  ConfigArr: readonly unknown[];
}
const start: CashBackState = {
  CashBackLoseData: { status: 0, uid: '', source: '', return_amount: 0, count_down: 0 },
  ConfigArr: [],
};
export const state: CashBackState = { ...start };
onRestart(() => Object.assign(state, start));

/** Calls back when there is something to show; `answered` hears of every answer, and before. */
export function getLoseReturnData(done?: () => void, answered?: () => void): void {
  getAction('getLoseReturnData', player(), ({ code, data }) => {
    answered?.();
    if (code !== SUCCESS) return;
    const { user_data, config } = toRecord(data);
    state.CashBackLoseData = toRecord(user_data);
    state.ConfigArr = toList(config);
    done?.();
  });
}

/** Claims yesterday's part. */
export function receiveReturnLoseAmount(done?: () => void, refused?: () => void): void {
  moveMoney('receiveReturnLoseAmount', player(), ({ kind }) => {
    if (kind === 'done') done?.();
    else refused?.();
  });
}

export const getRed = (): boolean => toInteger(state.CashBackLoseData.status) === CLAIMABLE;

const player = () => ({ uid: user.uid, source: GameConfig.Channel });
