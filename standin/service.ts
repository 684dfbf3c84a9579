import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';
import { promisify } from 'node:util';
import { type Clock, systemClock } from './clock';
import { obey } from './commands';
import { readEnvelope } from './envelope';
import { answerPreflight, httpLine, httpReader } from './http';
import { newWorld } from './newWorld';
import { paths } from './paths';
import { type DataReader, dataIn } from './sites/files';
import { type Link, Sockets, socketLine } from './sockets';
import { Troubles } from './troubles';
import { type Fields, parse } from './wire';
import { sender, type World } from './world';

/** Serves the client's own files: answers all requests that the service doesn't. */
export type ClientFiles = (request: IncomingMessage, response: ServerResponse) => void | Promise<void>;

export interface ServiceOptions {
  clock?: Clock;
  /** From 0 up to, but not including, 1. */
  random?: () => number;
  client?: ClientFiles;
  /** Reads the client's data; without it, they come from the sources. */
  data?: DataReader;
  /** The project's folder. */
  root?: string;
  /** Told of every request before it is handled. */
  onRequest?: (name: string, data: Fields) => void;
  log?: (line: string) => void;
  /** A running service to replace: its server and players are taken over, its rooms aren't. */
  former?: { readonly server: Server; readonly world: World; retire(): void };
}

export type Service = ReturnType<typeof createService>;

/** A small game service that speaks the client's protocol, for development and tests. */
export function createService(options: ServiceOptions = {}) {
  const { clock = systemClock, random = Math.random, log = console.log, root = process.cwd() } = options;
  const { client = notFound, data = dataIn(join(root, 'assets')), onRequest = () => {}, former } = options;
  let plugged = true;

  const push: World['push'] = (controller, action, data, player) =>
    sockets.push(controller, action, data, player);
  const world = newWorld({ clock, random, log, push }, { former: former?.world });
  const troubles = new Troubles(clock);
  const sockets = new Sockets((link, frame) => {
    receive(link, frame).catch((error) => log(`Dropped a frame: ${error}`));
  });

  async function receive(link: Link, frame: string) {
    const request = readEnvelope(world, parse(frame), link.origin, link.player);
    link.wrapped = request.wrapped;
    link.player = sender(world, request.data) ?? link.player;
    onRequest(request.name, request.data);
    await troubles.exchange(request, socketLine(link));
  }

  const readHttp = httpReader(world, root, data);
  const server = former?.server ?? createServer();
  const listeners = {
    request(request: IncomingMessage, response: ServerResponse) {
      answer(request, response).catch((error) => {
        log(`Dropped a request to ${request.url?.split('?')[0]}: ${error}`);
        response.destroy();
      });
    },
    upgrade(request: IncomingMessage, stream: Duplex, head: Buffer) {
      const isOurs = request.url === paths.socket || server.listenerCount('upgrade') === 1;
      if (plugged && request.url === paths.socket) sockets.accept(request, stream, head);
      else if (isOurs) stream.destroy();
    },
  };

  async function answer(request: IncomingMessage, response: ServerResponse) {
    if (request.method === 'OPTIONS') return answerPreflight(request, response);
    if (request.url?.startsWith(`${paths.commands}/`)) return obey(service, request, response);
    const read = await readHttp(request);
    if (!read) return client(request, response);
    if (!plugged) return void response.destroy();
    onRequest(read.name, read.data);
    await troubles.exchange(read, httpLine(response));
  }

  const service = {
    server,
    world,
    troubles,
    sockets,

    /** Port 0 takes any free one. The result is the address to open. */
    async listen(port = 0, host = 'localhost'): Promise<string> {
      server.listen(port, host);
      await once(server, 'listening');
      const address = server.address();
      return `http://${host}:${typeof address === 'object' ? address?.port : port}`;
    },

    /** Leaves the server to another service. */
    retire() {
      server.off('request', listeners.request).off('upgrade', listeners.upgrade);
      world.rooms.close();
      sockets.cut();
    },

    async close() {
      sockets.cut();
      server.closeAllConnections();
      await promisify(server.close.bind(server))();
    },

    /** Cuts every connection and takes no new one, until it is plugged in again. */
    unplug() {
      plugged = false;
      sockets.cut();
    },

    plug() {
      plugged = true;
    },
  };
  former?.retire();
  server.on('request', listeners.request).on('upgrade', listeners.upgrade);
  return service;
}

function notFound(_request: IncomingMessage, response: ServerResponse) {
  response.writeHead(404).end();
}
