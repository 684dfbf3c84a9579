import { Component } from '#engine';

/** The veils on the screen, the latest last. */
let veils: readonly Veil[] = [];

/** Darkens what lies below a window. Of several windows only the topmost one does, or the lowest would turn black. */
export class Veil extends Component {
  override onEnable(): void {
    show([...veils, this]);
  }
  override onDisable(): void {
    show(veils.filter((veil) => veil !== this));
  }

  /** Of the window that it belongs to. */
  get height(): number {
    return this.node.parent?.zIndex ?? 0;
  }
}

function show(now: readonly Veil[]): void {
  veils = now.toSorted((a, b) => a.height - b.height);
  for (const { node } of veils) node.unseen = node !== veils.at(-1)?.node;
}
