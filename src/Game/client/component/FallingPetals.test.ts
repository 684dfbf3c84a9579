import { expect, it } from 'vitest';
import { node } from '#engine';
import { advance, show } from '#src/headless/testing';
import { FallingPetals } from './FallingPetals';

it('spreads the petals over the whole screen from the first moment', () => {
  const petals = Array.from({ length: 40 }, () => node('Petal'));
  const rain = node('Rain', { active: false }, ...petals);
  rain.attach(FallingPetals);
  show(rain);
  const isSpread = () => {
    const places = petals.map(({ x }) => x);
    return Math.max(...places) - Math.min(...places) > 640;
  };
  rain.active = true;
  expect(isSpread()).toBe(true);
  advance(30);
  expect(isSpread()).toBe(true);
});
