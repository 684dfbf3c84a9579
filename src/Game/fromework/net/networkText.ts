import { bindings } from '#engine';

/** What the player reads before the text tables are loaded. */
const FIRST = {
  NETWORK_CONNECTING: 'Connecting...',
  NETWORK_ASKING: 'Connecting',
  NETWORK_CHECK: 'Please check your network',
} as const;

export const networkText = (id: keyof typeof FIRST): string => bindings.text(`Language.${id}`) || FIRST[id];
