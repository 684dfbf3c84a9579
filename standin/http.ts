import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { consoleActions } from './console';
import { readEnvelope } from './envelope';
import { paths } from './paths';
import { bundleData, type DataReader, file } from './sites/files';
import { kyc } from './sites/kyc';
import { pages } from './sites/pages';
import { payment } from './sites/payment';
import { type Answer, json, type Site, type Visit } from './sites/site';
import { support } from './sites/support';
import { appUpdate } from './sites/update';
import type { Line, Request } from './troubles';
import { type Fields, parse, unwrap } from './wire';
import { Call, lookUp, Refusal, settle, type World } from './world';

const MAX_BODY = 16 * 1024 * 1024;

/** Turns a visit to one part of the service into a request that can be answered. */
type Reader = (visit: Visit) => Request<Answer | Promise<Answer>>;

const openHeaders = { 'Access-Control-Allow-Origin': '*', 'Cache-Control': 'no-store' };

/** The `Cache-Control` of what never changes under the same address. */
export const LASTING = 'public, max-age=31536000, immutable';

/** Reads the requests that the service answers itself; those for the client's files give undefined. */
export function httpReader(world: World, root: string, readData: DataReader) {
  const parts = partsOfService(root, readData);
  return async (request: IncomingMessage) => {
    const origin = `http://${request.headers.host ?? 'localhost'}`;
    const [path = '', query = ''] = (request.url ?? '').split(/\?(.*)/s);
    const part = parts.find(([start]) => path === start || path.startsWith(`${start}/`));
    if (!part) return undefined;
    const [start, read] = part;
    return read({
      world,
      origin,
      method: request.method ?? 'GET',
      address: decode(path).slice(1),
      path: decode(path.slice(start.length)),
      query: readQuery(query),
      headers: request.headers,
      body: await readBody(request),
    });
  };
}

export function httpLine(response: ServerResponse): Line<Answer> {
  const send = (answer: Answer) =>
    deliver(response, answer, { ...openHeaders, ...(answer.isLasting && { 'Cache-Control': LASTING }) });
  return {
    send,
    sendEmpty: () => send({ status: 200, type: 'text/plain', body: '' }),
    fail: () => send({ status: 500, type: 'text/plain', body: 'Ordered failure' }),
    cut: () => response.destroy(),
  };
}

/** Sends texts compressed if the browser accepts that; all other types are compressed already. */
export function deliver(
  response: ServerResponse,
  { status, type, body }: Answer,
  headers: OutgoingHttpHeaders,
) {
  const isPacked =
    /^text\/|json|svg/.test(type) && /\bgzip\b/.test(String(response.req.headers['accept-encoding']));
  const packing = isPacked && { 'Content-Encoding': 'gzip' };
  response
    .writeHead(status, { ...headers, ...packing, 'Content-Type': type, Vary: 'Accept-Encoding' })
    .end(isPacked ? gzipSync(body) : body);
}

/** Browsers ask before they send the client's headers to another address. */
export function answerPreflight(request: IncomingMessage, response: ServerResponse) {
  const headers = {
    ...openHeaders,
    'Access-Control-Allow-Methods': 'GET, POST',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
  };
  response.writeHead(204, headers).end();
}

function partsOfService(root: string, readData: DataReader) {
  const data = site(bundleData(readData));
  const parts: readonly [string, Reader][] = [
    [paths.config, envelopes],
    [paths.login, envelopes],
    [paths.console, actions],
    [paths.kyc, site(kyc)],
    [paths.payment, site(payment)],
    [paths.website, site(pages)],
    [paths.support, site(support)],
    [paths.store, data],
    [paths.data, data],
    [paths.update, site(appUpdate(readData))],
    [paths.pictures, site(({ path }) => file(join(root, 'standin/pictures'), path))],
    [paths.fonts, site(({ path }) => file(join(root, 'node_modules/@fontsource-variable'), path))],
  ];
  return parts.filter(([start]) => start !== '');
}

function envelopes({ world, body, query, origin }: Visit): ReturnType<Reader> {
  const request = readEnvelope(world, body ? parse(body) : query, origin);
  return {
    ...request,
    answer: (refusal) => ({ status: 200, type: 'application/json', body: request.answer(refusal) }),
  };
}

function actions({ world, path, query, body, origin }: Visit): ReturnType<Reader> {
  const name = path.slice(1);
  const data = { ...unwrap(query).content, ...unwrap(parse(body)).content };
  return {
    name,
    data,
    answer(refusal) {
      const result = settle(name, lookUp(consoleActions, name), new Call(world, data, origin), refusal);
      return json(result instanceof Refusal ? { code: result.code, msg: result.message } : result);
    },
  };
}

function site(answer: Site): Reader {
  return (visit) => ({
    name: visit.address,
    data: visit.query,
    answer: async (refusal) => (refusal ? json({}, refusal) : ((await answer(visit)) ?? json({}, 404))),
  });
}

/** Unlike in a form's query, a plus sign stands for itself. */
function readQuery(query: string): Fields {
  const pairs = query.split('&').map((pair) => pair.split(/=(.*)/s).map(decode));
  return Object.fromEntries(pairs.map(([name = '', value = '']) => [name, value]));
}

export function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

export async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    if (size > MAX_BODY) throw new Error('The body is too large');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks).toString();
}
