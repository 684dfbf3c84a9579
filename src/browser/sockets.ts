import type { Socket, SocketPort } from '#engine';

/** The browser has certificate authorities of its own. */
export const sockets: SocketPort = {
  open(url) {
    const address = new URL(url, location.href);
    address.protocol = address.protocol.replace('http', 'ws');
    const line = new WebSocket(address);
    const socket: Socket = {
      get readyState() {
        return line.readyState;
      },
      onopen: null,
      onmessage: null,
      onerror: null,
      onclose: null,
      send: (text) => line.send(text),
      close: () => line.close(),
    };
    line.onopen = () => socket.onopen?.();
    line.onmessage = (event) => socket.onmessage?.(event);
    line.onerror = (event) => socket.onerror?.(event);
    line.onclose = () => socket.onclose?.();
    return socket;
  },
};
