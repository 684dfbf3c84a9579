import { tell } from '../fromework/global/event/EventHelper';

/** Makes a callback that sends its text with the event. An empty text arrives as none. */
export const passOn = (event: string) => (text?: string) => tell(event, text);

/** Makes a callback that sends the event alone. */
export const announce = (event: string) => () => tell(event);
