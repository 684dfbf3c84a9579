import { Component, type Sprite } from '#engine';

/** Higher levels look like the last one. */
const LAST = 6;

/** A level of refer and earn: its medal and its stars. */
export class ReferLevel extends Component {
  Icon!: Sprite;
  Name!: Sprite;

  show(level: number): void {
    const look = Math.min(LAST, Math.max(1, level));
    this.Icon.path = `refer/level${look}`;
    this.Name.path = `refer/stars${look}`;
  }
}
