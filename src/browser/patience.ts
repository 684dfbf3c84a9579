/** Between the tries, in milliseconds: the network of a phone comes and goes. */
const PAUSES = [500, 1000, 2000, 4000];

/** Tries again what has failed; the last failure counts. */
export async function patiently<T>(work: () => Promise<T>): Promise<T> {
  for (const pause of PAUSES) {
    try {
      return await work();
    } catch {
      await new Promise((done) => setTimeout(done, pause));
    }
  }
  return work();
}
