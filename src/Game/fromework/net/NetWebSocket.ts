import { after, assets, loop, type Milliseconds, PlainFile, ports, type Socket } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import * as Platform from '#src/Game/platform/Platform';
import * as NetUtils from './NetUtils';
import { RequestQueue } from './RequestQueue';

export const SocketState = { CONNECTING: 0, OPEN: 1, CLOSING: 2, CLOSED: 3 } as const;

/** How long opening may take. On a dead line, a browser would go on trying for minutes. */
const LONGEST_OPENING: Milliseconds = 20_000;

interface SocketCallbacks {
  open(): void;
  error(): void;
  close(): void;
  /** Too many attempts in a row have failed. */
  drop(): void;
  message(message: unknown): void;
}

/** The one socket to the game service, and the requests that wait for it to open. */
export class NetWebSocket {
  webSocketUrl = '';

  /** The current socket, until it has closed. Reports of earlier ones are ignored. */
  private socket: Socket | null = null;
  private readonly queue = new RequestQueue();
  /** How often connecting was tried since the last opening or drop. */
  private attempts = 0;
  private isPreparing = false;
  private callbacks: SocketCallbacks | undefined;

  static get Instance(): NetWebSocket {
    return single(NetWebSocket);
  }

  get readyState(): number {
    return this.socket?.readyState ?? SocketState.CLOSED;
  }

  bindCallback(callbacks: SocketCallbacks): void {
    this.callbacks = callbacks;
  }

  connect(): void {
    const isUnderWay = this.isPreparing || this.readyState <= SocketState.OPEN;
    if (!this.webSocketUrl || isUnderWay) return;
    this.socket = null;
    if (this.attempts > NetUtils.ReconnectionCount) {
      console.log('webSocket drop');
      this.attempts = 0;
      this.callbacks?.drop();
      return;
    }
    this.attempts++;
    console.log(`connect ... ${this.webSocketUrl}`);
    if (Platform.isAndroid()) this.openWithAuthorities();
    else this.open();
  }

  /** Doesn't wait for the other side, which may be gone. Another attempt to connect follows. */
  close(): void {
    const { socket } = this;
    if (!socket) return;
    socket.close();
    this.closed();
  }

  drop(): void {
    this.attempts = 0;
    this.forgetRequests();
    this.close();
  }

  sendMsg(envelope: NetUtils.Envelope): void {
    if (this.readyState === SocketState.OPEN) this.send(envelope);
    else this.queue.add(envelope);
  }

  forgetRequests(): void {
    this.queue.clear();
  }

  /** On Android, sockets know only the certificate authorities that the app brings. */
  private openWithAuthorities(): void {
    this.isPreparing = true;
    assets.resources.load('cacert', PlainFile, (_error, file) => {
      this.isPreparing = false;
      if (file) this.open(file.address);
      else this.closed();
    });
  }

  private open(authorities?: string): void {
    let socket: Socket;
    try {
      socket = ports().sockets.open(this.webSocketUrl, authorities);
    } catch (error) {
      console.error(`webSocket error ${error}`);
      this.closed();
      return;
    }
    this.socket = socket;
    const ifCurrent = (task: () => void) => {
      if (this.socket === socket) loop.guard(task);
    };
    socket.onopen = () => ifCurrent(() => this.opened());
    socket.onmessage = ({ data }) =>
      ifCurrent(() => this.callbacks?.message(NetUtils.readJson(String(data)) || {}));
    socket.onerror = (event) =>
      ifCurrent(() => {
        console.error('webSocket error', event);
        this.callbacks?.error();
      });
    socket.onclose = () => ifCurrent(() => this.closed());
    after(LONGEST_OPENING, () => {
      if (this.socket === socket && socket.readyState === SocketState.CONNECTING) this.close();
    });
  }

  /** Sends waiting requests first: if listeners then ask for the current state, it includes their effects. */
  private opened(): void {
    console.log('webSocket open,');
    this.attempts = 0;
    for (const envelope of this.queue.take()) this.send(envelope);
    this.callbacks?.open();
  }

  private closed(): void {
    console.log('webSocket close,');
    this.socket = null;
    this.callbacks?.close();
  }

  private send(envelope: NetUtils.Envelope): void {
    const text = (message: object) => JSON.stringify(NetUtils.encodeMsg(message));
    console.log(`[${ports().now()}]WS was sended:${text(NetUtils.masked(envelope))}`);
    this.socket?.send(text(envelope));
  }
}
