import { app } from './app';
import { assets } from './assets';
import { audio } from './audio';
import { bindings } from './binding';
import { after, cancelTimer, loop } from './loop';
import { Node } from './node';
import { ports } from './ports';
import { scenes } from './scenes';
import { touches } from './touch';
import { tweens } from './tweens';

const hooks: (() => void)[] = [];
let coming: number | undefined;

/** A module that keeps something for the run drops it here; the hook itself stays for good. */
export function onRestart(drop: () => void): void {
  hooks.push(drop);
}

/** Ends everything and opens the first scene: the page reloads, or without one the next frame does it here. */
export function restart(): void {
  const { reload } = ports();
  if (reload) {
    reload();
    return;
  }
  cancelTimer(coming);
  coming = after(0, () => {
    endRun();
    assets.openScene('Entry');
  });
}

/** Scenes with all that they hold, kept nodes, listeners, timers, sounds, loads; then what the hooks drop. */
export function endRun(): void {
  touches.cancel();
  scenes.events.clear();
  for (const node of scenes.stage.children) if (scenes.isKept(node)) node.destroy();
  scenes.run('', () => new Node('Canvas'));
  tweens.stopAll();
  audio.stopAll();
  app.clear();
  bindings.endWatches();
  assets.forget();
  for (const drop of hooks) loop.guard(drop);
  loop.endTimers();
}
