import { onRestart, ports } from '#engine';
import { tell } from '../../../fromework/global/event/EventHelper';
import * as Platform from '../../../platform/Platform';
import { WalletEvent } from '../../global/enum/game/Event';
import { C2S } from '../../global/enum/net/C2S';
import { type Sent, toInteger, toNumber, toRecord, toThousandths } from '../common/record';
import { send } from '../requests';
import { user } from '../user';
import { updateWallet, walletData } from '../wallet';
import { ask, moveMoney, type Outcome, player, type Reply } from './service';

/** Gets the answer's `data`, or 0 if the request has failed. */
type Answered = (data: Sent | 0) => void;

let isUnderWay = false;
onRestart(() => {
  isUnderWay = false;
});
/** A withdrawal is unanswered: nobody knows yet whether money has moved. */
export const isWithdrawing = (): boolean => isUnderWay;

/** Where it is stored that the last withdrawal is unanswered, as the player may close the app meanwhile. */
const unclear = (): string => `UnclearWithdrawal${user.uid}`;
/** The last withdrawal had no answer: before another one, the player has to see what became of it. */
export const isBillDue = (): boolean => ports().store.get(unclear()) !== null;
/** Called when the player sees their orders, which tell what became of the last withdrawal. */
export function noteBill(): void {
  if (!isUnderWay) ports().store.remove(unclear());
}

/** Withdraws an amount in units. Until that is answered, nothing else can be withdrawn. */
export function sendWidthdraw(amount: number, answered: (outcome: Outcome) => void): void {
  if (isUnderWay) return;
  isUnderWay = true;
  ports().store.set(unclear(), 'true');
  const order = { ...player(), amount, imei: Platform.getImei() };
  moveMoney('withdlg', order, (outcome) => {
    isUnderWay = false;
    if (outcome.kind !== 'lost') ports().store.remove(unclear());
    tell(WalletEvent.WITHDRAW_APPLY);
    answered(outcome);
  });
}

export function cancelWithdrawal(orderId: string, ended: (isCancelled: boolean) => void): void {
  moveMoney('withdraw/retract', { player_index: user.uid, order_id: orderId }, ({ kind }) =>
    ended(kind === 'done'),
  );
}

/** Asks how often the player has withdrawn today. `answered` isn't called if the service could not say. */
export function sendGetWithdrawCount(answered: (count: number) => void): void {
  ask('getWithNum', player(), (_reply, text) => {
    const count = toInteger(text);
    if (count !== undefined) answered(count);
  });
}

/** `found` is 0 if no bank has this code, and NaN if the service could not say. */
export function sendCheckIFSC(ifsc: string, answered: (found: number) => void): void {
  ask('verifyifscapi', { ifsc, ...player() }, (_reply, text) => answered(Number.parseInt(text, 10)));
}

/** Lets the service remind the player of a withdrawal. */
export function sendSystemTipsWithdraw(): void {
  send(C2S.SERVER_SYSTEM_TIPS_WITHDRAW);
}

/** Asks for the fee of a withdrawal. `onlyForNew`: a player who has deposited before gets 0 at once. */
export function getServiceCharge(answered: Answered, onlyForNew = false): void {
  if (onlyForNew && walletData.is_recharged) {
    answered(0);
    return;
  }
  const take = ({ data: sent }: Reply) => {
    const data = toRecord(sent);
    updateWallet({
      critical_amount: toThousandths(data.critical_amount),
      lt_single_fee: toThousandths(data.lt_single_fee),
      get_fee_percentage: toNumber(data.get_fee_percentage),
      is_recharged: toNumber(data.is_recharged),
    });
    answered(data);
  };
  ask('withdraw/rule', { player_index: user.uid }, take, () => answered(0));
}

/** Asks how much the player may withdraw, and what that amount is made of. */
export function getWithdrawalDetails(answered: Answered): void {
  const take = ({ data: sent }: Reply) => {
    const data = toRecord(sent);
    const details = toRecord(data.withdraw_amount_detail);
    const amount = (index: number) => toThousandths(toRecord(details[index]).amount);
    updateWallet({
      total_bet: amount(1),
      total_withdrawal_amount: amount(2),
      total_rewards_amount: amount(3),
      withdrawa_amount: amount(4),
      remainingwithdraw: amount(5),
    });
    answered(data);
  };
  ask('withdraw/detail', { player_index: user.uid }, take, () => answered(0));
}
