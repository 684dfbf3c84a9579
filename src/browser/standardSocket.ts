import type { Socket } from '#engine';

/** The address of a socket, which differs from that of a page on the same server only in its scheme. */
export function socketAddress(url: string, base: string): URL {
  const address = new URL(url, base);
  address.protocol = address.protocol.replace('http', 'ws');
  return address;
}

type Listener = ((event: never) => void) | null;
/** Any WebSocket that keeps to the standard. */
interface Line extends Pick<Socket, 'readyState' | 'send' | 'close'> {
  onopen: Listener;
  onmessage: Listener;
  onerror: Listener;
  onclose: Listener;
}

export function socketOver(line: Line): Socket {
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
  line.onmessage = (event: { readonly data: unknown }) => socket.onmessage?.(event);
  line.onerror = (event: unknown) => socket.onerror?.(event);
  line.onclose = () => socket.onclose?.();
  return socket;
}
