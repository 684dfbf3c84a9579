import { MoneyType, PlayType } from '#src/Game/client/global/enum/game/Game';
import { gameOf } from '#src/Game/client/global/games';
import { games as betting } from './betting/games';

/** A kind of room that players can join; money in rupees or coins. */
export interface RoomType {
  readonly cls: PlayType;
  readonly currency: MoneyType;
  readonly name: string;
  /** Number of seats. */
  readonly max: number;
  readonly base: number;
  readonly rate: number;
  readonly rtype: string;
  readonly [extra: string]: unknown;
}

const { CASH, PRACTICE, GOLD } = MoneyType;

const stakes: readonly [MoneyType, readonly number[]][] = [
  [CASH, [0.05, 0.5, 2, 10]],
  [GOLD, [0.5, 5, 50]],
  [PRACTICE, [1]],
];
const entries: readonly [MoneyType, readonly number[]][] = [
  [CASH, [5, 25, 100, 500]],
  [GOLD, [25, 250]],
  [PRACTICE, [100]],
];
/** The lowest and highest balance that each Teen Patti room is meant for. */
const bands = [
  [5, 500],
  [500, 5_000],
  [5_000, Number.MAX_SAFE_INTEGER],
] as const;

export const catalogue: readonly RoomType[] = [
  ...perStake(stakes, [2, 6], (max) => rummy(PlayType.RUMMY_POINTS, 'Points', max)),
  ...perStake(stakes, [2, 6], (max) => rummy(PlayType.RUMMY_TENCARD, '10 Cards', max)),
  ...[101, 201].flatMap((pool) =>
    perStake(entries, [2, 6], (max) => rummy(PlayType.RUMMY_POOL, `Pool ${pool}`, max, { pool })),
  ),
  ...[2, 3].flatMap((round) =>
    perStake(entries, [2], (max) => rummy(PlayType.RUMMY_DEALS, `Deals ${round}`, max, { round, score: 80 })),
  ),
  ...teenPatti(PlayType.TP_3PATTI, '3 Patti'),
  ...teenPatti(PlayType.TP_JOKER, '3 Patti Joker'),
  ...[10, 100].map((base) =>
    room({
      cls: PlayType.GAME_TRADITION_AB,
      name: 'Andar Bahar',
      max: 100,
      base,
      max_bet: base * 100,
      max_payout: base * 1000,
    }),
  ),
  ...[1, 5, 25].flatMap((base) => [
    room({ cls: PlayType.LUDO_GAME, name: 'Ludo', max: 4, base, rate: 10 }),
    room({ cls: PlayType.LUDO_GAME_FAST, name: 'Fast Ludo', max: 4, base, rate: 10 }),
  ]),
  ...[...betting.keys()]
    .filter((cls) => cls !== PlayType.GAME_TRADITION_AB)
    .map((cls) => room({ cls, name: gameOf(cls)?.scene ?? '', max: 100 })),
  room({ cls: PlayType.GAME_RB_FAST, name: 'Red & Black', max: 100 }),
  room({ cls: PlayType.GAME_LOTO_FAST, name: 'DozoZodu', max: 100 }),
  room({ cls: PlayType.GAME_BLAST_SPACE, name: 'Blast', max: 100 }),
  room({ cls: PlayType.GAME_SLOT, name: 'Slot', max: 1 }),
  room({ cls: PlayType.GAME_SLOT_777, name: 'Slot 777', max: 1 }),
];

export function roomType(rtype: string): RoomType | undefined {
  return catalogue.find((type) => type.rtype === rtype);
}

type Draft = Partial<RoomType> & { cls: PlayType; name: string; max: number };

function room(draft: Draft): RoomType {
  const { cls, currency = CASH, max, base = 1, pool, round } = draft;
  const rtype = [cls, currency, max, base * 1000, pool ?? round]
    .filter((part) => part !== undefined)
    .join('_');
  return { rate: 1, ...draft, currency, base, rtype };
}

function rummy(cls: PlayType, name: string, max: number, more: Partial<RoomType> = {}): Draft {
  return { cls, name, max, rate: 80, ...more };
}

function perStake(
  table: readonly [MoneyType, readonly number[]][],
  seats: readonly number[],
  draft: (max: number) => Draft,
): RoomType[] {
  return table.flatMap(([currency, bases]) =>
    bases.flatMap((base) => seats.map((max) => room({ ...draft(max), currency, base }))),
  );
}

function teenPatti(cls: PlayType, name: string): RoomType[] {
  return bands.map(([lower, upper], index) =>
    room({
      cls,
      name,
      max: 5,
      base: 10 ** index / 10,
      rate: 50,
      see_max_rate: 128,
      max_rate: 1024,
      max_blind: 4,
      suggest_room_range_limit_lower: lower,
      suggest_room_range_limit_upper: upper,
      access_limit_lower: lower,
      access_limit_upper: upper,
    }),
  );
}
