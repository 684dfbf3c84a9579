import { type HttpRequest, loop, ports } from '#engine';

const HEADERS = {
  'Content-Type': 'application/json',
  'Access-Control-Allow-Methods': 'GET, POST',
  'Access-Control-Allow-Headers': 'x-requested-with,content-type',
};

/** The callback gets an error or a text; the other one is null. There is no time-out. */
export function jsonRequest(
  method: HttpRequest['method'],
  address: string,
  body: object | undefined,
  callback: (error: string | null, text: string | null) => void,
): void {
  const request = { method, url: address, headers: HEADERS, ...(body && { body: JSON.stringify(body) }) };
  ports().http.send(request, (result) =>
    loop.guard(() => {
      if (result.kind !== 'loaded') callback('Request failed', null);
      else if (result.status < 200 || result.status > 299) {
        callback(`Request failed with status ${result.status}`, null);
      } else callback(null, result.text);
    }),
  );
}
