import type { Component } from './component';
import type { Seconds } from './geometry';
import { loop } from './loop';
import type { Node } from './node';

/** Components that are on and have scheduled tasks. */
export const scheduled = new Set<Component>();
const updated = new Set<Component>();
const starting = new Set<Component>();

/** Called when a subtree has become part of the running scene. */
export function wake(root: Node): void {
  const found: Component[] = [];
  const visit = (node: Node) => {
    node.running = true;
    found.push(...node.components);
    for (const c of node.children) if (c.active) visit(c);
  };
  visit(root);
  begin(found);
}

/** Called when a subtree has left the running scene or was made inactive. */
export function rest(root: Node): void {
  const found: Component[] = [];
  const visit = (node: Node) => {
    node.running = false;
    found.push(...node.components);
    for (const c of node.children) if (c.running) visit(c);
  };
  visit(root);
  for (const c of found) if (!c.node.running) pause(c);
}

/** Finishes each phase for all components before the next. Handlers may switch others off or on meanwhile. */
export function begin(components: readonly Component[]): void {
  for (const c of components) {
    if (c.life.preloaded || !isDue(c)) continue;
    c.life.preloaded = true;
    if (c.preload) loop.guard(() => c.preload?.());
  }
  for (const c of components) {
    if (c.life.loaded || !isDue(c)) continue;
    c.life.loaded = true;
    if (c.onLoad) loop.guard(() => c.onLoad?.());
  }
  for (const c of components) {
    if (c.life.on || !c.enabled || !isDue(c)) continue;
    c.life.on = true;
    if (c.schedules) scheduled.add(c);
    if (c.update) updated.add(c);
    if (!c.life.started) starting.add(c);
    if (c.onEnable) loop.guard(() => c.onEnable?.());
  }
}

export function pause(c: Component): void {
  if (!c.life.on) return;
  c.life.on = false;
  scheduled.delete(c);
  updated.delete(c);
  starting.delete(c);
  if (c.onDisable) loop.guard(() => c.onDisable?.());
}

/** Ends a component, its schedules and its event bindings. */
export function finish(c: Component): void {
  if (c.life.ended) return;
  pause(c);
  c.life.ended = true;
  if (c.life.loaded && c.onDestroy) loop.guard(() => c.onDestroy?.());
  c.unscheduleAll();
  for (const table of c.boundTo) table.removeTarget(c);
  c.boundTo.clear();
}

/** Ends a subtree that has been taken off the tree already. */
export function end(root: Node): void {
  const nodes: Node[] = [];
  const visit = (node: Node) => {
    nodes.push(node);
    node.children.forEach(visit);
  };
  visit(root);
  for (const node of nodes) for (const c of [...node.components]) finish(c);
  for (const node of nodes) node.forget();
}

const isDue = (c: Component) => c.isValid && c.node.running;

loop.on('start', () => {
  for (const c of [...starting]) {
    if (!starting.delete(c)) continue;
    c.life.started = true;
    if (c.start) loop.guard(() => c.start?.());
  }
});
loop.on('schedule', (dt: Seconds) => {
  for (const c of scheduled) {
    if (c.schedules?.size) c.schedules.advance(dt);
    else scheduled.delete(c);
  }
});
loop.on('update', (dt: Seconds) => {
  for (const c of updated) {
    if (!c.life.started) continue;
    try {
      c.update?.(dt);
    } catch (error) {
      loop.report(error);
    }
  }
});
