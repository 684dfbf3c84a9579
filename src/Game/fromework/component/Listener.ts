import { Component } from '#engine';
import { type Events, hear, hearNoMore } from '../global/event/EventHelper';
import type { Handlers } from '../global/event/EventWorker';

/** A screen, or a part of one or of a table: for as long as it is on, it hears what its tables name. */
export abstract class Listener extends Component {
  /** What the application tells. */
  protected readonly events: Events = {};
  /** What the service sends: unread, it may be anything. */
  protected readonly messages: Handlers = {};

  override onEnable(): void {
    hear(this, this.events, this.messages);
  }
  override onDisable(): void {
    hearNoMore(this);
  }
}
