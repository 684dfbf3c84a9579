import * as v from 'valibot';
import { Phase } from '#src/Game/Composite/Common/Utils/CompositeStruct';
import { ErrorCode, UserState } from '#src/Game/client/global/enum/game/Game';
import { someArea, someChip } from '../betting/crowd';
import type { Stakes } from '../betting/Stakes';
import { StakesRoom, type Staking } from '../betting/StakesRoom';
import type { RoomType } from '../catalogue';
import type { Person } from '../company';
import type { Requests } from '../GameRoom';
import { balanceOf, inPaise, type Player, perPlayer, type Thousandths } from '../players';
import type { Commands, Game } from '../rooms';
import { type Fields, number, pageFrom } from '../wire';
import { Refusal, type World } from '../world';
import { draw, type FastGame, fastGames, roundOf } from './games';
import { Jackpot } from './Jackpot';

interface Better extends Staking {
  /** The stakes of the last round in which the player has bet. */
  last: Stakes | undefined;
  /** "Auto": whether the last stakes are repeated in every round. */
  auto: boolean;
  /** What that has won or lost so far. */
  autoWin: Thousandths;
  /** The same for an "Auto" that has ended while the player was away, until the player hears of it. */
  untold: Thousandths | undefined;
  /** What the last round brought. */
  result: Fields | undefined;
}

/** How long the steps of a round last, in seconds. */
const TIMES = { dealing: 1, betting: 12, closing: 1, result: 4, clearing: 0.5 };
/** Seconds in which the window turns the cards. Balances told earlier would give the result away. */
const TURNING = 1;
const ROUND = 1000 * Object.values(TIMES).reduce((sum, seconds) => sum + seconds);
/** For how many rounds "Auto" goes on after the last message from the player's phone. */
const PATIENCE = 5;
const BETWEEN = 0;
const REFUSED = 1;
const IS_AWAY = 1;

const chips: readonly Thousandths[] = [10_000, 50_000, 200_000, 1_000_000];
const LIMIT: Thousandths = 10_000_000;
const LONGEST_HISTORY = 100;

/** What a player has bet in each of the games, the latest first. */
const recordsOf = perPlayer(
  () => new Map([...fastGames.values()].map((game): [FastGame, Fields[]] => [game, []])),
);
const Wanted = v.object({ cards: v.array(v.number()) });

/** A betting room whose window lies over whatever else the player does. */
export class FastRoom extends StakesRoom<Better> {
  protected readonly game: FastGame;
  private readonly jackpot: Jackpot | undefined;
  private readonly history: Fields[];
  /** The winners that the window lists, latest first. */
  private readonly winners: Fields[];
  private cards: readonly number[] = [];
  private wanted: readonly number[] | undefined;
  /** The stakes of everybody, and the made-up ones among them that haven't been told yet. */
  private all: Stakes;
  private untold: Stakes;

  constructor(world: World, id: number, type: RoomType, close: () => void) {
    super(world, { id, type, seats: [], state: BETWEEN, deadline: 0 }, close);
    const game = fastGames.get(type.cls);
    if (!game) throw new Error(`${type.name} is no fast room`);
    this.game = game;
    this.jackpot = game.hasJackpot ? Jackpot.of(world) : undefined;
    this.history = Array.from({ length: 40 }, () => roundOf(game, draw(game, world.random)).row);
    this.winners = Array.from({ length: 12 }, (_, index) => this.someWinner(90 * (index + 1)));
    [this.all, this.untold] = [this.noStakes(), this.noStakes()];
    this.deal();
  }

  // ---- the round

  private deal() {
    const { desk, game } = this;
    this.cards = this.wanted ?? draw(game, desk.world.random);
    this.wanted = undefined;
    desk.beginRound();
    desk.phase(Phase.DEALT, TIMES.dealing, () => this.openBets());
    desk.tell('deal', (viewer) => ({ room_data: this.room, user_data: this.seatRecord(viewer) }));
  }

