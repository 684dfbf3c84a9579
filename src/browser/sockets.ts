import type { SocketPort } from '#engine';
import { socketAddress, socketOver } from './standardSocket';

/** `caFile` isn't needed: browsers have certificate authorities of their own. */
export const sockets: SocketPort = {
  open: (url) => socketOver(new WebSocket(socketAddress(url, location.href))),
};
