import { tell } from '../fromework/global/event/EventHelper';

/** A callback whose text goes out with the event; an empty one arrives as none. */
export const passOn = (event: string) => (text?: string) => tell(event, text);

/** A callback that carries nothing. */
export const announce = (event: string) => () => tell(event);
