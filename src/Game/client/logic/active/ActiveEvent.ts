import type { Common } from '../../model/CommonModel';

export const BrokeEvent = {
  BROKE_GET_BROKE_DATA: 'BROKE_GET_BROKE_DATA',
} as const;
export type BrokeEvent = (typeof BrokeEvent)[keyof typeof BrokeEvent];

export const DailyRechargeEvent = {
  DAILY_RECHARGE_PAY_CLICK: 'DAILY_RECHARGE_PAY_CLICK',
} as const;
export type DailyRechargeEvent = (typeof DailyRechargeEvent)[keyof typeof DailyRechargeEvent];

declare module '#src/Game/fromework/names' {
  interface Details {
    [DailyRechargeEvent.DAILY_RECHARGE_PAY_CLICK]: Common.AddCashData;
  }
}
