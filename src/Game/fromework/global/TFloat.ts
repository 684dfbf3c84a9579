/** `digits` × 10^`exponent` */
interface Decimal {
  readonly digits: bigint;
  readonly exponent: number;
}

/** Arithmetic on numbers as they are written: 0.3 - 0.1 is 0.2. */
export function add(a: number, b: number): number {
  if (!Number.isFinite(a + b)) return a + b;
  const [x, y] = [decimal(a), decimal(b)];
  const exponent = Math.min(x.exponent, y.exponent);
  return real({ digits: scaled(x, exponent) + scaled(y, exponent), exponent });
}

export function sub(a: number, b: number): number {
  return add(a, -b);
}

export function mul(a: number, b: number): number {
  if (!Number.isFinite(a * b)) return a * b;
  const [x, y] = [decimal(a), decimal(b)];
  return real({ digits: x.digits * y.digits, exponent: x.exponent + y.exponent });
}

function decimal(x: number): Decimal {
  const [written = '', exponent = '0'] = String(x).split('e');
  const [whole = '', fraction = ''] = written.split('.');
  return { digits: BigInt(whole + fraction), exponent: Number(exponent) - fraction.length };
}

const scaled = ({ digits, exponent }: Decimal, to: number): bigint => digits * 10n ** BigInt(exponent - to);

const real = ({ digits, exponent }: Decimal): number => Number(`${digits}e${exponent}`);
