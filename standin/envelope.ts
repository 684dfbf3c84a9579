import { controllers } from './controllers';
import type { Player } from './players';
import type { Request } from './troubles';
import { type Fields, fields, text, unwrap, wrap } from './wire';
import { Call, lookUp, Refusal, settle, type World } from './world';

/** Reads a message of the game protocol; the answer is wrapped when the message was. */
export function readEnvelope(world: World, message: Fields, origin: string, speaker?: Player) {
  const { content, wrapped } = unwrap(message);
  const [m, f, data] = [text(content.m), text(content.f), fields(content.d)];
  const name = `${m}.${f}`;
  if (!m) {
    world.log(
      'A message cannot be read: does its client have this MORVELLE_MESSAGE_KEY_NAME and MORVELLE_MESSAGE_KEY?',
    );
  }

  function answer(refusal?: number): string {
    const handler = lookUp(lookUp(controllers, m) ?? {}, f);
    const result = settle(name, handler, new Call(world, data, origin, speaker), refusal);
    if (result === undefined) return '';
    if (!(result instanceof Refusal)) return writeEnvelope({ m, f, d: result }, wrapped);
    const error = { r: data.r, ...result.details, c: result.code };
    return writeEnvelope({ m: 'System', f: 'err', d: error }, wrapped);
  }

  return { name, data, wrapped, answer } satisfies Request<string> & { wrapped: boolean };
}

export function writeEnvelope(envelope: { m: string; f: string; d: unknown }, wrapped: boolean): string {
  return JSON.stringify(wrapped ? wrap(envelope) : envelope);
}
