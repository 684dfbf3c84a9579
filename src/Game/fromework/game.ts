import type { Seconds } from '#engine';

/** How the client talks to the service. */
export type NetworkWay = 'http' | 'socket';

/** What the base can't do without the game. */
interface Game {
  /** Tells the player in passing; the id of a text. */
  say(id: string): void;
  /** Covers the screen after so long, until `hideWaiting`. */
  showWaiting(delay: Seconds, text: string): void;
  hideWaiting(): void;
  /** The player sits at a table, which goes on whatever else is asked for: that covers nothing. */
  isPlaying(): boolean;
  /** The service cannot be reached this way, until it can. */
  showNetworkAlert(way: NetworkWay): void;
  endNetworkAlert(way: NetworkWay): void;
  /** So many messages of the support wait for the player. */
  showUnread(count: number): void;
  /** The scene of an asset bundle, unless it has several. */
  sceneOf(bundle: string): string | undefined;
}

let current: Game | null = null;

export const game = (): Game => {
  if (!current) throw new Error('no game: useGame comes first');
  return current;
};
/** The game hands itself over when it starts. */
export function useGame(given: Game): void {
  current = given;
}
