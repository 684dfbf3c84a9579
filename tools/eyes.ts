import type { Node, Point, ScrollView } from '#engine';

// What a player sees, read off the client's tree. Tools also run these functions in a page, as text: they may use
// nothing but their arguments.

/** The fields by which a component shows something. */
interface Shown extends Partial<Record<'kind' | 'text' | 'path' | 'idx16', unknown>> {
  readonly node: Node;
}

/**
 * Where to touch what is asked for: a text, a picture's path, a card ('card 17') or the name of a node; null: it is
 * not on the screen.
 */
export function find(stage: Node, what: string): Point | null {
  const isIt = ({ text, path, idx16 }: Shown) => text === what || path === what || `card ${idx16}` === what;
  const search = (node: Node): Node | null => {
    if (!node.active || node.unseen) return null;
    for (const child of [...node.children].reverse()) {
      const found = search(child);
      if (found) return found;
    }
    return node.name === what || node.components.some((component) => isIt(component)) ? node : null;
  };
  const found = search(stage);
  if (!found) return null;
  const { x, y, width, height } = found.worldBox;
  // other cards may cover its right side
  return what.startsWith('card ')
    ? { x: x + 20, y: y + height - 30 }
    : { x: x + width / 2, y: y + height / 2 };
}

/** Scrolls the list in which the node of this name stands, until it is well in sight; false: there is none yet. */
export function reveal(stage: Node, name: string): boolean {
  const node = stage.names().get(name);
  for (let row = node; row?.parent; row = row.parent) {
    const content = row.parent;
    const before = content.children.indexOf(row) - 3;
    const isList = (component: object): component is ScrollView =>
      'scrollToRow' in component && 'content' in component && component.content === content;
    for (let view: Node | null = content; view; view = view.parent) {
      const list = view.components.find(isList);
      if (before > 0) list?.scrollToRow(before);
      else list?.scrollTo({ x: 0, y: 0 });
    }
  }
  return node !== undefined;
}

/** Where a game shows: in a scene of its own, or in one of these windows over the lobby; null: there is none. */
export function gameOf(
  { current, stage }: { readonly current: Node; readonly stage: Node },
  windows: readonly string[],
): Node | null {
  if (current.name !== 'Lobby') return stage;
  const names = stage.names();
  return windows.map((name) => names.get(name)).find((node) => node !== undefined) ?? null;
}

/** Every text and picture on the screen with its place, the lowest first; `unlike`: nodes to leave out. */
export function look(stage: Node, unlike: readonly string[]): string[] {
  const seen: string[] = [];
  const walk = (node: Node, opacity: number) => {
    const visible = (opacity * node.opacity) / 255;
    if (!node.active || node.unseen || visible < 5 || unlike.includes(node.name)) return;
    const { x, y, width, height } = node.worldBox;
    for (const component of node.components) {
      const { kind, text, path }: Shown = component;
      const what = kind === 'text' ? text : kind === 'sprite' ? path : kind;
      if (what)
        seen.push(`${node.name} "${what}" at ${Math.round(x + width / 2)}, ${Math.round(y + height / 2)}`);
    }
    for (const child of node.children) walk(child, visible);
  };
  walk(stage, 255);
  return seen;
}
