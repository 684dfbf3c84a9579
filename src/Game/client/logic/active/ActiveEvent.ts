export const BrokeEvent = {
  BROKE_GET_BROKE_DATA: 'BROKE_GET_BROKE_DATA',
} as const;
export type BrokeEvent = (typeof BrokeEvent)[keyof typeof BrokeEvent];

export const DailyRechargeEvent = {
  DAILY_RECHARGE_PAY_CLICK: 'DAILY_RECHARGE_PAY_CLICK',
} as const;
export type DailyRechargeEvent = (typeof DailyRechargeEvent)[keyof typeof DailyRechargeEvent];
