import { type At, pill } from '#kit';
import { RedDot } from './RedDot';

/** A badge with the count of these keys. Place it at the upper right corner of what it is about. */
export function redDotBadge(keys: readonly string[], at: At = {}): RedDot {
  const { node, label } = pill('badge', '', { name: 'RedDot', ...at });
  return node.attach(RedDot, { Binds: keys, CountLabel: label });
}
