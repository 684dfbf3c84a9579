import { expect, it } from 'vitest';
import { type Ease, ease, powerIn } from '#engine';

it('every easing begins at 0 and ends at 1', () => {
  for (const [name, f] of Object.entries<Ease>(ease)) {
    expect(f(0), name).toBeCloseTo(0, 12);
    expect(f(1), name).toBeCloseTo(1, 12);
  }
});

it.each<[string, Ease, number, number]>([
  ['quadOut', ease.quadOut, 0.5, 0.75],
  ['quartInOut', ease.quartInOut, 0.25, 0.03125],
  ['circOut', ease.circOut, 0.5, Math.sqrt(0.75)],
  ['sineOutIn', ease.sineOutIn, 0.25, Math.SQRT1_2 / 2],
  ['elasticOut', ease.elasticOut, 0.15, 1 + 2 ** -1.5],
  ['backIn', ease.backIn, 0.5, -0.0876975],
  ['powerIn', powerIn(3), 0.5, 0.125],
])('%s', (_name, f, t, share) => expect(f(t)).toBeCloseTo(share, 9));
