import type { Details } from '../../names';
import { forget, single } from '../single';
import { type BusHandler, EventWorker, type Handlers } from './EventWorker';

/** What an event carries. An event whose name is only known at run time may carry anything. */
export type Detail<Name extends string> = Name extends keyof Details
  ? Details[Name]
  : string extends Name
    ? unknown
    : undefined;
/** Handlers of the application's events: each takes what its event carries. */
export type Events = Handlers<never> & { readonly [Name in keyof Details]?: BusHandler<Details[Name]> };

/** Sends an event to all parts of the application that listen to it. */
export function tell<Name extends string>(event: Name, detail?: Detail<Name> | null): void {
  EventHelper.Instance.Global.emit(event, detail);
}

/** Lets the listener hear these events of the application and messages of the service. */
export function hear(listener: object, events: Events, messages: Handlers = {}): void {
  const { Global, Net } = EventHelper.Instance;
  for (const [name, handler] of Object.entries(events)) Global.bind(name, handler, listener);
  for (const [name, handler] of Object.entries(messages)) Net.bind(name, handler, listener);
}
/** Ends everything that the listener hears. */
export function hearNoMore(listener: object): void {
  const { Global, Net } = EventHelper.Instance;
  Global.unbindByTarget(listener);
  Net.unbindByTarget(listener);
}

/**
 * The two buses on which all parts of the client talk: `Net` carries the server's messages, `Global` the
 * application's events. Reach them through `Instance` at the moment of use: a restart makes new ones.
 */
export class EventHelper {
  readonly Net = EventWorker.create('NetEvent');
  readonly Global = EventWorker.create('GlobalEvent');
  private readonly workers = new Map<number, EventWorker>();
  private lastId = 0;

  static get Instance(): EventHelper {
    return single(EventHelper);
  }

  start(): void {
    this.Net.start(true);
    this.Global.start(true);
  }

  getWorker(): number {
    const worker = EventWorker.create();
    worker.start();
    this.workers.set(++this.lastId, worker);
    return this.lastId;
  }

  removeWorker(id: number): void {
    this.workers.get(id)?.stop(true);
    this.workers.delete(id);
  }

  stop(): void {
    this.Net.stop(true);
    this.Global.stop(true);
    for (const worker of this.workers.values()) worker.stop(true);
    this.workers.clear();
    forget(this);
  }
}
