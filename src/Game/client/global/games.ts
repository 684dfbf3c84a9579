import type { Gem } from '#kit';
import { BundleConfig, Scene, UIPath } from './enum/game/Const';
import { GameType, PlayType } from './enum/game/Game';

/** The field of `lobby` that holds a room's id. A player can sit in one room of each kind. */
export type RoomField = 'roomID' | 'roomID_ludo' | 'roomIDFast' | 'roomID_slot777';

/** A game's button in the lobby: a lit arch. */
export interface Tile {
  readonly name: string;
  readonly gem: Gem;
  readonly picture: string;
  readonly title: string;
  /** The game can't be played yet, even if the service has rooms for it. */
  readonly isClosed?: boolean;
}

/** All that the client needs to know of a game before it opens; titles are text ids. */
export interface Game {
  readonly cls: PlayType;
  /** The asset bundle in which it lies, if not "resources". */
  readonly bundle?: BundleConfig;
  /** The scene of its table. */
  readonly scene?: Scene;
  /** The prefab of the table, if it isn't part of the scene. */
  readonly table?: UIPath;
  /** For a game without a scene: the prefab of its window, which opens over the lobby and the tables. */
  readonly window?: string;
  /** By default `roomID`. */
  readonly room?: RoomField;
  /** Its button opens this family's list of rooms. */
  readonly family?: GameType;
  /** Its name in the list of rooms. */
  readonly title?: string;
  readonly tile?: Tile;
}

const rummy = { scene: Scene.Game, table: UIPath.TableBoard };
const teenPatti = { scene: Scene.TeenPatti, table: UIPath.TeenPattiGame };
const ludo = { scene: Scene.Ludo, table: UIPath.GameLayer, room: 'roomID_ludo' } as const;

/** In the order of the lobby: rummy's large arch, then pairs from left to right, the upper one first. */
export const games: readonly Game[] = [
  { ...rummy, cls: PlayType.RUMMY_POINTS, family: GameType.Rummy, title: 'DT_POINT' },
  { ...rummy, cls: PlayType.RUMMY_POOL, title: 'POO_POO' },
  { ...rummy, cls: PlayType.RUMMY_TENCARD, title: 'POI_CAR' },
  { ...rummy, cls: PlayType.RUMMY_DEALS, title: 'POO_DEA' },
  {
    ...teenPatti,
    cls: PlayType.TP_3PATTI,
    family: GameType.TeenPatti,
    title: 'PLAY_3PATTI',
    tile: { name: '3Patti', gem: 'ruby', picture: 'patti', title: 'GAME_3PATTI' },
  },
  { cls: PlayType.TP_AK47, family: GameType.TeenPatti, title: 'PLAY_AK47' },
  {
    cls: PlayType.GAME_DRAGON_VS_TIGER,
    bundle: BundleConfig.DTGame,
    scene: Scene.DragonVSTiger,
    tile: { name: 'DragonTiger', gem: 'sapphire', picture: 'dt', title: 'GAME_DT' },
  },
  {
    cls: PlayType.GAME_BLAST_SPACE,
    bundle: BundleConfig.BlashSpace,
    scene: Scene.BlastSpace,
    tile: { name: 'RedBlack', gem: 'amethyst', picture: 'blast', title: 'GAME_BLAST' },
  },
  {
    ...ludo,
    cls: PlayType.LUDO_GAME_FAST,
    family: GameType.Game_LuDo_Fast,
    title: 'ROOMS_FAST',
    tile: { name: 'Ludo', gem: 'turquoise', picture: 'ludo', title: 'GAME_LUDO' },
  },
  { ...ludo, cls: PlayType.LUDO_GAME, family: GameType.Game_LuDo, title: 'ROOMS_CLASSIC' },
  {
    cls: PlayType.GAME_ANDARBAHAR,
    bundle: BundleConfig.AndarBahar,
    scene: Scene.AndarBahar,
    tile: { name: 'AndarBahar', gem: 'sapphire', picture: 'ab', title: 'GAME_AB' },
  },
  {
    cls: PlayType.GAME_7UP7DOWN,
    bundle: BundleConfig.LuckGame,
    scene: Scene.SevenUpDown,
    tile: { name: '7Up7Down', gem: 'ruby', picture: 'seven', title: 'GAME_7UP' },
  },
  {
    ...teenPatti,
    cls: PlayType.TP_JOKER,
    family: GameType.Game_joker,
    title: 'GAME_JOKER',
    tile: { name: 'Joker', gem: 'emerald', picture: 'joker', title: 'GAME_JOKER' },
  },
  {
    cls: PlayType.GAME_LUCKYDICE,
    bundle: BundleConfig.LuckGame,
    scene: Scene.LuckyDice,
    tile: { name: 'LuckyDice', gem: 'amethyst', picture: 'dice', title: 'GAME_DICE' },
  },
  {
    cls: PlayType.GAME_SLOT,
    bundle: BundleConfig.SlotGame,
    scene: Scene.Slot,
    tile: { name: 'Slots', gem: 'amber', picture: 'slots', title: 'GAME_SLOTS', isClosed: true },
  },
  {
    cls: PlayType.GAME_RB_FAST,
    bundle: BundleConfig.RBFast,
    window: UIPath.RBFast,
    room: 'roomIDFast',
    tile: { name: 'RedBlackFast', gem: 'emerald', picture: 'redblack', title: 'GAME_RB' },
  },
  {
    cls: PlayType.GAME_TEEN_PATTI_WAR,
    bundle: BundleConfig.TpwarGame,
    scene: Scene.TeenPattiWar,
    tile: { name: 'TpWar', gem: 'sapphire', picture: 'war', title: 'GAME_WAR' },
  },
  {
    cls: PlayType.GAME_LOTO_FAST,
    bundle: BundleConfig.DozoZodu,
    window: UIPath.DozoZodu,
    room: 'roomIDFast',
    tile: { name: 'VevedUvodFast', gem: 'amber', picture: 'jackpot', title: 'GAME_DOZO' },
  },
  {
    cls: PlayType.GAME_TRADITION_AB,
    bundle: BundleConfig.TraditionAndarBahar,
    scene: Scene.TraditionAndarBahar,
    family: GameType.Game_Tradition_AB,
    tile: { name: 'TraditionAndarBahar', gem: 'ruby', picture: 'tradition', title: 'GAME_TRADITION_AB' },
  },
  {
    cls: PlayType.GAME_SLOT_777,
    bundle: BundleConfig.ThreeSlot,
    window: 'res/prefab/Hall_Slot_777',
    room: 'roomID_slot777',
    tile: { name: 'Slot777', gem: 'turquoise', picture: 'triple', title: 'GAME_777' },
  },
];

export const gameOf = (cls: number | undefined): Game | undefined => games.find((game) => game.cls === cls);

/** The classes of play that are kinds of the same game. */
export const RUMMY: readonly number[] = [
  PlayType.RUMMY_POINTS,
  PlayType.RUMMY_POOL,
  PlayType.RUMMY_TENCARD,
  PlayType.RUMMY_DEALS,
];
export const TEEN_PATTI: readonly number[] = [PlayType.TP_3PATTI, PlayType.TP_AK47, PlayType.TP_JOKER];
export const LUDO: readonly number[] = [PlayType.LUDO_GAME, PlayType.LUDO_GAME_FAST];
