import { EventHelper } from '../fromework/global/event/EventHelper';

export function emit(event: string, payload?: unknown): void {
  EventHelper.Instance.Global.emit(event, payload);
}

/** A callback whose text goes out with the event; an empty one arrives as none. */
export const passOn = (event: string) => (text?: string) => emit(event, text);

/** A callback that carries nothing. */
export const announce = (event: string) => () => emit(event);
