import { afterEach, beforeEach, vi } from 'vitest';
import type { Hands } from './driver';
import { openHands } from './headless';

/** A guest in the lobby for each test of the file. */
export function useHands(): () => Hands {
  let hands: Hands;
  beforeEach(async () => {
    for (const kind of ['log', 'error'] as const) vi.spyOn(console, kind).mockReturnValue();
    hands = await openHands();
  });
  afterEach(() => hands.close());
  return () => hands;
}
