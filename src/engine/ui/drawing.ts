import { Dirty } from '../changes';
import { Component, type Settable } from '../component';
import type { Node } from '../node';
import type { Picture } from '../placed';

/** A component that changes how its node looks for as long as it is enabled. */
export abstract class Visual extends Component {
  /** @internal */
  static defaults: Readonly<Record<string, unknown>> = {};

  private readonly values: Record<string, unknown>;

  constructor() {
    super();
    this.values = { ...new.target.defaults };
    this.bound = Object.keys(this.values);
  }

  /**
   * Gives a class its settings: a real change calls `changed`, and a copy of the node takes them over.
   * A setting for which the class has accessors keeps them.
   */
  static settings<T extends Visual>(type: { prototype: T; defaults: object }, defaults: Settable<T>): void {
    type.defaults = { ...type.defaults, ...defaults };
    for (const key of Object.keys(defaults)) {
      if (Object.hasOwn(type.prototype, key)) continue;
      Object.defineProperty(type.prototype, key, {
        get(this: Visual) {
          return this.values[key];
        },
        set(this: Visual, value: unknown) {
          if (value === this.values[key]) return;
          this.values[key] = value;
          if (this.isValid) this.changed();
        },
      });
    }
  }

  protected abstract show(on: boolean): void;
  protected abstract changed(): void;

  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(v: boolean) {
    super.enabled = v;
    if (this.isValid) this.show(v);
  }
  override join(node: Node): void {
    super.join(node);
    this.show(true);
  }
  override destroy(): void {
    if (this.isValid) this.show(false);
    super.destroy();
  }
}

/** A component that draws: its node has it as its picture. */
export abstract class Drawing extends Visual implements Picture {
  abstract readonly kind: Picture['kind'];

  protected show(on: boolean): void {
    if (on) this.node.picture = this;
    else if (this.node.picture === this) this.node.picture = null;
  }
  protected changed(): void {
    this.node.mark(Dirty.Picture);
  }
}
