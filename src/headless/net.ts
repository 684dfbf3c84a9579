import { WebSocket } from 'ws';
import { after, cancelTimer, type HttpPort, type SocketPort } from '#engine';
import { http } from '../browser/http';
import { socketAddress, socketOver } from '../browser/standardSocket';

/** Requests and sockets that really go out; addresses without an origin belong to `server`. */
export function netTo(server: string) {
  const open = new Set<() => void>();
  return {
    http: timedHttp(server, open),
    sockets: wsSockets(server, open),
    /** Ends all that is under way, without calling back. */
    end: () => {
      for (const stop of open) stop();
    },
  };
}

/** Time-outs go by the client's clock. */
const timedHttp = (server: string, open: Set<() => void>): HttpPort => ({
  send({ timeout, ...request }, done) {
    const url = new URL(request.url, server).href;
    const abort = http.send({ ...request, url }, (result) => {
      cancel();
      done(result);
    });
    const expire = () => {
      cancel();
      done({ kind: 'timeout' });
    };
    const timer = timeout === undefined ? undefined : after(timeout, expire);
    const cancel = () => {
      cancelTimer(timer);
      open.delete(cancel);
      abort();
    };
    open.add(cancel);
    return cancel;
  },
});

const wsSockets = (server: string, open: Set<() => void>): SocketPort => ({
  open(url) {
    const line = new WebSocket(socketAddress(url, server));
    const socket = socketOver(line);
    const stop = () => {
      socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
      line.close();
    };
    line.on('close', () => open.delete(stop));
    open.add(stop);
    return socket;
  },
});
