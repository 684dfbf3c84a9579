import { nodeOf, type Sprite } from '#engine';
import { type At, picture, purse } from '#kit';

/** What the player has, in the coins of the shell. */
export function coinPurse({ width = 212, height = 50, ...at }: At): Sprite {
  const made = purse({ width, height, ...at });
  const [rupee] = nodeOf(made).children;
  rupee?.destroy();
  made.node.add(
    picture('chip/coin', { x: (height - width) / 2, width: height * 1.1, height: height * 1.1 }).node,
  );
  return made;
}
