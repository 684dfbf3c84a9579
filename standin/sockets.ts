import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { writeEnvelope } from './envelope';
import type { Player } from './players';
import type { Line } from './troubles';

const MAX_FRAME = 1024 * 1024;

export interface Link {
  readonly socket: WebSocket;
  readonly origin: string;
  /** Known from the first request that shows a valid login. */
  player: Player | undefined;
  /** Whether pushes are wrapped: they are if the last request was. */
  wrapped: boolean;
}

/** The open sockets of all clients. */
export class Sockets {
  private readonly server = new WebSocketServer({ noServer: true, maxPayload: MAX_FRAME });
  private readonly links = new Set<Link>();

  constructor(private readonly onFrame: (link: Link, frame: string) => void) {}

  accept(request: IncomingMessage, stream: Duplex, head: Buffer) {
    const origin = `http://${request.headers.host}`;
    this.server.handleUpgrade(request, stream, head, (socket) => {
      const link: Link = { socket, origin, player: undefined, wrapped: false };
      this.links.add(link);
      socket.on('message', (frame) => this.onFrame(link, frame.toString()));
      socket.on('close', () => this.links.delete(link));
      socket.on('error', () => socket.terminate());
    });
  }

  push(m: string, f: string, d: unknown, player?: Player) {
    for (const link of this.linksOf(player)) link.socket.send(writeEnvelope({ m, f, d }, link.wrapped));
  }

  cut(player?: Player) {
    for (const link of this.linksOf(player)) link.socket.terminate();
  }

  private linksOf(player: Player | undefined): Link[] {
    return [...this.links].filter((link) => !player || link.player === player);
  }
}

export function socketLine({ socket }: Link): Line<string> {
  return {
    send: (frame) => frame && socket.send(frame),
    sendEmpty: () => socket.send(''),
    fail: () => socket.close(1011),
    cut: () => socket.terminate(),
  };
}
