import { readFileSync } from 'node:fs';

export const tokens = JSON.parse(readFileSync(new URL('../tokens.json', import.meta.url), 'utf8'));
export const { color, gradient, gem } = tokens;
export const ink = color.night[950];
export const goldRim = gradient.goldRim;
export const gold = Object.values(color.gold);
