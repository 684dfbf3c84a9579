import { mixColors } from '../colors';
import { type Ease, ease } from '../easing';
import type { Seconds } from '../geometry';
import type { Node } from '../node';
import { Sprite } from '../ui/sprite';
import type { Keys, Track } from './timeline';

/** The motions of one node. */
export function motionsOf(name: string, node: Node, track: Track): Motion[] {
  const motions: Motion[] = [];
  const add = <V extends number | string>(field: Field<V>, keys: Keys<V> = {}) => {
    const [first, ...others] = inOrder(keys);
    if (first) motions.push(new ValueMotion(name, node, field, [first, ...others]));
  };
  add(fields.x, track.x);
  add(fields.y, track.y);
  add(fields.angle, track.angle);
  add(fields.scaleX, track.scaleX ?? track.scale);
  add(fields.scaleY, track.scaleY ?? track.scale);
  add(fields.opacity, track.opacity);
  add(fields.color, track.color);
  add(fields.zIndex, track.zIndex);
  add(fields.frame, track.frame);
  return motions;
}

export interface Motion {
  /** The node's name in the timeline. */
  readonly name: string;
  show(at: Seconds): void;
  /** Puts the node, or the given copy of it, back to rest. */
  undo(node?: Node): void;
}

/** If other code sets the value while the animation plays, that becomes its value at rest. */
class ValueMotion<V> implements Motion {
  private rest: V;
  private shown: V;
  private asked: V | null = null;

  constructor(
    readonly name: string,
    private readonly node: Node,
    private readonly field: Field<V>,
    private readonly keys: Way<V>,
  ) {
    this.rest = this.shown = field.read(node);
  }

  show(at: Seconds): void {
    const { node, field } = this;
    if (!node.isValid) return;
    const found = field.read(node);
    const moved = found !== this.shown;
    if (moved) this.rest = found;
    const value = field.join(this.rest, valueAt(this.keys, at, field.mix));
    if (value === this.asked && !moved) return;
    this.asked = value;
    field.write(node, value);
    this.shown = field.read(node);
  }

  undo(node = this.node): void {
    if (node.isValid && this.field.read(node) === this.shown) this.field.write(node, this.rest);
  }
}

interface Field<V> {
  read(node: Node): V;
  write(node: Node, value: V): void;
  /** Combines the value at rest with the one of the timeline. */
  join(rest: V, value: V): V;
  mix(from: V, to: V, share: number): V;
}

const fields = {
  x: number('x', plus),
  y: number('y', plus),
  angle: number('angle', plus),
  scaleX: number('scaleX', times),
  scaleY: number('scaleY', times),
  opacity: number('opacity', instead),
  color: { ...number('color', instead), mix: mixColors },
  zIndex: { ...number('zIndex', instead), mix: stay },
  frame: {
    read: (node: Node) => node.get(Sprite)?.path ?? '',
    write: (node: Node, path: string) => {
      const sprite = node.get(Sprite);
      if (sprite) sprite.path = path;
    },
    join: instead,
    mix: stay,
  },
};

function number(
  key: 'x' | 'y' | 'angle' | 'scaleX' | 'scaleY' | 'opacity' | 'color' | 'zIndex',
  join: Field<number>['join'],
): Field<number> {
  return {
    read: (node) => node[key],
    write: (node, value) => {
      node[key] = value;
    },
    join,
    mix: (from, to, share) => from + (to - from) * share,
  };
}
function plus(rest: number, value: number): number {
  return rest + value;
}
function times(rest: number, value: number): number {
  return rest * value;
}
function instead<V>(_rest: V, value: V): V {
  return value;
}
function stay<V>(from: V): V {
  return from;
}

interface Key<V> {
  readonly at: Seconds;
  readonly value: V;
  readonly ease: Ease;
}
type Way<V> = readonly [Key<V>, ...Key<V>[]];

const inOrder = <V extends number | string>(keys: Keys<V>): Key<V>[] =>
  Object.entries(keys)
    .map(([at, key]) =>
      typeof key === 'object'
        ? { at: Number(at), value: key[0], ease: ease[key[1]] }
        : { at: Number(at), value: key, ease: ease.linear },
    )
    .sort((a, b) => a.at - b.at);

function valueAt<V>(keys: Way<V>, at: Seconds, mix: Field<V>['mix']): V {
  let last = keys[0];
  if (at < last.at) return last.value;
  for (const next of keys) {
    if (next.at > at) return mix(last.value, next.value, next.ease((at - last.at) / (next.at - last.at)));
    last = next;
  }
  return last.value;
}
