import type { IncomingMessage, ServerResponse } from 'node:http';
import * as v from 'valibot';
import { states } from './console';
import { drawsOf } from './draws';
import { httpLine, readBody } from './http';
import { tellBalance } from './news';
import { credit, type Player } from './players';
import type { Room } from './rooms';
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
const Bring = v.object({ to: v.number(), state: v.string() });
const Draws = v.object({ to: v.number(), prizes: v.array(v.number()) });
const News = v.object({ content: v.string() });
const Notice = v.object({ subject: v.string(), body: v.string() });
const Notices = v.object({ payment_notice: v.optional(Notice), withdraw_notice: v.optional(Notice) });
const Update = v.object({ version: v.pipe(v.string(), v.regex(/^[\d.]*$/)) });
const To = v.object({ to: v.number(), cls: v.optional(v.number()) });

/** Carries out the command that a request names. */
export async function obey(service: Service, request: IncomingMessage, response: ServerResponse) {
  const line = httpLine(response);
  if (isForeign(request)) return line.send(json({ error: 'Another web site orders nothing here' }, 403));
  if (request.method !== 'POST') return line.send(json({ commands: Object.keys(commands) }, 404));
  try {
    const name = request.url?.split('/').at(-1) ?? '';
    const order = parse(await readBody(request));
    const command = lookUp(commands, name);
    if (command) command(service, order);
    else roomOf(service.world, order, name).commands[name]?.(order);
    line.send(json({ done: true }));
  } catch (error) {
    line.send(json({ error: String(error) }, 400));
  }
}

/** Whether a page of another web site sends the request: browsers name its origin. */
function isForeign({ headers: { origin, host } }: IncomingMessage): boolean {
  return origin !== undefined && origin !== `http://${host}`;
}

/**
 * Commands for development and tests: a POST of a JSON record to "/standin/" and the command's name. Rooms
 * have commands of their own; for these, `to` names a player in the room.
 */
const commands: Readonly<Record<string, (service: Service, order: Fields) => unknown>> = {
  /** Sends a message to one player, or to everybody. */
  push({ world }, order) {
    const { m, f, d, to } = v.parse(Push, order);
    world.push(m, f, d, to === undefined ? undefined : playerOf(world, to));
  },

  /** Gives or takes money, in thousandths, and tells the player. */
  money({ world }, order) {
    const { to, kind, amount } = v.parse(Money, order);
    const player = playerOf(world, to);
    credit(player, kind, amount);
    tellBalance(world, player);
  },

  /** Brings the player's account to one of the states that `states` names. */
  bring({ world }, order) {
    const { to, state } = v.parse(Bring, order);
    const bring = lookUp(states, state);
    if (!bring) throw new Error(`The states are ${Object.keys(states).join(', ')}`);
    bring(playerOf(world, to), world);
  },

  /** Sets the prizes of the player's next draws: by id on the daily wheel, by number on the seasonal one. */
  draws({ world }, order) {
    const { to, prizes } = v.parse(Draws, order);
    drawsOf(playerOf(world, to)).push(...prizes);
  },

  /** Sets what the assistant tells every player after a login. */
  news({ world }, order) {
    world.news = v.parse(News, order).content;
  },

  /** Sets what players read before they deposit or withdraw; a notice that is left out is taken away. */
  notices({ world }, order) {
    world.notices = v.parse(Notices, order);
  },

  /** Ends the running phase of the player's room, as if its time were up; `cls` picks one of several. */
  hurry: ({ world }, order) => roomOf(world, order).hurry(),

  /** Makes the lobby list all games, including those that this service can't run. */
  games: ({ world }) => {
    world.allGames = true;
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

/** The first of the player's rooms that knows the command. */
function roomOf(world: World, order: Fields, command?: string): Room {
  const { to, cls } = v.parse(To, order);
  const rooms = world.rooms
    .all(playerOf(world, to))
    .filter(({ type }) => cls === undefined || type.cls === cls);
  const room = rooms.find(({ commands }) => command === undefined || Object.hasOwn(commands, command));
  if (room) return room;
  const known = [...Object.keys(commands), ...rooms.flatMap((other) => Object.keys(other.commands))];
  throw new Error(`No room of player ${to} knows "${command}"; there are ${known.join(', ')}`);
}

function playerOf(world: World, uid: number): Player {
  const player = world.players.find(uid);
  if (!player) throw new Error(`No player ${uid}`);
  return player;
}
