import { after, cancelTimer } from '../loop';
import type { Node } from '../node';
import { ports } from '../ports';
import { nodeOf } from '../prefab';
import type { PrefabBuilder, SpriteFrame } from './kinds';

/** Images that are loaded or on their way, by address. They stay: the screens share them. */
const images = new Map<string, Promise<unknown>>();

/** The images of the frames that a build under way has asked for. */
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

/** Notes that a frame is shown; its image loads if it has not. */
export function useFrame(frame: SpriteFrame): void {
  if (asked) asked.add(frame.image);
  else if (!images.has(frame.image)) loadImage(frame.image).catch((error) => console.error(String(error)));
}

/**
 * Builds once and loads the images that it shows. Whoever opens it as soon as they are here gets that very build; all
 * others are made anew.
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
