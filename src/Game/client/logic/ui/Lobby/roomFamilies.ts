import { GameType, PlayType } from '../../../global/enum/game/Game';

/** What the room list shows for a family of games; headings and titles are text ids. */
export interface Family {
  readonly title: string;
  /** Shown until the player chooses. */
  readonly first: PlayType;
  readonly hasPractice?: true;
  /** The name of its toggle. */
  readonly toggle: string;
  readonly headings: {
    readonly GameType: string;
    readonly PointValue: string;
    readonly PotLimit: string;
    readonly MaxPlayer?: string;
  };
}

const teenPatti = {
  GameType: 'ROOMS_BOOT',
  PointValue: 'ROOMS_ENTRY_LIMIT',
  PotLimit: 'ROOMS_ONLINE',
};
const ludo = { GameType: 'ROOMS_ROOM', PointValue: 'ROOMS_ENTRANCE', PotLimit: 'ROOMS_MIN_LIMIT' };

export const FAMILIES: Readonly<Partial<Record<GameType, Family>>> = {
  [GameType.Rummy]: {
    title: 'GAME_RUMMY',
    first: PlayType.RUMMY_POINTS,
    hasPractice: true,
    toggle: 'Rummy',
    headings: {
      GameType: 'ROOMS_GAME_TYPE',
      PointValue: 'TABLE_POINT_VALUE',
      PotLimit: 'DT_ME',
      MaxPlayer: 'DT_MP',
    },
  },
  [GameType.TeenPatti]: {
    title: 'GAME_3PATTI',
    first: PlayType.TP_3PATTI,
    toggle: '3Patti',
    headings: teenPatti,
  },
  [GameType.Game_joker]: {
    title: 'GAME_JOKER',
    first: PlayType.TP_JOKER,
    toggle: 'Joker',
    headings: teenPatti,
  },
  [GameType.Game_Tradition_AB]: {
    title: 'GAME_TRADITION_AB',
    first: PlayType.GAME_TRADITION_AB,
    toggle: 'TraditionAB',
    headings: { GameType: 'ROOMS_ROOM', PointValue: 'ROOMS_BET_LIMIT', PotLimit: 'ROOMS_ROUND_LIMIT' },
  },
  [GameType.Game_LuDo]: {
    title: 'GAME_LUDO',
    first: PlayType.LUDO_GAME,
    hasPractice: true,
    toggle: 'Ludo',
    headings: ludo,
  },
  [GameType.Game_LuDo_Fast]: {
    title: 'GAME_LUDO',
    first: PlayType.LUDO_GAME_FAST,
    hasPractice: true,
    toggle: 'Ludo',
    headings: ludo,
  },
};

/** What the toggles of the play types say. */
export const PLAY_TITLES: Readonly<Partial<Record<number, string>>> = {
  [PlayType.RUMMY_POINTS]: 'DT_POINT',
  [PlayType.RUMMY_TENCARD]: 'POI_CAR',
  [PlayType.RUMMY_POOL]: 'POO_POO',
  [PlayType.RUMMY_DEALS]: 'POO_DEA',
  [PlayType.TP_3PATTI]: 'PLAY_TIP_3PATTI_TITLE',
  [PlayType.TP_AK47]: 'PLAY_NAME_AK47',
  [PlayType.TP_JOKER]: 'END_JOKER',
  [PlayType.LUDO_GAME]: 'ROOMS_CLASSIC',
  [PlayType.LUDO_GAME_FAST]: 'ROOMS_FAST',
};
