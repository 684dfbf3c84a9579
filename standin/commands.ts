import type { IncomingMessage, ServerResponse } from 'node:http';
import * as v from 'valibot';
import { httpLine, readBody } from './http';
import { balanceNews, credit, type Player } from './players';
import type { Service } from './service';
import { json } from './sites/site';
import { Trouble } from './troubles';
import { type Fields, parse } from './wire';
import { lookUp, type World } from './world';

const Push = v.object({
  m: v.string(),
  f: v.string(),
  d: v.optional(v.unknown()),
  to: v.optional(v.number()),
});
const Money = v.object({ to: v.number(), kind: v.number(), amount: v.number() });
const Update = v.object({ version: v.pipe(v.string(), v.regex(/^[\d.]*$/)) });

/** Follows the command that a request names. */
export async function obey(service: Service, request: IncomingMessage, response: ServerResponse) {
  const line = httpLine(response);
  const command = request.method === 'POST' && lookUp(commands, request.url?.split('/').at(-1) ?? '');
  if (!command) return line.send(json({ commands: Object.keys(commands) }, 404));
  try {
    command(service, parse(await readBody(request)));
    line.send(json({ done: true }));
  } catch (error) {
    line.send(json({ error: String(error) }, 400));
  }
}

/** What can be ordered from outside: a POST of a JSON record to "/standin/" and the command's name. */
const commands: Readonly<Record<string, (service: Service, order: Fields) => unknown>> = {
  /** A message to one player, or to everybody. */
  push({ world }, order) {
    const { m, f, d, to } = v.parse(Push, order);
    world.push(m, f, d, to === undefined ? undefined : playerOf(world, to));
  },

  /** Gives or takes money, in thousandths, and tells the player. */
  money({ world }, order) {
    const { to, kind, amount } = v.parse(Money, order);
    const player = playerOf(world, to);
    credit(player, kind, amount);
    world.push('Room', 'send_available_balance', balanceNews(player), player);
  },

  /** Offers phones an update of the client's data at their next start. */
  update({ world }, order) {
    world.update = v.parse(Update, order).version;
  },

  trouble: ({ troubles }, order) => troubles.order(v.parse(Trouble, order)),
  calm: ({ troubles }) => troubles.clear(),
  cut: ({ sockets }) => sockets.cut(),
  unplug: (service) => service.unplug(),
  plug: (service) => service.plug(),
};

function playerOf(world: World, uid: number): Player {
  const player = world.players.find(uid);
  if (!player) throw new Error(`No player ${uid}`);
  return player;
}
