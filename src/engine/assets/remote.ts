import { loop } from '../loop';
import { ports } from '../ports';
import type { Sprite } from '../ui/sprite';
import { SpriteFrame } from './kinds';
import { type Done, deliver } from './pending';

interface Remote {
  readonly frame: SpriteFrame;
  readonly shownBy: Set<Sprite>;
}

/** How many pictures are kept: beyond that, the oldest ones that no sprite shows are freed. */
const KEPT = 64;
const remotes = new Map<string, Remote>();
/** The picture that a sprite waits for, and what it showed when the wait began. */
const awaited = new WeakMap<Sprite, { readonly address: string; readonly before: unknown }>();

/**
 * Shows a picture from outside the bundles once it has arrived, at once if it is loaded already. It isn't
 * shown if the sprite has been destroyed or shows something else by then; '' cancels the wait.
 */
export function showRemote(sprite: Sprite, address: string, done?: (error: Error | null) => void): void {
  awaited.delete(sprite);
  if (!address) return;
  const known = remotes.get(address);
  if (known) {
    show(sprite, known);
    loop.guard(() => done?.(null));
    return;
  }
  const wish = { address, before: sprite.frame };
  awaited.set(sprite, wish);
  const arrived: Done<Remote> = (error, remote) => {
    const wanted = awaited.get(sprite) === wish && sprite.frame === wish.before;
    if (awaited.get(sprite) === wish) awaited.delete(sprite);
    if (remote && wanted && sprite.isValid) show(sprite, remote);
    done?.(error);
  };
  deliver(load(address), arrived, false);
}

/** For tests and restarts. */
export function forgetRemotes(): void {
  remotes.clear();
}

function show(sprite: Sprite, remote: Remote): void {
  dropFormer(remote);
  remote.shownBy.add(sprite);
  sprite.frame = remote.frame;
}

async function load(address: string): Promise<Remote> {
  const { width, height } = await ports().pictures.load(address);
  const known = remotes.get(address);
  if (known) return known;
  const frame = new SpriteFrame(address, address, { x: 0, y: 0, width, height }, width, height, null);
  const remote = { frame, shownBy: new Set<Sprite>() };
  remotes.set(address, remote);
  freeOldest(remote);
  return remote;
}

function freeOldest(newest: Remote): void {
  for (const [address, remote] of remotes) {
    dropFormer(remote);
    if (remotes.size <= KEPT || remote.shownBy.size || remote === newest) continue;
    remotes.delete(address);
    ports().pictures.free(address);
  }
}

/** Forgets the sprites that have been destroyed or show something else. */
function dropFormer({ frame, shownBy }: Remote): void {
  for (const sprite of shownBy) {
    if (!sprite.isValid || sprite.frame?.image !== frame.image) shownBy.delete(sprite);
  }
}
