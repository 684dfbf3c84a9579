import { ports } from '../ports';
import type { SpriteFrame } from './kinds';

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

/** Runs a build for the sake of the images that it needs, and loads them. */
export async function loadImagesOf(build: () => { destroy(): void }): Promise<void> {
  const found = new Set<string>();
  asked = found;
  try {
    build().destroy();
  } finally {
    asked = null;
  }
  await Promise.all([...found].map(loadImage));
}

export function forgetImages(): void {
  images.clear();
}
