import { Component } from '#engine';
import type { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { EventHelper } from '#src/Game/fromework/global/event/EventHelper';
import type { BusHandler } from '#src/Game/fromework/global/event/EventWorker';
import { AudioHelper } from '#src/Game/fromework/helper/AudioHelper';

/** A part of a table that hears what happens in the room for as long as it is on. */
export abstract class TablePart extends Component {
  /** By the event's name. */
  protected abstract readonly events: Readonly<Record<string, BusHandler<never>>>;

  override onEnable(): void {
    const { Global } = EventHelper.Instance;
    for (const [name, handler] of Object.entries(this.events)) Global.bind(name, handler, this);
  }
  override onDisable(): void {
    EventHelper.Instance.Global.unbindByTarget(this);
  }

  protected playSound(sound: SoundPath): void {
    AudioHelper.Instance.playEffect(sound);
  }
}