  private openBets() {
    const { desk, table } = this;
    desk.phase(Phase.BETTING, TIMES.betting, () => this.closeBets());
    desk.tell('start_bet', { room_data: this.room });
    desk.every(1, () => this.othersBet());
    for (const seat of table.seats) if (seat.auto) desk.think(() => seat.auto && this.repeat(seat));
  }

  private closeBets() {
    this.desk.phase(Phase.RESULT, TIMES.closing, () => this.show());
    this.desk.tell('stop_bet', { room_data: this.room });
  }

  private show() {
    const { desk, game, cards, history } = this;
    const { row, win } = roundOf(game, cards);
    history.push(row);
    if (history.length > LONGEST_HISTORY) history.shift();
    desk.phase(Phase.RESULT, TIMES.result, () => this.clear());
    this.payOut();
    const { betters } = this;
    desk.world.clock.after(TURNING * 1000, () => desk.tellBalances(betters));
    this.winners.unshift(this.someWinner(0));
    this.winners.splice(LONGEST_HISTORY);
    const news = {
      room_data: { ...this.room, show_card: cards },
      win_options: win,
      bet_data: this.all.record,
    };
    desk.tell('show', (viewer) => ({ ...news, declear_data: viewer.result }));
  }

  private clear() {
    [this.all, this.untold] = [this.noStakes(), this.noStakes()];
    this.clearStakes();
    for (const seat of this.table.seats) seat.result = undefined;
    const gone = this.table.seats.filter((seat) => seat.auto && this.silenceOf(seat) > PATIENCE);
    for (const seat of gone) this.endAuto(seat);
    const kick_data = Object.fromEntries(gone.map(({ uid }) => [uid, IS_AWAY]));
    this.desk.phase(BETWEEN, TIMES.clearing, () => this.deal());
    const news = { room_data: this.room, kick_data, ...this.jackpotNews };
    this.desk.tell('reset_room', (viewer) => ({ ...news, user_data: this.seatRecord(viewer) }));
  }

  /** Draws the jackpot if three equal cards lie there. Returns what a stake on them gets out of it. */
  private drawJackpot(): (stake: Thousandths) => Thousandths {
    const { jackpot, cards, game, all, table, lastArea } = this;
    if (!jackpot) return () => 0;
    if (!game.winsOf(cards).includes(lastArea)) {
      jackpot.passed();
      return () => 0;
    }
    const { prize } = jackpot;
    const total = Math.max(1, all.sum(lastArea));
    const shareOf = (stake: Thousandths) => inPaise((stake * prize) / total);
    const staked = ({ stakes }: Better) => stakes.sum(lastArea);
    const own = this.betters.filter(staked).toSorted((a, b) => staked(b) - staked(a));
    const { name: n, headUrl: h } = own[0] ?? this.desk.newcomer();
    const w = own[0] ? shareOf(staked(own[0])) : inPaise(prize / 2);
    jackpot.win(cards, own.length + 2, { n, h, w }, table.type.rtype, table.id);
    return shareOf;
  }
  /** The area on which the jackpot is won, in the game that has one. */
  private get lastArea(): number {
    return this.game.options.length - 1;
  }

  protected get isPaid(): boolean {
    return this.isShown;
  }
  protected payOut() {
    const shareOf = this.drawJackpot();
    for (const seat of this.betters) this.pay(seat, shareOf(seat.stakes.sum(this.lastArea)));
  }
  private pay(seat: Better, jackpot: Thousandths) {
    const { cards, game, desk } = this;
    const { stakes, player } = seat;
    const { rateOf, win } = roundOf(game, cards);
    const amount = stakes.worth(rateOf) + jackpot;
    desk.book([[seat, amount]]);
    seat.last = stakes;
    if (seat.auto) seat.autoWin += amount - stakes.sum();
    const paid = game.options.map((_, area) => ({ amount: Math.round(stakes.sum(area) * rateOf(area)) }));
    seat.result = {
      bet_record: paid,
      win_fee: amount,
      total_fee: this.balanceOf(seat),
      vip_discount_amount: 0,
    };
    if (!player) return;
    const b = stakes.record.map(({ detail }) => detail);
    recordsOf(player).get(game)?.unshift({ d: cards, o: win, t: this.now, b, w: amount });
  }

