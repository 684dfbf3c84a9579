import { Component } from '#engine';

interface Listener {
  readonly caller: unknown;
  readonly func: (data: never) => void;
}

/** The bus between the parts of the offline Ludo table. Each event has one listener at most. */
export class ShellEventMgr extends Component {
  /** The bus of the running table. */
  static Instance: ShellEventMgr | null = null;

  private readonly events_map = new Map<string, Listener>();

  override onLoad(): void {
    if (ShellEventMgr.Instance?.isValid) this.destroy();
    else ShellEventMgr.Instance = this;
  }
  override onDestroy(): void {
    if (ShellEventMgr.Instance === this) ShellEventMgr.Instance = null;
  }

  /** Replaces the listener that the event had before. */
  add_event_listenner<T>(name: string, caller: unknown, func: (data: T) => void): void {
    this.events_map.set(name, { caller, func });
  }
  remove_event_listenner(name: string): void {
    this.events_map.delete(name);
  }
  /** Calls the listener at once, not later. */
  dispatch_event(name: string, data?: unknown): void {
    const listener = this.events_map.get(name);
    listener?.func.call(listener.caller, data as never);
  }
}
