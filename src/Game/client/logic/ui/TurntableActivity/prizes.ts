import { type Degrees, ports } from '#engine';
import { toList, toNumber, toRecord } from '#src/Game/client/model/common/record';
import { randomMinMax } from '#src/Game/fromework/global/TNumber';

/** The prizes, by the service's numbers. */
export const PrizeKind = {
  JACKPOT: 1,
  CASH_20000: 2,
  CASH_10000: 3,
  CASH_3000: 4,
  CASH_100: 5,
  CASH_20: 6,
  CASH_2: 7,
  BONUS: 8,
} as const;
export type PrizeKind = (typeof PrizeKind)[keyof typeof PrizeKind];

export interface Prize {
  readonly amount: number;
  /** The width of each of its sectors. */
  readonly width: Degrees;
  /** The angles at which an arrow points to the middle of one of its sectors. */
  readonly centres: readonly Degrees[];
  /** The look of the card that shows it as won. */
  readonly card: '100' | '10' | '2' | 'bonus';
}

export const prizes: Readonly<Record<PrizeKind, Prize>> = {
  [PrizeKind.JACKPOT]: { amount: 0, width: 18, centres: [0], card: '100' },
  [PrizeKind.CASH_20000]: { amount: 20000, width: 18, centres: [-240], card: '100' },
  [PrizeKind.CASH_10000]: { amount: 10000, width: 18, centres: [-120], card: '100' },
  [PrizeKind.CASH_3000]: { amount: 3000, width: 23, centres: [-48.5], card: '100' },
  [PrizeKind.CASH_100]: { amount: 100, width: 23, centres: [-168.5, -288.5], card: '100' },
  [PrizeKind.CASH_20]: { amount: 20, width: 23, centres: [-71.5, -191.5, -311.5], card: '10' },
  [PrizeKind.CASH_2]: { amount: 2, width: 28, centres: [-23, -143, -263], card: '2' },
  [PrizeKind.BONUS]: { amount: 10, width: 28, centres: [-97, -217, -337], card: 'bonus' },
};

export const isPrize = (drawn: number): drawn is PrizeKind => drawn in prizes;
/** Reads what the service has drawn: a prize for each arrow. */
export const toPrizes = (sent: unknown): PrizeKind[] =>
  toList(sent)
    .map((result) => toNumber(toRecord(result).prize))
    .filter(isPrize);

/** Picks one of the prize's sectors, and an angle somewhere in it. */
export function aimAt(kind: PrizeKind): { readonly sector: number; readonly angle: Degrees } {
  const { centres, width } = prizes[kind];
  const sector = randomMinMax(0, centres.length - 1);
  const offset = Math.floor(ports().random() * (width / 2 - 1));
  const side = ports().random() < 0.5 ? -1 : 1;
  return { sector, angle: centres[sector]! + side * offset };
}
