import type { Milliseconds } from '#engine';
import { GameConfig } from '#src/GameConfig';
import * as Base64 from '../global/Base64';
import * as TObj from '../global/TObj';

/** What travels between the client and the game service. */
export interface Envelope {
  /** Controller */
  readonly m: string;
  /** Action */
  readonly f: string;
  readonly d: unknown;
}

/** How often a failed request or a closed connection is tried again. */
export const ReconnectionCount = 12;
export const ReconnectionDelay: Milliseconds = 5000;

/** The form in which a message goes out. */
export function encodeMsg(message: object): object {
  if (!GameConfig.isEncryption) return TObj.deepCopy(message);
  return { [GameConfig.encryptionKey]: Base64.encode(JSON.stringify(message), GameConfig.encryptionMD5) };
}

/** The message as it was before it was wrapped; one that came plain is returned as it is. */
export function uncodeMsg(message: unknown): unknown {
  const wrapped = TObj.isRecord(message) ? message[GameConfig.encryptionKey] : undefined;
  if (wrapped === undefined || wrapped === null) return message;
  const text = Base64.decode(String(wrapped), GameConfig.encryptionMD5);
  const envelope = readJson(text);
  if (envelope === undefined) {
    console.error('A message cannot be read: does its sender have the MORVELLE_MESSAGE_KEY of this package?');
    return undefined;
  }
  console.log(SECRET.test(text) ? masked(envelope) : envelope);
  return envelope;
}

/** undefined for a text that is no JSON. */
export function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Logins, one-time codes, phone numbers, and where a flight will end on which players bet. */
const SECRETS: readonly string[] = ['t', 'token', 'login_token', 'cd', 'pn', 'flight_time'];
/** Most messages have none, and need no copy. */
const SECRET = new RegExp(`"(${[...SECRETS, 'code'].join('|')})"`);

/** A copy for the console, without what nobody may read there. */
export function masked(message: object): object;
export function masked(message: unknown): unknown;
export function masked(message: unknown): unknown {
  const secrets = TObj.isRecord(message) && message.m === 'User' ? [...SECRETS, 'code'] : SECRETS;
  const text = JSON.stringify(message, (name, value) => (secrets.includes(name) ? '***' : value));
  return readJson(text);
}
