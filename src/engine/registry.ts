import type { Component, ComponentClass } from './component';

const byName = new Map<string, ComponentClass>();
const names = new Map<unknown, string>();

/** Component classes by the names that callers use; the minifier changes the classes' own. */
export function registerClasses(classes: Record<string, ComponentClass>): void {
  for (const [name, type] of Object.entries(classes)) {
    byName.set(name, type);
    names.set(type, name);
  }
}

export function classByName(name: string): ComponentClass | null {
  const type = byName.get(name);
  if (!type) console.error(`no component class "${name}"`);
  return type ?? null;
}

export const nameOfClass = (type: ComponentClass<Component>): string => names.get(type) ?? type.name;

/** A class names the classes that it needs on its node in a static field `requires`. */
export function classesRequiredBy(type: ComponentClass<Component>): readonly ComponentClass[] {
  return type.requires ?? [];
}
