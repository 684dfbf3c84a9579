import type { HttpPort, HttpRequest, HttpResult } from '#engine';

export const http: HttpPort = {
  send(request, done) {
    const call = new AbortController();
    let waiting = true;
    const finish = (result: HttpResult) => {
      if (!waiting) return;
      waiting = false;
      clearTimeout(timer);
      done(result);
    };
    const timer =
      request.timeout === undefined
        ? undefined
        : setTimeout(() => {
            finish({ kind: 'timeout' });
            call.abort();
          }, request.timeout);
    load(request, call.signal).then(finish, () => finish({ kind: 'failed' }));
    return () => {
      waiting = false;
      clearTimeout(timer);
      call.abort();
    };
  },
};

async function load(request: HttpRequest, signal: AbortSignal): Promise<HttpResult> {
  const { method, url, headers, body, binary } = request;
  const response = await fetch(url, { method, headers, signal, ...(body !== undefined && { body }) });
  return {
    kind: 'loaded',
    status: response.status,
    text: binary ? '' : await response.text(),
    bytes: binary ? new Uint8Array(await response.arrayBuffer()) : null,
  };
}
