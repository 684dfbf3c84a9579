import { ports } from '#engine';

/** Keys that may hold a player's address and identity papers, for every player of this phone to read. */
const SHARED = ['TurnAddressSaveKey', 'kyc1', 'kyc2', 'kyc3', 'kyc4', 'kyc5'];

/** Deletes them, since nothing tells whose they are. */
export function dropSharedPapers(): void {
  const { store, vault } = ports();
  for (const place of [store, vault])
    for (const key of SHARED) if (place.get(key) !== null) place.remove(key);
}
