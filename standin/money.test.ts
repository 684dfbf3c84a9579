import { expect, test, vi } from 'vitest';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { HAS_DROPPED, HAS_LEFT, TURNS, WATCHES } from '#src/Game/client/global/rounds';
import { DEPOSIT } from '#src/Game/client/teenpatti/model/states';
import { pieces } from '#src/Game/Ludo/moves';
import { seeded } from '#src/headless/testing';
import { HandClock, HOUR } from './clock';
import { consoleActions } from './console';
import { Desk, type Seat } from './Desk';
import { LudoRoom } from './ludo/LudoRoom';
import { newWorld } from './newWorld';
import type { Player } from './players';
import type { Room } from './rooms';
import { RummyRoom } from './rummy/RummyRoom';
import { payment } from './sites/payment';
import { TeenPattiRoom } from './teenPatti/TeenPattiRoom';
import { stakesFor } from './teenPatti/table';
import { Guest } from './testing';
import type { Fields } from './wire';
import { Call, settle, type World } from './world';

interface Game {
  /** Types of rooms with high stakes, so that money runs short. */
  readonly tables: readonly string[];
  /** The requests that players make there. */
  readonly moves: string;
  /** The longest time for a turn, in seconds. Undefined for games against the house, which have no turns. */
  readonly longest?: number;
}

const games: Readonly<Record<string, Game>> = {
  rummy: {
    tables: ['1_1_6_10000', '2_1_6_500000_101', '4_1_2_500000_2'],
    moves:
      'card_confirm draw draw discard discard finish declear drop autoplay ready rejoin initiate_split split',
    longest: 75,
  },
  'Teen Patti': {
    tables: ['5_1_5_10000'],
    moves:
      'see_card see_card wager wager drop initiate_compare initiate_compare confirm_compare confirm_compare initiate_recharge finish_recharge',
    longest: 165,
  },
  Ludo: {
    tables: ['52_1_4_25000'],
    moves: 'draw draw discard discard chess_jump_finish drop autoplay ready',
    longest: 25,
  },
  betting: { tables: ['12_1_100_1000', '16_1_100_1000'], moves: 'bet escape' },
};
/** Played beside any of these tables. */
const fast = { tables: ['15_1_100_1000'], moves: 'bet bet repeat_bet autoplay' };

const ANYWHERE = 'enter_room deposit pay cancel withdraw';

test.each(Object.entries(games))(
  'whatever players do at %s for two hours, the money is right',
  // it may run ten times as long, until every move has been made once
  { timeout: 600_000 },
  (_, game) => {
    expect(play(game, 13, 2)).toBe('');
  },
);

/** Returns the first fault and what the players did just before it, or '' if there was none. */
function play(game: Game, seed: number, hours: number): string {
  const clock = new HandClock();
  const random = seeded(seed);
  const acts: string[] = [];
  let fault = '';
  const fail = (what: string) => {
    fault ||= [what, ...acts.slice(-15)].join('\n');
  };
  const world = newWorld({ clock, random, log: fail, push: () => {} });
  const guests = ['Asha', 'Binu', 'Chitra', 'Dev', 'Esha'].map((name) => {
    const player = Object.assign(world.players.login(name), { name, bank: {} });
    return new Gambler(world, player, game, random, (what) =>
      acts.push(`${new Date(clock.now()).toISOString().slice(11, 19)} ${name}: ${what}`),
    );
  });
  watchPayments(game, fail);
  const checkTurns = turnWatch(game, fail);
  const isTried = (move: string) => guests.some(({ managed }) => managed.has(move));
  const untried = () => game.moves.split(' ').filter((move) => !isTried(move));
  const end = clock.now() + hours * HOUR;
  const latest = end + 20 * HOUR;
  // goes on until every move has been made once
  while (!fault && clock.now() < (untried().length > 0 ? latest : end)) {
    clock.advance(200 + 1300 * random());
    for (const room of new Set(guests.flatMap(({ player }) => world.rooms.all(player))))
      checkTurns(room, clock.now() / 1000);
    for (const guest of guests) if (random() < 0.5) guest.act();
    // now and then they all leave, and meet at another table
    if (random() < 0.002) for (const guest of guests) guest.goHome();
    for (const { player } of guests)
      for (const [kind, amount] of player.wallet)
        if (amount < 0) fail(`${player.name} has ${amount} of money ${kind}`);
  }
  if (untried().length > 0) fail(`Nobody has come to ${untried().join(', ')}`);
  return fault;
}