  // ---- bets

  private place(seat: Better, placed: Stakes): boolean {
    const total = placed.sum();
    const free = seat.player ? this.desk.world.rooms.free(seat.player) : 0;
    if (this.table.state !== Phase.BETTING || free < total) return false;
    this.desk.pay([[seat, -total]]);
    this.jackpot?.feed(total);
    for (const stakes of [seat.stakes, this.all]) stakes.put(placed);
    const bet_user = {
      ...this.seatRecord(seat),
      bet_record: seat.stakes.record,
      bet_batch_data: placed.record,
    };
    this.desk.tell('bet', { bet_data: this.all.record, bet_user, ...this.jackpotNews }, [seat]);
    return true;
  }

  private repeat(seat: Better): boolean {
    const isDone = seat.last !== undefined && seat.stakes.sum() === 0 && this.place(seat, seat.last);
    if (!isDone && seat.auto) this.endAuto(seat);
    return isDone;
  }

  /** Refuses with its own reason if the player has the money for the last stakes, but needs it elsewhere. */
  private tellWhatIsHeld(seat: Better) {
    const total = seat.last?.sum() ?? 0;
    if (seat.player && total <= this.balanceOf(seat)) this.desk.world.rooms.demand(seat.player, total);
  }

  private endAuto(seat: Better) {
    if (this.silenceOf(seat) > 1) seat.untold = seat.autoWin;
    this.setAuto(seat, false);
  }
  /** For how many rounds the player's phone has been silent. */
  private silenceOf({ player }: Better): number {
    return (this.desk.world.clock.now() - (player?.heard ?? 0)) / ROUND;
  }
  private setAuto(seat: Better, auto: boolean) {
    Object.assign(seat, { auto, autoWin: 0 });
    this.desk.tell('autoplay', { user_data: this.seatRecord(seat) }, [seat]);
  }

  private othersBet() {
    const { random } = this.desk.world;
    for (let count = Math.floor(random() * 6); count > 0; count--) {
      const area = someArea(this.game.options, random);
      const chip = someChip(chips, random);
      for (const stakes of [this.all, this.untold]) stakes.add(area, chip);
      this.jackpot?.feed(chip);
    }
    const bet_batch_data = this.untold.take().record;
    this.desk.tell('bet_batch', { bet_data: this.all.record, bet_batch_data, ...this.jackpotNews });
  }

  protected readonly requests: Requests<Better> = {
    enter_room: (seat) => {
      const { untold: auto_win_fee } = seat;
      seat.untold = undefined;
      this.desk.tell(
        'enter_room',
        {
          uid: seat.uid,
          room_data: this.room,
          user_data: this.seatRecord(seat),
          bet_data: this.all.record,
          bet_limit: LIMIT,
          bet_fee_currency: chips,
          bet_options: this.game.options,
          declear_history: this.history,
          win_options: this.isShown ? this.game.winsOf(this.cards) : [],
          ...(seat.result && { declear_data: seat.result }),
          ...(auto_win_fee !== undefined && { auto_win_fee }),
          ...this.jackpotNews,
        },
        [seat],
      );
    },

    bet: (seat, { fee, option }) => {
      const [chip, area] = [number(fee), number(option)];
      if (seat.auto) throw new Refusal(ErrorCode.ROOM_AUTO_BETTING);
      // a tap that came too late: the client has been told already
      if (this.table.state !== Phase.BETTING) return;
      if (!chips.includes(chip) || !this.game.options[area]) throw new Refusal(ErrorCode.DATA_INVALID);
      if (seat.player) this.desk.world.rooms.demand(seat.player, chip);
      const placed = this.noStakes();
      placed.add(area, chip);
      if (seat.stakes.sum() + chip <= LIMIT) this.place(seat, placed);
      else this.refuse('bet', seat, seat.stakes.sum() + chip);
    },
    repeat_bet: (seat) => {
      if (this.repeat(seat)) {
        const user_data = this.seatRecord(seat);
        this.desk.tell('repeat_bet', { user_data, bet_data: this.all.record }, [seat]);
      } else {
        this.refuse('repeat_bet', seat, seat.last?.sum() ?? 0);
        this.tellWhatIsHeld(seat);
      }
    },
    autoplay: (seat) => {
      this.setAuto(seat, !seat.auto && (seat.last !== undefined || seat.stakes.sum() > 0));
      const isDue = seat.auto && this.table.state === Phase.BETTING && seat.stakes.sum() === 0;
      if (isDue && !this.repeat(seat)) this.tellWhatIsHeld(seat);
    },

    user_record: (seat, data) => {
      const records = seat.player && recordsOf(seat.player).get(this.game);
      this.tellPage('user_record', seat, records ?? [], data);
    },
    bigwinner_record: (seat, data) => this.tellPage('bigwinner_record', seat, this.winners, data),
    get_jackpot_history: (seat, data) =>
      this.tellPage('get_jackpot_history', seat, this.jackpot?.history ?? [], data),
    interact: () => {},
    rank: () => {},
  };

