import { Component } from '#engine';
import { type Events, hear, hearNoMore } from '../global/event/EventHelper';
import type { Handlers } from '../global/event/EventWorker';

/** A screen, or a part of one. While it is enabled, it hears the events and messages that it lists. */
export abstract class Listener extends Component {
  /** Handlers for the application's events. */
  protected readonly events: Events = {};
  /** Handlers for the service's messages, whose data may be anything. */
  protected readonly messages: Handlers = {};

  override onEnable(): void {
    hear(this, this.events, this.messages);
  }
  override onDisable(): void {
    hearNoMore(this);
  }
}
