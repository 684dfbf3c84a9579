import { Component, type Label } from '#engine';
import { hear } from '#src/Game/fromework/global/event/EventHelper';
import { RedDotEvent } from '../global/enum/game/Event';
import { RedDotModel } from '../model/RedDotModel';

const MOST = 99;

/** Shows on its node the first count of its keys that is not 0, or hides it. */
export class RedDot extends Component {
  override bound: readonly string[] = ['Binds', 'CountLabel'];
  Binds: readonly string[] = [];
  CountLabel: Label | null = null;

  /** Listens from the start: a badge that hides itself is never enabled, and would not hear of changes. */
  override preload(): void {
    this.listen();
    this.refresh();
  }

  /** For rows, which learn their keys with their data. */
  setBindKeys(keys: readonly string[]): void {
    this.listen();
    this.Binds = keys;
    this.refresh();
  }

  refresh(): void {
    const count = this.Binds.map((key) => RedDotModel.Instance.getState(key)).find((count) => count > 0);
    this.node.active = count !== undefined;
    if (count !== undefined && this.CountLabel) this.CountLabel.text = Math.min(count, MOST);
  }

  private listen(): void {
    hear(this, { [RedDotEvent.REFRESH_RED_DOT]: this.refresh });
  }
}
