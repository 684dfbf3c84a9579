import type { IncomingHttpHeaders } from 'node:http';
import { paths } from '../paths';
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
  /** Whether this address will always answer the same. */
  readonly isLasting?: boolean;
}

/** Answers one part of the address space; undefined is a page that doesn't exist. */
export type Site = (visit: Visit) => Answer | undefined | Promise<Answer | undefined>;

export function json(value: unknown, status = 200): Answer {
  return { status, type: 'application/json', body: JSON.stringify(value) };
}

/** The same fonts as in the client. */
const fonts = [
  ['latin', 'U+0-24F, U+2000-20CF'],
  ['devanagari', 'U+900-97F'],
]
  .map(([part, letters]) => {
    const address = `${paths.fonts}/baloo-2/files/baloo-2-${part}-wght-normal.woff2`;
    return `@font-face { font-family: 'Baloo 2'; font-weight: 400 800; src: url(${address}); unicode-range: ${letters} }`;
  })
  .join('\n  ');

export function page(title: string, content: string): Answer {
  const body = `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  ${fonts}
  html { color: #fff6e2; background: #0b2740; accent-color: #27bfb2 }
  body { font: 500 22px/1.4 'Baloo 2', sans-serif; max-width: 34em; margin: 1em auto; padding: 0 1em }
  h1 { color: #ffe08a; font-size: 1.5em }
  h2 { font-size: 1.1em; margin: 1.2em 0 0 }
  p { margin: 0.3em 0 }
  a { color: #7cebd8 }
  button {
    font: inherit; font-weight: 700; color: #4a1e00; background: linear-gradient(#ffe08a, #f29a1c);
    border: 0; border-radius: 14px; padding: 0.6em 1.4em; margin: 0 0.6em 0.6em 0
  }
  input {
    font: inherit; color: inherit; background: #061829; border: 1px solid #3f7fa8; border-radius: 12px;
    padding: 0.6em 0.8em; margin: 0 0.6em 0.6em 0
  }
  details {
    background: linear-gradient(#174a72, #103553); border: 1px solid #2c6a96; border-radius: 12px;
    padding: 0.4em 1em; margin-bottom: 8px
  }
  summary { cursor: pointer }
  .own { display: block; margin-left: 30%; color: #7cebd8 }
</style>
<h1>${title}</h1>
${content}
`;
  return { status: 200, type: 'text/html; charset=utf-8', body };
}
