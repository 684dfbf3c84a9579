import { type Player, perPlayer } from './players';
import type { World } from './world';

/** Prizes that have been ordered for the player's next draws. */
export const drawsOf = perPlayer((): number[] => []);

/** `weights` by the number of the prize: how often it comes, compared with the others. */
export function draw({ random }: World, player: Player, weights: Readonly<Record<number, number>>): number {
  const ordered = drawsOf(player).shift();
  if (ordered !== undefined) return ordered;
  const all = Object.entries(weights);
  let left = random() * all.reduce((sum, [, weight]) => sum + weight, 0);
  const drawn = all.find(([, weight]) => (left -= weight) < 0) ?? all[0];
  return Number(drawn?.[0]);
}
