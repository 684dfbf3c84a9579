import { after, cancelTimer } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { networkText } from '#src/Game/fromework/net/networkText';
import { game } from '../game';
import { tell } from '../global/event/EventHelper';
import { HEARTBEAT } from '../names';
import { deliver } from './deliver';
import { HearBeat } from './HearBeat';
import { NetHttp, QuietHttp } from './NetHttp';
import { NetState } from './NetState';
import * as NetUtils from './NetUtils';
import { NetWebSocket, SocketState } from './NetWebSocket';

/** How the client talks to the game service: requests go out here, answers arrive on the `Net` bus. */
export class NetHelper {
  private httpUrl = '';
  private reconnect: number | undefined;

  static get Instance(): NetHelper {
    return single(NetHelper);
  }

  constructor() {
    const tellOfNoMessage = () => tell(NetState.NET_HTTP_NO_MESSAGE);
    NetHttp.Instance.bindCallback(
      () => tell(NetState.NET_HTTP_ERROR),
      () => {
        tell(NetState.NET_HTTP_TIMEOUT);
        // games go on without HTTP while the socket is open
        if (this.getConnectState() !== SocketState.OPEN) game().showNetworkAlert('http');
      },
      (message) => {
        if (!receive(message)) tellOfNoMessage();
      },
      tellOfNoMessage,
      () => game().endNetworkAlert('http'),
    );
    NetWebSocket.Instance.bindCallback({
      open: () => {
        cancelTimer(this.reconnect);
        game().hideWaiting();
        game().endNetworkAlert('socket');
        // HTTP is tried again at once
        game().endNetworkAlert('http');
        HearBeat.Instance.begin();
        tell(NetState.NET_WEBSOCKET_CONNECT_OPEN);
        for (const http of [NetHttp.Instance, QuietHttp.Instance]) http.tryNow();
      },
      error: () => tell(NetState.NET_WEBSOCKET_CONNECT_ERROR),
      close: () => {
        tell(NetState.NET_WEBSOCKET_CONNECT_CLOSE);
        HearBeat.Instance.end();
        this.connectLater();
      },
      drop: () => {
        tell(NetState.NET_WEBSOCKET_CONNECT_DROP);
        HearBeat.Instance.end();
        this.connectLater();
        game().showNetworkAlert('socket');
      },
      message: receive,
    });
  }

  set HttpUrl(address: string | undefined) {
    this.httpUrl = address ?? '';
  }
  set WebSocketUrl(address: string) {
    NetWebSocket.Instance.webSocketUrl = address;
  }

  makeMsg([m, f]: readonly [string, string, 'http'?], d: object): NetUtils.Envelope {
    return { m, f, d };
  }

  /** Sends a request over the socket, as soon as that is open. */
  send(envelope: NetUtils.Envelope): void {
    if (envelope.m !== HEARTBEAT.request[0]) game().showWaiting(2, networkText('NETWORK_CONNECTING'));
    NetWebSocket.Instance.sendMsg(envelope);
  }

  sendHttp(envelope: NetUtils.Envelope, useGet = false): void {
    if (useGet) NetHttp.Instance.get(this.httpUrl, envelope);
    else NetHttp.Instance.post(this.httpUrl, envelope);
  }

  connect(): void {
    if (!NetWebSocket.Instance.webSocketUrl) return;
    game().showWaiting(0, networkText('NETWORK_CONNECTING'));
    tell(NetState.NET_WEBSOCKET_CONNECT_BEGIN);
    NetWebSocket.Instance.connect();
  }

  private connectLater(): void {
    cancelTimer(this.reconnect);
    this.reconnect = after(NetUtils.ReconnectionDelay, () => this.connect());
  }

  getConnectState(): number {
    return NetWebSocket.Instance.readyState;
  }

  /** Called at a login: drops waiting requests, which belong to another player, or to nobody. */
  forgetRequests(): void {
    NetHttp.Instance.forget();
    NetWebSocket.Instance.forgetRequests();
  }

  /** Closes the socket; a new connection follows. */
  closeWS(): void {
    NetWebSocket.Instance.close();
  }
  dropWS(): void {
    NetWebSocket.Instance.drop();
  }
}

/** Takes a message from the service. Returns false if it isn't one. */
function receive(message: unknown): boolean {
  game().hideWaiting();
  return deliver(message);
}
