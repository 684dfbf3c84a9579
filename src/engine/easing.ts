/** How far a motion has come, from 0 to 1, after a share of its time. */
export type Ease = (t: number) => number;

/** In: starts slowly; out: ends slowly. */
export const ease = {
  linear: (t: number) => t,
  quadIn: quad,
  quadOut: out(quad),
  quadInOut: inOut(quad),
  cubicIn: cubic,
  cubicOut: out(cubic),
  cubicInOut: inOut(cubic),
  quartIn: quart,
  quartOut: out(quart),
  quartInOut: inOut(quart),
  sineIn: sine,
  sineOut: out(sine),
  sineInOut: inOut(sine),
  sineOutIn: outIn(sine),
  circIn: circ,
  circOut: out(circ),
  circInOut: inOut(circ),
  backIn: back,
  backOut: out(back),
  backInOut: inOut(back),
  elasticIn: elastic,
  elasticOut: out(elastic),
  elasticInOut: inOut(elastic),
} satisfies Record<string, Ease>;
export type EaseName = keyof typeof ease;

/** The higher the rate, the slower the start; 2 is `quadIn`. */
export const powerIn =
  (rate: number): Ease =>
  (t) =>
    t ** rate;

function quad(t: number): number {
  return t * t;
}
function cubic(t: number): number {
  return t * t * t;
}
function quart(t: number): number {
  return t * t * t * t;
}
function sine(t: number): number {
  return 1 - Math.cos((t * Math.PI) / 2);
}
function circ(t: number): number {
  return 1 - Math.sqrt(1 - t * t);
}
/** Draws back by a tenth first. */
function back(t: number): number {
  return t * t * (2.70158 * t - 1.70158);
}
function elastic(t: number): number {
  if (t === 0 || t === 1) return t;
  return -(2 ** (10 * t - 10)) * Math.sin(((t - 1.075) * 2 * Math.PI) / 0.3);
}

function out(f: Ease): Ease {
  return (t) => 1 - f(1 - t);
}
function inOut(f: Ease): Ease {
  return (t) => (t < 0.5 ? f(2 * t) / 2 : 1 - f(2 - 2 * t) / 2);
}
function outIn(f: Ease): Ease {
  return (t) => (t < 0.5 ? (1 - f(1 - 2 * t)) / 2 : 0.5 + f(2 * t - 1) / 2);
}
