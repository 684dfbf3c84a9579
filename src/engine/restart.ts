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

/** For modules that keep something: `drop` is called at every restart. */
export function onRestart(drop: () => void): void {
  hooks.push(drop);
}

/** Ends everything and opens the first scene: by reloading the page or, without one, in the next frame. */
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

/** Ends scenes, kept nodes, listeners, timers, sounds and loads, and calls the hooks. */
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
