import { GameType, PlayType } from '../../../global/enum/game/Game';

/** What the room list shows for a family of games; headings and titles are text ids. */
export interface Family {
  readonly title: string;
  /** Shown until the player chooses. */
  readonly first: PlayType;
  /** The play types that the player can choose from. */
  readonly types?: readonly PlayType[];
  readonly hasPractice?: true;
  /** The name of its toggle. */
  readonly toggle: string;
  /** On the toggle. Of two families that share a toggle, only the one that it opens has a picture. */
  readonly picture?: string;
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
    types: [PlayType.RUMMY_POINTS, PlayType.RUMMY_POOL, PlayType.RUMMY_DEALS, PlayType.RUMMY_TENCARD],
    hasPractice: true,
    toggle: 'Rummy',
    picture: 'rummy',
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
    types: [PlayType.TP_3PATTI, PlayType.TP_AK47, PlayType.TP_JOKER],
    toggle: '3Patti',
    picture: 'patti',
    headings: teenPatti,
  },
  [GameType.Game_joker]: {
    title: 'GAME_JOKER',
    first: PlayType.TP_JOKER,
    toggle: 'Joker',
    picture: 'joker',
    headings: teenPatti,
  },
  [GameType.Game_Tradition_AB]: {
    title: 'GAME_TRADITION_AB',
    first: PlayType.GAME_TRADITION_AB,
    toggle: 'TraditionAB',
    picture: 'tradition',
    headings: { GameType: 'ROOMS_ROOM', PointValue: 'ROOMS_BET_LIMIT', PotLimit: 'ROOMS_ROUND_LIMIT' },
  },
  [GameType.Game_LuDo]: {
    title: 'GAME_LUDO',
    first: PlayType.LUDO_GAME,
    types: [PlayType.LUDO_GAME],
    hasPractice: true,
    toggle: 'Ludo',
    headings: ludo,
  },
  [GameType.Game_LuDo_Fast]: {
    title: 'GAME_LUDO',
    first: PlayType.LUDO_GAME_FAST,
    types: [PlayType.LUDO_GAME_FAST],
    hasPractice: true,
    toggle: 'Ludo',
    picture: 'ludo',
    headings: ludo,
  },
};
