import { Component, type ComponentClass, type Settable } from './component';
import { loop } from './loop';
import { Node } from './node';

/** Where a node stands and how it looks; everything has a default. */
export type Place = Partial<
  Pick<
    Node,
    | 'x'
    | 'y'
    | 'width'
    | 'height'
    | 'anchorX'
    | 'anchorY'
    | 'scaleX'
    | 'scaleY'
    | 'scale'
    | 'angle'
    | 'turn'
    | 'opacity'
    | 'color'
    | 'zIndex'
    | 'active'
    | 'clip'
    | 'solid'
  >
>;
/** A component stands for its node. */
export type Part = Node | Component;

export const nodeOf = (part: Part): Node => (part instanceof Component ? part.node : part);

/** A node with its children; the first one lies at the bottom. */
export function node(name: string, place: Place = {}, ...parts: readonly Part[]): Node {
  const made = Object.assign(new Node(name), place);
  for (const part of parts) made.add(nodeOf(part));
  return made;
}

type Ref = Part | readonly Part[];
type Own<T extends Component> = Omit<T, keyof Component>;
/** Nodes and components that a script declares are required; plain data, which has a default, is optional. */
export type Bindings<T extends Component> = {
  [K in keyof Own<T> as Own<T>[K] extends Ref ? K : never]: Own<T>[K];
} & Pick<Settable<T>, Exclude<keyof Settable<T>, RefKeys<T>>>;
type RefKeys<T extends Component> = {
  [K in keyof Own<T>]: Own<T>[K] extends Ref ? K : never;
}[keyof Own<T>];

/**
 * Puts a screen's component on its root and binds its fields; what is missing or wrong does not compile.
 * The component may be made first, so that handlers in the tree can name it.
 */
export function script<T extends Component>(
  root: Part,
  component: T | ComponentClass<T>,
  bindings: Bindings<T>,
): T {
  const made = component instanceof Component ? component : new component();
  Object.assign(made, bindings);
  made.bound = Object.keys(bindings);
  nodeOf(root).adopt(made);
  return made;
}

/** What a tap, toggle, slider or row calls: plain data, so that a copied node calls the copied component. */
export interface Handler {
  readonly component: Component;
  readonly method: string;
  readonly text: string;
}
type MethodName<T> = { [K in keyof T]: T[K] extends (...args: never[]) => unknown ? K : never }[keyof T] &
  string;

/** `text` is handed to the method after the sender. */
export const handler = <T extends Component>(component: T, method: MethodName<T>, text = ''): Handler => ({
  component,
  method,
  text,
});

/** Each gets the sender and its text. */
export function callHandlers(handlers: readonly Handler[], sender: unknown): void {
  for (const h of handlers) call(h, [sender, h.text]);
}

/** For events that bring arguments of their own. */
export function callHandlersWith(handlers: readonly Handler[], ...args: readonly unknown[]): void {
  for (const h of handlers) call(h, args);
}

/** Works even before the component has loaded. Skips destroyed ones; an error doesn't stop the others. */
function call(h: Handler, args: readonly unknown[]): void {
  if (!h.component.isValid) return;
  const method: unknown = Reflect.get(h.component, h.method);
  if (typeof method === 'function') loop.guard(() => method.apply(h.component, args));
}
