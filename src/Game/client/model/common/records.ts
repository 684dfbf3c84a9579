export * from './configuration';
export * from './discards';
export * from './offers';
export * from './refer';
export * from './room';
export { ScoreBoardData, ScoreItemData } from './scores';
export { AllUserData, DeclearData, type KickList, type Seat } from './seats';
export * from './wallet';
