import type { IncomingMessage, ServerResponse } from 'node:http';
import * as v from 'valibot';
import { states } from './console';
import { httpLine, readBody } from './http';
import { balanceNews, credit, type Player } from './players';
import { RummyRoom } from './rummy/RummyRoom';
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
const News = v.object({ content: v.string() });
const Update = v.object({ version: v.pipe(v.string(), v.regex(/^[\d.]*$/)) });
const Cards = v.optional(v.array(v.number()), []);
const Deal = v.object({ to: v.number(), hand: Cards, closed: Cards, cut: v.optional(v.number(), 0) });
const Total = v.object({ to: v.number(), total: v.number() });
const To = v.object({ to: v.number() });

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

  /** Brings the player's account to one of the states that `states` names. */
  bring({ world }, order) {
    const { to, state } = v.parse(Bring, order);
    const bring = lookUp(states, state);
    if (!bring) throw new Error(`The states are ${Object.keys(states).join(', ')}`);
    bring(playerOf(world, to), world);
  },

  /** What the assistant tells every player after a login. */
  news({ world }, order) {
    world.news = v.parse(News, order).content;
  },

  /** What the next deal at the player's table of rummy brings: a hand, the wild card, and what will be drawn. */
  deal({ world }, order) {
    const { to, hand, closed, cut } = v.parse(Deal, order);
    tableOf(world, to).play.wanted = { hands: new Map([[to, hand]]), closed, cut };
  },

  /** The player's points or chips in a tournament of rummy. */
  total({ world }, order) {
    const { to, total } = v.parse(Total, order);
    for (const seat of tableOf(world, to).table.seats) if (seat.uid === to) seat.total = total;
  },

  /** Ends what the player's table of rummy waits for, as if the time were up. */
  hurry: ({ world }, order) => tableOf(world, v.parse(To, order).to).hurry(),

  /** Lists the rooms of all games, also of those that do not run here yet. */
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

function tableOf(world: World, uid: number): RummyRoom {
  const room = world.rooms.of(playerOf(world, uid));
  if (!(room instanceof RummyRoom)) throw new Error(`Player ${uid} plays no rummy`);
  return room;
}

function playerOf(world: World, uid: number): Player {
  const player = world.players.find(uid);
  if (!player) throw new Error(`No player ${uid}`);
  return player;
}
