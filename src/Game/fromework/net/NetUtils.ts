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

/** How often connecting is tried again before the player hears of it. */
export const ReconnectionCount = 12;
export const ReconnectionDelay: Milliseconds = 5000;

/** Turns a message into the form in which it is sent. */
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

/** Fields not to be logged: logins, one-time codes, phone numbers, and when the flight in Blast will end. */
const SECRETS: readonly string[] = ['t', 'token', 'login_token', 'cd', 'pn', 'flight_time'];
/** Finds such fields in a message. Most messages have none, and needn't be copied. */
const SECRET = new RegExp(`"(${[...SECRETS, 'code'].join('|')})"`);

/** A copy for the console, with all secrets masked. */
export function masked(message: object): object;
export function masked(message: unknown): unknown;
export function masked(message: unknown): unknown {
  const secrets = TObj.isRecord(message) && message.m === 'User' ? [...SECRETS, 'code'] : SECRETS;
  const text = JSON.stringify(message, (name, value) => (secrets.includes(name) ? '***' : value));
  return readJson(text);
}
