import type { Socket, SocketPort } from '#engine';

const [CONNECTING, OPEN, CLOSED] = [0, 1, 3];

/** The client's end of a socket; the test plays the server. */
export class FakeSocket implements Socket {
  readyState = CONNECTING;
  onopen: Socket['onopen'] = null;
  onmessage: Socket['onmessage'] = null;
  onerror: Socket['onerror'] = null;
  onclose: Socket['onclose'] = null;
  /** What the client sent. */
  readonly sent: string[] = [];

  constructor(
    readonly url: string,
    readonly caFile?: string,
  ) {}

  send(text: string): void {
    if (this.readyState !== OPEN) throw new Error('the socket is not open');
    this.sent.push(text);
  }
  /** The close event comes later, as with a real socket: `drop` brings it. */
  close(): void {
    if (this.readyState !== CLOSED) this.readyState = 2;
  }

  accept(): void {
    this.readyState = OPEN;
    this.onopen?.();
  }
  receive(data: string | object): void {
    this.onmessage?.({ data: typeof data === 'string' ? data : JSON.stringify(data) });
  }
  drop(error?: string): void {
    if (this.readyState === CLOSED) return;
    this.readyState = CLOSED;
    if (error) this.onerror?.({ message: error });
    this.onclose?.();
  }
}

export class FakeSockets implements SocketPort {
  readonly opened: FakeSocket[] = [];

  open(url: string, caFile?: string): FakeSocket {
    const socket = new FakeSocket(url, caFile);
    this.opened.push(socket);
    return socket;
  }
  get last(): FakeSocket {
    const socket = this.opened.at(-1);
    if (!socket) throw new Error('no socket was opened');
    return socket;
  }
  end(): void {
    for (const socket of this.opened) {
      socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
      socket.readyState = CLOSED;
    }
    this.opened.length = 0;
  }
}
