import { loop } from '../loop';
import { ports } from '../ports';
import type { Sprite } from '../ui/sprite';
import { SpriteFrame } from './kinds';
import { type Done, deliver } from './pending';

interface Remote {
  readonly frame: SpriteFrame;
  readonly shownBy: Set<Sprite>;
}

/** Beyond so many, pictures that no sprite shows are freed, the oldest first. */
const KEPT = 64;
const remotes = new Map<string, Remote>();
/** What a sprite waits for, and what it showed when it began to. */
const awaited = new WeakMap<Sprite, { readonly address: string; readonly before: unknown }>();

/**
 * Shows a picture from outside the bundles once it has arrived, within the call if it is here already.
 * It is not shown on a sprite that has ended or shows something else by then; '' calls off what is awaited.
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

/** Tests and restarts begin without any. */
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

/** Sprites that have ended, or show something else by now. */
function dropFormer({ frame, shownBy }: Remote): void {
  for (const sprite of shownBy) {
    if (!sprite.isValid || sprite.frame?.image !== frame.image) shownBy.delete(sprite);
  }
}