// ---- what must not happen

/** Checks that only those who play pay, and that rounds pay out what they took, except against the house. */
function watchPayments({ tables, longest }: Game, fail: (what: string) => void) {
  const pots = new Map<unknown, number>();
  const { book, beginRound, close } = Desk.prototype;
  vi.spyOn(Desk.prototype, 'book').mockImplementation(function (this: Desk<Seat>, payments) {
    const { type, seats } = this.table;
    for (const [seat, amount] of payments) {
      const plays = seats.includes(seat) && seat.state !== HAS_LEFT && seat.state !== WATCHES;
      if (amount < 0 && !plays)
        fail(`${seat.name} pays ${-amount} for a round of ${type.name} without playing`);
      if (!longest || !tables.includes(type.rtype)) continue;
      const pot = (pots.get(this) ?? 0) - amount;
      pots.set(this, pot);
      if (pot < 0) fail(`A round of ${type.name} has paid ${-pot} more than it took`);
    }
    book.call(this, payments);
  });
  vi.spyOn(Desk.prototype, 'beginRound').mockImplementation(function (this: Desk<Seat>) {
    if (pots.get(this)) fail(`A round of ${this.table.type.name} has kept ${pots.get(this)}`);
    beginRound.call(this);
  });
  vi.spyOn(Desk.prototype, 'close').mockImplementation(function (this: Desk<Seat>) {
    close.call(this);
    const { type, seats } = this.table;
    // a computer may win what players leave behind
    if (pots.get(this) && seats.every(({ player }) => player)) fail(`Nobody wins a round of ${type.name}`);
  });
}

/** How late a phase may end, in seconds. */
const PATIENCE = 5;

/** Checks that phases and turns end, and that nobody who has given up plays on. */
function turnWatch({ longest = 0 }: Game, fail: (what: string) => void) {
  const turns = new Map<Room, { turn: string; since: number }>();
  const quitters = new Set<Seat>();
  return (room: Room, now: number) => {
    if (!hasTurns(room)) return;
    const { type, table } = room;
    const turn = turnIn(room);
    const last = turns.get(room);
    if (!turn || last?.turn !== turn) turns.set(room, { turn, since: now });
    else if (now - last.since > longest) fail(`A turn of ${type.name} doesn't end`);
    if (table.deadline > 0 && now - table.deadline / 1000 > PATIENCE) fail(`${type.name} stands still`);
    for (const seat of table.seats) {
      if (!turn) quitters.delete(seat);
      else if (seat.state === HAS_DROPPED || seat.state === HAS_LEFT) quitters.add(seat);
      else if (quitters.has(seat)) fail(`${seat.name} has given up ${type.name}, and plays on`);
    }
  };
}

type Table = RummyRoom | TeenPattiRoom | LudoRoom;
const hasTurns = (room: Room): room is Table =>
  room instanceof RummyRoom || room instanceof TeenPattiRoom || room instanceof LudoRoom;

/** A text that differs for each turn and, in Ludo, each move; '' between two rounds. */
function turnIn(room: Table): string {
  if (room.table.state !== TURNS && room.table.state !== DEPOSIT) return '';
  if (room instanceof LudoRoom) return `${room.table.current?.uid} ${room.table.step}`;
  return `${room.table.circle} ${room.table.turn}`;
}

// ---- what players do

/** Makes random moves at a table and in a fast room beside it. */
class Gambler extends Guest {
  /** The few moves that the player repeats for a while. */
  private habits: readonly string[] = [];
  private readonly everything: readonly string[];
  /** The moves that have been accepted at least once. */
  readonly managed = new Set<string>();

