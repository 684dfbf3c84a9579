import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import type { Clock } from './clock';
import type { Player, Players, Thousandths } from './players';
import type { Rooms } from './rooms';
import type { Fields } from './wire';

/** What all handlers of the service share. */
export interface World {
  readonly clock: Clock;
  /** From 0 up to, but not including, 1. */
  readonly random: () => number;
  readonly players: Players;
  readonly rooms: Rooms;
  readonly deposits: Map<string, Deposit>;
  /** The version of the client's data that phones are to load; '' is none. */
  update: string;
  /** What the assistant tells after a login; '' is nothing. */
  news: string;
  /** What players read before they deposit or withdraw, as `payment_notice` and `withdraw_notice`. */
  notices: Fields;
  /** Whether the lobby also lists games that this service can't run. */
  allGames: boolean;
  readonly log: (line: string) => void;
  /** Sends a message that nobody asked for, to one player or to everybody. */
  push(controller: string, action: string, data: unknown, player?: Player): void;
}

export interface Deposit {
  readonly player: Player;
  readonly amount: Thousandths;
  goods: Goods;
  readonly time: number;
  /** Until when it can be paid. */
  until: number;
  /** When it was paid. */
  paid: number | undefined;
}

/** What a payment brings. */
export interface Goods {
  /** The name of the offer. */
  readonly name?: string | undefined;
  readonly cash: Thousandths;
  readonly bonus: Thousandths;
  /** The sum of what is paid out day by day. */
  readonly later?: { readonly cash: Thousandths; readonly bonus: Thousandths; readonly days: number };
  /** Hands over what isn't money, such as a card or a gift. */
  readonly deliver?: (() => void) | undefined;
  /** Called when the payment fails, for a table that waits for it. */
  readonly giveUp?: (() => void) | undefined;
  /** Whether another order has bought what is sold only once: this one then brings just its own money. */
  readonly isSold?: (() => boolean) | undefined;
}

/** Returns the data of the answer, or throws a `Refusal`. */
export type Handler = (call: Call) => unknown;
/** Handlers by action. */
export type Controller = Readonly<Record<string, Handler>>;

export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly details: Fields = {},
  ) {
    super(`Refused with code ${code}`);
  }
}

export class Call {
  constructor(
    readonly world: World,
    readonly data: Fields,
    /** The address at which the client reached the service. */
    readonly origin: string,
    /** The player whose socket the request came over. */
    readonly speaker?: Player | undefined,
  ) {}

  /** The sender, by the login in the request or, if it has none, by the socket. Refuses everybody else. */
  get player(): Player {
    const showsLogin = this.data.t !== undefined || this.data.token !== undefined;
    const player = showsLogin ? sender(this.world, this.data) : this.speaker;
    if (!player) throw new Refusal(ErrorCode.USER_TOKEN_ERR);
    return player;
  }

  /** The player that the request names: some wallet actions show no login. */
  get namedPlayer(): Player {
    const { player_index, uid, user_id } = this.data;
    const player = this.world.players.find(player_index ?? uid ?? user_id);
    if (!player) throw new Refusal(ErrorCode.USER_NOT_EXIST);
    return player;
  }
}

export function sender(world: World, data: Fields): Player | undefined {
  const player = world.players.find(data.u ?? data.uid ?? data.player_index);
  return player?.token === (data.t ?? data.token) ? player : undefined;
}

/** Runs the handler of a request, or refuses the request if a code has been ordered for it. */
export function settle(request: string, handler: Handler | undefined, call: Call, refusal?: number): unknown {
  if (call.speaker) call.speaker.heard = call.world.clock.now();
  if (refusal !== undefined) return new Refusal(refusal);
  if (!handler) {
    call.world.log(`Unknown request ${JSON.stringify(request)}`);
    return new Refusal(ErrorCode.FUNC_INVALID);
  }
  try {
    return handler(call);
  } catch (error) {
    if (error instanceof Refusal) return error;
    call.world.log(`${request} failed: ${error instanceof Error ? error.stack : error}`);
    return new Refusal(ErrorCode.SERVER_BUSY);
  }
}

/** Looks up a name that came from outside; inherited ones, such as "toString", don't count. */
export function lookUp<T>(table: Readonly<Record<string, T>>, key: string): T | undefined {
  return Object.hasOwn(table, key) ? table[key] : undefined;
}
