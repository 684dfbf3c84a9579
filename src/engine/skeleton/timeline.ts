import type { EaseName } from '../easing';
import type { Seconds } from '../geometry';

/**
 * Animations by name, for the nodes of a prefab:
 *
 *     const chest: Timelines = {
 *       open: {
 *         length: 0.8,
 *         tracks: {
 *           lid: { angle: { 0: 0, 0.3: [110, 'backOut'] } },
 *           glow: { opacity: { 0.2: 0, 0.5: 255, 0.8: 0 }, scale: { 0.2: 0.5, 0.8: 2 } },
 *         },
 *       },
 *     };
 */
export type Timelines = Readonly<Record<string, Timeline>>;

export interface Timeline {
  readonly length: Seconds;
  /** How often it plays when the caller doesn't say; once if left out. */
  readonly times?: number;
  /** By the names of the nodes below the player; '.' is the player's own node. */
  readonly tracks: Readonly<Record<string, Track>>;
  /** Moments that callers wait for: see `onceEvent`. */
  readonly events?: readonly Seconds[];
}

/** What moves on a node. Before the first key and after the last one, the value of that key holds. */
export interface Track {
  /** Added to the node's own value. */
  readonly x?: Keys;
  readonly y?: Keys;
  readonly angle?: Keys;
  /** Multiplied by the node's own scale. */
  readonly scale?: Keys;
  readonly scaleX?: Keys;
  readonly scaleY?: Keys;
  /** Replaces the node's own value. */
  readonly opacity?: Keys;
  readonly color?: Keys;
  /** Jumps from key to key, without values in between; `frame` is the path of the node's picture. */
  readonly frame?: Keys<string>;
  readonly zIndex?: Keys;
}
/** Values by time in seconds, each alone or with the easing of the way to it. */
export type Keys<V = number> = Readonly<Record<number, V | readonly [V, EaseName]>>;
