import { ports } from '#engine';

/** The address and the identity papers of a player lay here once, for all players of the phone to read. */
const SHARED = ['TurnAddressSaveKey', 'kyc1', 'kyc2', 'kyc3', 'kyc4', 'kyc5'];

/** Nobody knows any more whose they are. */
export function dropSharedPapers(): void {
  const { store, vault } = ports();
  for (const place of [store, vault])
    for (const key of SHARED) if (place.get(key) !== null) place.remove(key);
}
