/** The phases of a game at the offline table of Ludo. */
export const RoomState = { Start: 0, Wait: 1, Dice: 2, Forward: 3, GameOver: 4 } as const;
export type RoomState = (typeof RoomState)[keyof typeof RoomState];

/** Where a token is: in its yard, on its way, or at the goal. */
export const PlayerState = { Start: 0, Way: 1, End: 2 } as const;
export type PlayerState = (typeof PlayerState)[keyof typeof PlayerState];
