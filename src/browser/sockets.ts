import type { SocketPort } from '#engine';
import { socketAddress, socketOver } from './standardSocket';

/** The browser has certificate authorities of its own. */
export const sockets: SocketPort = {
  open: (url) => socketOver(new WebSocket(socketAddress(url, location.href))),
};
