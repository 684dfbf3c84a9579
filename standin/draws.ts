import { type Player, perPlayer } from './players';
import type { World } from './world';

/** The prizes that the command `draws` has set for the player's next draws. */
export const drawsOf = perPlayer((): number[] => []);

/** Draws a prize and returns its number; `weights` says by number how likely each prize is. */
export function draw({ random }: World, player: Player, weights: Readonly<Record<number, number>>): number {
  const ordered = drawsOf(player).shift();
  if (ordered !== undefined) return ordered;
  const all = Object.entries(weights);
  let left = random() * all.reduce((sum, [, weight]) => sum + weight, 0);
  const drawn = all.find(([, weight]) => (left -= weight) < 0) ?? all[0];
  return Number(drawn?.[0]);
}
