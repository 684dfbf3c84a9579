import type { ComponentClass } from './component';

const byName = new Map<string, ComponentClass>();

/** Component classes by the names that callers use; the minifier changes the classes' own. */
export function registerClasses(classes: Record<string, ComponentClass>): void {
  for (const [name, type] of Object.entries(classes)) byName.set(name, type);
}

export function classByName(name: string): ComponentClass | null {
  const type = byName.get(name);
  if (!type) console.error(`no component class "${name}"`);
  return type ?? null;
}
