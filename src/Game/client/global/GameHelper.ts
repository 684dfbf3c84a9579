export * as Countdown from './Countdown';
export * as GroupHelper from './GroupHelper';
