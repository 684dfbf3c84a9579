import { createHash } from 'node:crypto';
import { deployment } from './deployment';

/** Data from outside, not yet checked. */
export type Fields = Readonly<Record<string, unknown>>;

const { messageKeyName, messageKey } = deployment;
const mark = createHash('md5').update(messageKey).digest('hex');

export function wrap(content: unknown): Fields {
  const inner = Buffer.from(JSON.stringify(content)).toString('base64');
  return { [messageKeyName]: Buffer.from(inner + mark).toString('base64') };
}

/** The content of a message, whether it came wrapped or plain. */
export function unwrap(message: Fields): { content: Fields; wrapped: boolean } {
  const text = message[messageKeyName];
  if (typeof text !== 'string') return { content: message, wrapped: false };
  const inner = Buffer.from(text, 'base64').toString().replace(mark, '');
  return { content: parse(Buffer.from(inner, 'base64').toString()), wrapped: true };
}

/** A JSON object; whatever isn't one counts as empty. */
export function parse(text: string): Fields {
  try {
    return fields(JSON.parse(text));
  } catch {
    return {};
  }
}

export function fields(value: unknown): Fields {
  return typeof value === 'object' && value !== null ? Object.fromEntries(Object.entries(value)) : {};
}

export function text(value: unknown): string {
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
}

/** A number that came as one or as text; anything else is 0. */
export function number(value: unknown): number {
  return Number(text(value)) || 0;
}

/** The rows of one page of a list; the first page is 1. */
export function pageFrom<T>(rows: readonly T[], page: unknown, size: unknown): T[] {
  const from = (Math.max(1, number(page)) - 1) * number(size);
  return rows.slice(from, from + number(size));
}
