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

/** What of a node moves. Before its first key a value is as there, after the last one likewise. */
export interface Track {
  /** Away from where the node rests. */
  readonly x?: Keys;
  readonly y?: Keys;
  readonly angle?: Keys;
  /** Times the scale at rest. */
  readonly scale?: Keys;
  readonly scaleX?: Keys;
  readonly scaleY?: Keys;
  /** Instead of that at rest. */
  readonly opacity?: Keys;
  readonly color?: Keys;
  /** Changes at the key, not on the way to it; `frame` is the path of the node's sprite. */
  readonly frame?: Keys<string>;
  readonly zIndex?: Keys;
}
/** Values by their time in seconds, each with the ease of the way to it. */
export type Keys<V = number> = Readonly<Record<number, V | readonly [V, EaseName]>>;
