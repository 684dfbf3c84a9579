import { ports } from '#engine';

/**
 * Money as the game service counts it. It is a number, but the compiler takes it for a symbol: nobody can
 * compute with it, compare it or write it into a text before `num2single` has turned it into units.
 */
export type Thousandths = symbol & { readonly unit: 'thousandths' };

/** The only way to turn a number into thousandths. */
export const asThousandths = (count: number): Thousandths => count as unknown as Thousandths;
export const num2single = (thousandths: Thousandths): number => Number(thousandths) / 1000;
export const num2thousand = (units: number): Thousandths => asThousandths(units * 1000);

/** Adds amounts in units as whole thousandths. Plain sums could get a tail of digits, or lose a hundredth. */
export const addMoney = (...units: readonly number[]): number =>
  units.reduce((sum, amount) => sum + Math.round(amount * 1000), 0) / 1000;

/** Rounds an amount in units down to hundredths or tenths, unharmed by errors of earlier arithmetic. */
export const inHundredths = (units: number): number => Math.floor(Math.round(units * 1000) / 10) / 100;
export const inTenths = (units: number): number => Math.floor(Math.round(units * 1000) / 100) / 10;

/** What an amount that counts up shows: whole numbers, and its decimals only at the end. */
export const countedUp = (whole: number, share: number): number =>
  share < 1 ? Math.floor(whole * share) : whole;

/** Cut off downwards, not rounded. The arithmetic is that of doubles: 0.29 with two digits is 0.28. */
export function numFixed(x: number, digits: number): number {
  if (digits <= 0) return Math.floor(x);
  const scale = 10 ** digits;
  return Math.floor(x * scale) / scale;
}

/** From a to b; with one argument from 0 to a, without any from 0 to 255. */
export function randomFloat(a?: number, b?: number): number {
  const [from, to] = b === undefined ? [0, a ?? 255] : [a ?? 0, b];
  return from + ports().random() * (to - from);
}

/** Like `randomFloat`, but rounded to a whole number, so the two ends come half as often. */
export function randomNumber(a?: number, b?: number): number {
  return Math.round(randomFloat(a, b));
}

/** A whole number from a to b, each as likely as the others. */
export function randomMinMax(a: number, b: number): number {
  return Math.floor(ports().random() * (b - a + 1) + a);
}

const SIZES = [
  { below: 102.4, bytes: 1, unit: 'B' },
  { below: 102.4 * 1024, bytes: 1024, unit: 'KB' },
  { below: 102.4 * 1024 ** 2, bytes: 1024 ** 2, unit: 'MB' },
  { below: Number.POSITIVE_INFINITY, bytes: 1024 ** 3, unit: 'GB' },
] as const;

export function changeBytes(count: number): string {
  const { bytes, unit } = SIZES.find(({ below }) => count < below) ?? SIZES[3];
  return (count / bytes).toFixed(2).replace('.00', '') + unit;
}