  constructor(
    world: World,
    player: Player,
    private readonly game: Game,
    private readonly random: () => number,
    private readonly note: (what: string) => void,
  ) {
    super(world, player);
    this.everything = `${game.moves} ${fast.moves} ${ANYWHERE}`.split(' ');
  }

  act() {
    const { world, player, game, random } = this;
    const rooms = world.rooms.all(player);
    if (!rooms.some(({ type }) => game.tables.includes(type.rtype)) || random() < 0.05) return this.sitDown();
    if (random() < 0.03) return this.leave(this.any(rooms));
    if (random() < 0.01 || this.habits.length === 0)
      this.habits = Array.from({ length: 1 + 12 * random() }, () => this.any(this.everything) ?? '');
    const room = this.any(rooms);
    const moves = room && game.tables.includes(room.type.rtype) ? game.moves : fast.moves;
    const habit = this.any(this.habits.filter((each) => `${moves} ${ANYWHERE}`.includes(each)));
    if (!habit || !room) return;
    this.note(`${habit} (${room.type.name})`);
    const errand = this.errands[habit];
    if (errand) errand(room);
    else if (
      typeof this.ask(`Room.${habit}`, { r: room.id, t: undefined, ...this.dataFor(room) }) !== 'number'
    )
      this.managed.add(habit);
  }

  private leave(room: Room | undefined) {
    this.note(`leave (${room?.type.name})`);
    this.ask('Room.leave', { r: room?.id });
  }
  goHome() {
    for (const room of this.world.rooms.all(this.player)) this.leave(room);
  }

  /** Joins a table, or deposits if there is too little money for it. */
  private sitDown() {
    const rtype = this.any([...this.game.tables, ...fast.tables]);
    this.note(`join ${rtype}`);
    if (this.ask('Lobby.join', { rtype }) !== ErrorCode.USER_CURRENCY_ERROR) return;
    this.order('payV2', { amount: 1000 });
    this.visit('POST');
  }

  private readonly errands: Readonly<Record<string, (room: Room) => void>> = {
    deposit: ({ id }) => this.order('pay', { amount: this.any([100, 1000]), room_id: id }),
    pay: () => this.visit('POST'),
    cancel: () => this.visit('DELETE'),
    withdraw: () => this.order('withdlg', { amount: this.any([100, 400, 1000]) }),
  };
  private order(request: string, data: Fields) {
    const { uid, token } = this.player;
    settle(request, consoleActions[request], new Call(this.world, { uid, token, ...data }, ''));
  }
  /** Pays or cancels the player's last deposit on its payment page. */
  private visit(method: 'POST' | 'DELETE') {
    const { world, player } = this;
    const orders = [...world.deposits].filter(([, deposit]) => deposit.player === player && !deposit.paid);
    const visit = { address: '', query: {}, headers: {}, body: '', origin: '' };
    void payment({ ...visit, world, method, path: `/${orders.at(-1)?.[0]}` });
  }

  /** Random data for a move, which only sometimes makes sense. */
  private dataFor(room: Room): Fields {
    const coin = this.random() < 0.5;
    const data = { dt: Number(coin), s: Number(coin), result: coin, auto: coin, option: Number(coin) };
    if (room instanceof RummyRoom)
      return { ...data, c: this.any(room.table.seats.find(this.isOwn)?.hand ?? []) };
    if (room instanceof TeenPattiRoom) {
      const seat = room.table.seats.find(this.isOwn);
      return { ...data, fee: seat && (this.any(stakesFor(room.table, seat)) ?? 0) / 1000 };
    }
    const fee = this.any([10_000, 50_000, 200_000]);
    const walker = room instanceof LudoRoom ? this.any(room.table.seats) : undefined;
    return { ...data, fee, multiple: 1 + Number(coin), piece_name: this.any(pieces), u: walker?.uid };
  }
  private readonly isOwn = (seat: Seat) => seat.player === this.player;

  private any<T>(list: readonly T[]): T | undefined {
    return list[Math.floor(this.random() * list.length)];
  }
}
