/** Events on the `Global` bus about the connection. They carry nothing. */
export const NetState = {
  NET_WEBSOCKET_CONNECT_BEGIN: 'NET_WEBSOCKET_CONNECT_BEGIN',
  NET_WEBSOCKET_CONNECT_OPEN: 'NET_WEBSOCKET_CONNECT_OPEN',
  NET_WEBSOCKET_CONNECT_ERROR: 'NET_WEBSOCKET_CONNECT_ERROR',
  NET_WEBSOCKET_CONNECT_CLOSE: 'NET_WEBSOCKET_CONNECT_CLOSE',
  NET_WEBSOCKET_CONNECT_DROP: 'NET_WEBSOCKET_CONNECT_DROP',
  NET_HTTP_TIMEOUT: 'NET_HTTP_TIMEOUT',
  NET_HTTP_ERROR: 'NET_HTTP_ERROR',
  /** The reply to a request should have been a message, but was something else. */
  NET_HTTP_NO_MESSAGE: 'NET_HTTP_NO_MESSAGE',
} as const;
export type NetState = (typeof NetState)[keyof typeof NetState];
