import { Component } from '#engine';
import { type Sent, toRecord } from '../client/model/common/record';
import { lobby } from '../client/model/lobby';
import { EventHelper } from '../fromework/global/event/EventHelper';
import type { EventWorker } from '../fromework/global/event/EventWorker';
import { isOwnTable } from './LudoLine';

type Hearing = (data: Sent) => void;
type Hearings = Readonly<Record<string, Hearing>>;

/** A part of the Ludo table: for as long as it is on, it hears the room's messages and the table's own events. */
export abstract class LudoPart extends Component {
  /** By the message's name. */
  protected readonly messages: Hearings = {};
  /** By the event's name. */
  protected readonly events: Hearings = {};

  override onEnable(): void {
    this.listen(EventHelper.Instance.Net, this.messages);
    this.listen(EventHelper.Instance.Global, this.events);
  }
  override onDisable(): void {
    EventHelper.Instance.Net.unbindByTarget(this);
    EventHelper.Instance.Global.unbindByTarget(this);
  }

  private listen(bus: EventWorker, hearings: Hearings): void {
    for (const [name, hear] of Object.entries(hearings))
      bus.bind(name, ({ detail }) => hear(toRecord(detail)), this);
  }
}

/** Hears what is about the player's own table only. */
export const strictly =
  (hear: Hearing): Hearing =>
  (data) => {
    if (isOwnTable(data)) hear(data);
  };
/** While no table is known, every one counts. */
export const own =
  (hear: Hearing): Hearing =>
  (data) => {
    if (lobby.roomID_ludo === 0 || isOwnTable(data)) hear(data);
  };