  private refuse(action: string, seat: Better, bet_total: Thousandths) {
    const bet_user = { uid: seat.uid };
    this.desk.tell(action, { bet_err: REFUSED, bet_total, bet_user }, [seat]);
  }
  private tellPage(action: string, seat: Better, rows: readonly Fields[], { page, count }: Fields) {
    this.desk.tell(action, { total: rows.length, page_data: pageFrom(rows, page, count) }, [seat]);
  }

  override readonly commands: Commands = {
    /** Sets the cards that the next round shows. */
    cards: (order) => {
      const { cards } = v.parse(Wanted, order);
      if (cards.length !== this.game.cards) throw new Error(`It shows ${this.game.cards}`);
      this.wanted = cards;
    },
  };

  // ---- what players see

  /** Whether the cards of this round lie on the table. */
  private get isShown(): boolean {
    return this.table.state === Phase.RESULT && this.history.at(-1)?.d === this.cards;
  }
  private get room(): Fields {
    const { table } = this;
    return {
      rid: table.id,
      rtype: table.type.rtype,
      state: table.state,
      dl: table.deadline / 1000,
      deal_card: [],
      show_card: this.isShown ? this.cards : [],
    };
  }
  private get jackpotNews(): Fields {
    return this.jackpot?.news ?? {};
  }
  private seatRecord(seat: Better): Fields {
    const { uid, auto, stakes, last } = seat;
    return {
      uid,
      state: stakes.sum() > 0 ? 1 : 0,
      auto,
      repeat: last !== undefined && stakes.sum() === 0,
      total_fee: this.balanceOf(seat),
      bet_record: stakes.record,
    };
  }
  private someWinner(ago: number): Fields {
    const { random } = this.desk.world;
    const { options } = this.game;
    const { name, headUrl } = this.desk.newcomer();
    const b = 200_000 * (1 + Math.floor(random() * 20));
    const { x } = options[Math.floor(random() * options.length)] ?? {};
    return { n: name, h: headUrl, t: this.now - ago, b, w: Math.round(b * Number(x)) };
  }
  private get now(): number {
    return Math.floor(this.desk.world.clock.now() / 1000);
  }

  // ---- members

  /** Players who ask for this room again come back to it: they had only put its window aside. */
  override holds(_player: Player, wanted?: RoomType): boolean {
    return wanted === this.table.type;
  }

  protected newSeat(person: Person, player?: Player): Better {
    const state = UserState.ROOM_USER_STATE_PLAY;
    return {
      ...person,
      player,
      state,
      stakes: this.noStakes(),
      last: undefined,
      auto: false,
      autoWin: 0,
      untold: undefined,
      result: undefined,
    };
  }
  protected override vacate(seat: Better) {
    seat.auto = false;
    super.vacate(seat);
  }

  private balanceOf({ player }: Better): Thousandths {
    return player ? balanceOf(player, this.table.type.currency) : 0;
  }
}

export const fastRooms: Game = {
  classes: [...fastGames.keys()],
  entryOf: () => 0,
  open: (world, id, type, close) => new FastRoom(world, id, type, close),
};
