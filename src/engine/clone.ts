import { Component, type ComponentClass } from './component';
import { Node } from './node';
import type { Handler } from './prefab';

/** The fields of a node that a copy takes over as they are. */
const PLAIN = [
  'x',
  'y',
  'width',
  'height',
  'anchorX',
  'anchorY',
  'scaleX',
  'scaleY',
  'angle',
  'turn',
  'opacity',
  'color',
  'solid',
  'active',
  'hitArea',
] as const;

/**
 * A deep copy without a parent. Its components take over the fields that are listed in `bound`. References
 * into the copied tree point into the copy, others stay.
 */
export function clone(source: Node): Node {
  const copies = new Map<object, object>();
  const root = copyNode(source, copies);
  for (const [from, to] of copies) {
    if (from instanceof Component && to instanceof Component) copyFields(from, to, copies);
  }
  return root;
}

function copyNode(source: Node, copies: Map<object, object>): Node {
  const copy = new Node(source.name);
  copies.set(source, copy);
  for (const key of PLAIN) Reflect.set(copy, key, source[key]);
  if (typeof source.clip === 'string') copy.clip = source.clip;
  for (const component of source.components) {
    const made = new (component.constructor as ComponentClass)();
    copies.set(component, made);
    copy.adopt(made);
  }
  for (const child of source.children) copy.add(copyNode(child, copies), child.zIndex);
  return copy;
}

function copyFields(from: Component, to: Component, copies: Map<object, object>): void {
  to.bound = from.bound;
  for (const key of from.bound) Reflect.set(to, key, remap(Reflect.get(from, key), copies));
  to.enabled = from.enabled;
}

function remap(value: unknown, copies: Map<object, object>): unknown {
  if (Array.isArray(value)) return value.map((v) => remap(v, copies));
  if (typeof value !== 'object' || value === null) return value;
  if (isHandler(value)) return { ...value, component: copies.get(value.component) ?? value.component };
  return copies.get(value) ?? value;
}

const isHandler = (value: object): value is Handler =>
  'component' in value && 'method' in value && value.component instanceof Component;
