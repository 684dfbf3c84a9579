import type { Seconds } from '#engine';

/** How the client talks to the service. */
export type NetworkWay = 'http' | 'socket';

/** What the base needs of the game. */
interface Game {
  /** Shows the player a short tip, by the id of its text. */
  say(id: string): void;
  /** Covers the screen after the delay, until `hideWaiting`. */
  showWaiting(delay: Seconds, text: string): void;
  hideWaiting(): void;
  /** Whether the player sits at a table. HTTP requests don't cover the screen then: the game goes on. */
  isPlaying(): boolean;
  /** Tells the player that the service can't be reached this way, until `endNetworkAlert`. */
  showNetworkAlert(way: NetworkWay): void;
  endNetworkAlert(way: NetworkWay): void;
  /** Shows how many messages from the support wait for the player. */
  showUnread(count: number): void;
  /** The scene of an asset bundle, unless it has several. */
  sceneOf(bundle: string): string | undefined;
}

let current: Game | null = null;

export const game = (): Game => {
  if (!current) throw new Error('no game: useGame comes first');
  return current;
};
/** Called by the game when it starts. */
export function useGame(given: Game): void {
  current = given;
}
