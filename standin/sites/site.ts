import type { IncomingHttpHeaders } from 'node:http';
import type { Fields } from '../wire';
import type { World } from '../world';

export interface Visit {
  readonly world: World;
  readonly method: string;
  /** The whole path without its first slash. */
  readonly address: string;
  /** What follows the path of the part that answers. */
  readonly path: string;
  readonly query: Fields;
  readonly headers: IncomingHttpHeaders;
  readonly body: string;
  readonly origin: string;
}

export interface Answer {
  readonly status: number;
  readonly type: string;
  readonly body: string | Uint8Array;
}

/** Answers one part of the address space; undefined is a page that doesn't exist. */
export type Site = (visit: Visit) => Answer | undefined | Promise<Answer | undefined>;

export function json(value: unknown, status = 200): Answer {
  return { status, type: 'application/json', body: JSON.stringify(value) };
}

export function page(title: string, content: string): Answer {
  const body = `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { font: 18px sans-serif; max-width: 34em; margin: 2em auto; padding: 0 1em }
  button { font: inherit; padding: 0.6em 1.2em; margin: 0 0.6em 0.6em 0 }
  input { font: inherit; padding: 0.6em }
  details { padding: 0.6em 0; border-bottom: 1px solid #ccd }
  .own { display: block; margin-left: 30%; color: #0e8f8c }
</style>
<h1>${title}</h1>
${content}
`;
  return { status: 200, type: 'text/html; charset=utf-8', body };
}
