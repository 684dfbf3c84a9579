import { after, cancelTimer } from '../loop';
import type { Node } from '../node';
import { ports } from '../ports';
import { nodeOf } from '../prefab';
import type { PrefabBuilder, SpriteFrame } from './kinds';

/** Images that are loaded or on their way, by address. They stay: the screens share them. */
const images = new Map<string, Promise<unknown>>();

/** The images that a prefab or scene shows, while `prepare` builds it; otherwise null. */
let asked: Set<string> | null = null;

export function loadImage(address: string): Promise<unknown> {
  return images.get(address) ?? begin(address);
}

function begin(address: string): Promise<unknown> {
  const load = ports().pictures.load(address);
  images.set(address, load);
  load.catch(() => images.delete(address));
  return load;
}

/** Called for every sprite frame that is shown: loads its image if that hasn't happened yet. */
export function useFrame(frame: SpriteFrame): void {
  if (asked) asked.add(frame.image);
  else if (!images.has(frame.image)) loadImage(frame.image).catch((error) => console.error(String(error)));
}

/**
 * Builds once to find out which images are shown, and loads them. The returned builder hands out that first
 * build if it is called at once; otherwise, and from the second call on, it builds anew.
 */
export async function prepare(build: PrefabBuilder): Promise<PrefabBuilder> {
  const shown = new Set<string>();
  let first: Node | null = null;
  asked = shown;
  try {
    first = nodeOf(build());
  } finally {
    asked = null;
  }
  await Promise.all([...shown].map(loadImage));
  const tooLate = after(0, () => {
    first?.destroy();
    first = null;
  });
  return () => {
    if (!first) return build();
    const made = first;
    first = null;
    cancelTimer(tooLate);
    return made;
  };
}

export function forgetImages(): void {
  images.clear();
}
