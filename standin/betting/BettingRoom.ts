import * as v from 'valibot';
import { FREE_ROOM, Phase } from '#src/Game/Composite/Common/Utils/CompositeStruct';
import { BetStatus } from '#src/Game/Composite/TraditionAndarBahar/Script/TraditionABStruct';
import { ErrorCode, UserState } from '#src/Game/client/global/enum/game/Game';
import type { RoomType } from '../catalogue';
import { type Person, vipLooks } from '../company';
import type { Requests } from '../GameRoom';
import { balanceOf, inPaise, type Player, type Thousandths } from '../players';
import type { Commands, Game } from '../rooms';
import { type Fields, number } from '../wire';
import { Refusal, type World } from '../world';
import { someArea, someChip } from './crowd';
import { games } from './games';
import { pageOf, watchers } from './ranking';
import type { BettingGame, Round } from './rules';
import type { Stakes } from './Stakes';
import { StakesRoom, type Staking } from './StakesRoom';
import { wantedRound } from './wanted';

interface Better extends Staking {
  /** The place at the table where the client shows the member; all those without one have `WITHOUT_PLACE`. */
  place: number;
  /** The VIP level; 0: none. */
  readonly level: number;
  /** A `BetStatus`: whether the member has bet in this betting time. */
  status: number;
  /** All that the member has won in this room, and in how many rounds. */
  won: Thousandths;
  wins: number;
  /** A computer's money. */
  purse: Thousandths;
}

const COMPUTERS = 10;
const WITHOUT_PLACE = 6;
/** The VIP levels of the computers, by place. */
const vipLevels: readonly number[] = [14, 0, 5, 0, 0, 9];
const VIP_BONUS = 0.01;

const BETTING = 15;
/** Seconds from the last bet to the result. */
const CLOSING = 1.3;
const BETWEEN = 0;

const SHOE = 52;
const LONGEST_HISTORY = 100;
const [WINNER, LUCKY] = [0, 1];
const OTHER_TABLES = 3;
/** The deposit that a free room proposes. */
const FREE_DEPOSIT: Thousandths = 100_000;

/** A room in which everybody bets on the same rounds, one after the other. */
export class BettingRoom extends StakesRoom<Better> {
  protected readonly game: BettingGame;
  private readonly chips: readonly Thousandths[];
  private readonly limit: Thousandths;
  private readonly history: Fields[];
  private round: Round;
  private next: Round | undefined;
  private rounds = 0;
  /** How many parts of the result are on the table. */
  private shown = 0;
  /** What else the service says of the last result, and what the round has paid to each member. */
  private more: Fields = {};
  private paid: Fields = {};
  /** How many cards have left the shoe. */
  private used = 0;
  /** Only in a free room: the chips that it refuses to players who haven't deposited after `since`. */
  private free: { readonly refused: readonly Thousandths[]; readonly since: number } | undefined;
  /** The stakes of everybody; those of members without a place; and which of these haven't been told yet. */
  private all: Stakes;
  private others: Stakes;
  private untold: Stakes;

  constructor(world: World, id: number, type: RoomType, close: () => void) {
    super(world, { id, type, seats: [], state: BETWEEN, deadline: 0 }, close);
    const game = games.get(type.cls);
    if (!game) throw new Error(`${type.name} is no betting game`);
    this.game = game;
    this.chips = game.chips.map((chip) => chip * type.base * 1000);
    this.limit = number(type.max_bet) * 1000 || Math.max(...this.chips);
    this.history = Array.from({ length: 30 }, () => game.play(world.random).row);
    for (let n = 0; n < COMPUTERS; n++) this.table.seats.push(this.newSeat(this.desk.newcomer()));
    [this.all, this.others, this.untold] = [this.noStakes(), this.noStakes(), this.noStakes()];
    this.round = this.deal();
  }

  // ---- the round

  private deal(): Round {
    const { desk, game } = this;
    this.round = this.next ?? game.play(desk.world.random);
    this.next = undefined;
    this.rounds++;
    desk.beginRound();
    this.shown = 0;
    this.askAnew();
    this.seatLeaders();
    this.used += game.takes ?? 0;
    desk.phase(Phase.DEALT, game.dealing, () => this.openBets());
    desk.tell('deal', this.news);
    return this.round;
  }

  private openBets() {
    const { desk } = this;
    desk.phase(Phase.BETTING, BETTING, () => this.closeBets());
    desk.tell('start_bet', this.news);
    desk.every(0.5, () => this.computersBet());
    desk.every(1, () => this.tellOthers());
  }

  /** Seats the computer that has won most first, and of the others the one with the most wins second. */
  private seatLeaders() {
    const rest = this.table.seats.filter(({ player }) => !player);
    for (const [place, of] of [
      [WINNER, 'won'],
      [LUCKY, 'wins'],
    ] as const) {
      const leader = rest.reduce((best, seat) => (seat[of] > best[of] ? seat : best));
      const holder = rest.find((seat) => seat.place === place);
      if (holder) holder.place = leader.place;
      leader.place = place;
      rest.splice(rest.indexOf(leader), 1);
    }
  }

  /** Lets everybody bet in the next betting time. */
  private askAnew() {
    for (const seat of this.table.seats) seat.status = BetStatus.OPEN;
  }

  private closeBets() {
    this.tellOthers();
    for (const seat of this.table.seats) if (seat.status === BetStatus.OPEN) seat.status = BetStatus.SKIPPED;
    this.desk.phase(Phase.RESULT, CLOSING, () => this.showResult());
    this.desk.tell('stop_bet', this.news);
  }

  private showResult() {
    const { round, desk } = this;
    const part = round.shows[this.shown++];
    const isDecided = this.shown === round.shows.length;
    desk.phase(Phase.RESULT, part?.lasts ?? 0, () => (isDecided ? this.clearTable() : this.openBets()));
    this.more = round.more ?? {};
    if (isDecided) this.payOut();
    else this.askAnew();
    desk.tell('show', { ...this.news, ...this.more, ...this.result });
    // after the result, which tells a window over the table what it must not show yet
    if (isDecided) desk.tellBalances(this.betters);
  }

  private clearTable() {
    if (this.used + (this.game.takes ?? 0) > SHOE) this.used = 0;
    [this.all, this.others, this.untold] = [this.noStakes(), this.noStakes(), this.noStakes()];
    this.clearStakes();
    this.desk.phase(BETWEEN, this.game.clearing, () => void this.deal());
    this.desk.tell('reset_room', this.news);
  }

  protected get isPaid(): boolean {
    return this.shown === this.round.shows.length;
  }
  protected payOut() {
    const { round, history } = this;
    history.push(round.row);
    if (history.length > LONGEST_HISTORY) history.shift();
    const results = this.table.seats
      .filter(({ player, place }) => player || place < WITHOUT_PLACE)
      .map((seat) => [seat.uid, this.pay(seat)]);
    this.paid = {
      user_data: Object.fromEntries(results),
      other: { win_fee: this.others.worth(round.rateOf) },
    };
  }

  private pay(seat: Better): Fields {
    const win = seat.stakes.worth(this.round.rateOf);
    const bonus = seat.level ? inPaise(win * VIP_BONUS) : 0;
    if (seat.player) this.desk.book([[seat, win + bonus]]);
    else seat.purse += win + bonus;
    if (win > 0) {
      seat.won += win;
      seat.wins++;
    }
    return {
      bet_record: seat.stakes.record,
      win_fee: win,
      total_fee: this.balanceOf(seat),
      vip_discount_amount: bonus,
    };
  }

  // ---- bets

  private bet(seat: Better, area: number, chip: Thousandths) {
    if (seat.player) this.desk.pay([[seat, -chip]]);
    else seat.purse -= chip;
    seat.status = BetStatus.BETTED;
    seat.stakes.add(area, chip);
    this.all.add(area, chip);
    const placed = this.noStakes();
    placed.add(area, chip);
    const { bet_data, bet_options_label } = this.news;
    const bet_user = { ...this.memberOf(seat), bet_batch_data: placed.record };
    this.desk.tell('bet', { bet_data, bet_options_label, bet_user });
  }

  private hasHadTurn({ status }: Better): boolean {
    return this.game.betsOnce === true && status === BetStatus.BETTED;
  }

  private computersBet() {
    const { random } = this.desk.world;
    for (const seat of this.table.seats) {
      if (seat.player || seat.place >= WITHOUT_PLACE || random() > 0.12) continue;
      if (this.hasHadTurn(seat)) continue;
      const chip = someChip(this.chips, random);
      if (chip <= seat.purse) this.bet(seat, someArea(this.game.options, random), chip);
    }
    for (let chips = Math.floor(random() * 4); chips > 0; chips--) {
      this.untold.add(someArea(this.game.options, random), someChip(this.chips, random));
    }
  }

  private tellOthers() {
    const told = this.untold.take();
    this.all.put(told);
    this.others.put(told);
    const { bet_data, bet_options_label } = this.news;
    this.desk.tell('bet_batch', { bet_data, bet_options_label, bet_batch_data: told.record });
  }

  private readonly placeBet = (seat: Better, { fee, option }: Fields) => {
    const [chip, area] = [number(fee), number(option)];
    if (this.table.state !== Phase.BETTING || this.hasHadTurn(seat))
      throw new Refusal(ErrorCode.ROOM_USER_PLAY_ERROR);
    const isOffered = this.chips.includes(chip) && this.game.options[area] !== undefined;
    if (this.refusedTo(seat).includes(chip)) throw new Refusal(ErrorCode.RECHARGE_ALERT_HUNDREDS);
    if (!isOffered || seat.stakes.sum() + chip > this.limit) throw new Refusal(ErrorCode.DATA_INVALID);
    if (seat.player) this.desk.world.rooms.demand(seat.player, chip);
    this.bet(seat, area, chip);
  };

  // ---- what players see

  private get news() {
    const { table, round, shown, game, all } = this;
    const isRunning = table.state !== BETWEEN;
    const seats = this.present.map((seat) => [seat.uid, this.memberOf(seat)]);
    return {
      total_user: seats.length + watchers.length,
      room_data: {
        rid: table.id,
        rtype: table.type.rtype,
        state: table.state,
        round: this.rounds,
        dl: table.deadline / 1000,
        rutype: this.free ? FREE_ROOM : 0,
        deal_card: isRunning ? round.deal : [],
        show_card: (isRunning && round.shows[shown - 1]?.cards) || [],
      },
      user_data: Object.fromEntries(seats),
      bet_data: all.record,
      bet_options_label: game.options.map((_, area) => this.labelsOf(area)),
      ...(game.takes && { ready_card_num: SHOE - this.used, void_card_num: this.used }),
    };
  }

  /** Empty until the round is decided. */
  private get result() {
    const { round, shown, paid, table } = this;
    const isDecided = shown === round.shows.length && table.state === Phase.RESULT;
    return isDecided ? { win_options: round.win, declear_data: paid } : {};
  }

  private memberOf(seat: Better): Fields {
    const { uid, name, headUrl, place, stakes, level } = seat;
    return {
      uid,
      name,
      head_url: headUrl,
      total_fee: this.balanceOf(seat),
      label: place + 1,
      seat: place,
      ...vipLooks(level),
      bet_record: stakes.record,
      bet_status: seat.status,
    };
  }

  /** Which of the two leading members have bet on the area. */
  private labelsOf(area: number): number[] {
    return [WINNER, LUCKY]
      .filter((place) => this.holderOf(place)?.stakes.sum(area))
      .map((place) => place + 1);
  }
  private readonly holderOf = (place: number): Better | undefined =>
    this.table.seats.find((seat) => seat.place === place);

  protected readonly requests: Requests<Better> = {
    enter_room: (seat) => {
      const { game, chips, limit, history } = this;
      this.desk.tell('enter_room', {
        uid: seat.uid,
        ...this.news,
        ...game.about,
        ...this.more,
        ...this.result,
        bet_limit: limit,
        bet_fee_currency: chips,
        bet_disable_fee_currency: this.refusedTo(seat),
        bet_options: game.options,
        declear_history: history,
      });
    },
    bet: this.placeBet,
    rank: (seat, { page, count }) =>
      this.desk.tell(
        'rank',
        {
          total_user: this.news.total_user,
          rank: pageOf(this.present, [WINNER, LUCKY].map(this.holderOf), page, count),
        },
        [seat],
      ),
    interact: () => {},

    // ---- other rooms of the game
    get_switch_tables: (seat) => {
      const { table, game, desk } = this;
      const other_tables = Array.from({ length: OTHER_TABLES }, (_, n) => ({
        room_id: table.id + n + 1,
        user_count: 20 + Math.floor(desk.world.random() * 60),
        declear_history: Array.from({ length: 8 }, () => game.play(desk.world.random).row),
      }));
      desk.tell('get_switch_tables', { room_type: table.type.rtype, other_tables }, [seat]);
    },
    switch_hundred_table: ({ player }) => {
      const { world } = this.desk;
      const room = player && world.rooms.join(world, player, this.table.type);
      if (room) world.push('Room', 'switch_hundred_table', { r: room.id }, player);
    },

    // ---- the free room
    recharge_free_hundred_amount: (seat) => this.tellFree('recharge_free_hundred_amount', seat),
    free_hundred_bet_currency: (seat) => this.tellFree('free_hundred_bet_currency', seat),
  };
  private tellFree(action: string, seat: Better) {
    const news = {
      room_id: this.table.id,
      recharge_amount: FREE_DEPOSIT,
      bet_fee_currency: this.chips,
      bet_disable_fee_currency: this.refusedTo(seat),
    };
    this.desk.tell(action, news, [seat]);
  }
  private refusedTo({ player }: Better): readonly Thousandths[] {
    const { refused = [], since = 0 } = this.free ?? {};
    const hasPaid = [...this.desk.world.deposits.values()].some(
      (deposit) => deposit.player === player && Number(deposit.paid) >= since,
    );
    return hasPaid ? [] : refused;
  }

  override readonly commands: Commands = {
    /** Makes this a free room that refuses these chips, given in units. */
    free: ({ refuse }) => {
      const refused = v.parse(v.array(v.number()), refuse).map((chip) => chip * 1000);
      this.free = { refused, since: this.desk.world.clock.now() };
      for (const seat of this.table.seats) this.tellFree('free_hundred_bet_currency', seat);
    },
    /** Begins another shoe after this round. */
    shuffle: () => {
      this.used = SHOE;
    },
    /** Sets the result of the next round. */
    result: (order) => {
      this.next = wantedRound(this.game, this.desk.world.random, order);
    },
  };

  // ---- members

  protected newSeat(person: Person, player?: Player): Better {
    const taken = this.table.seats.length;
    const place = !player && taken < this.game.seats ? taken : WITHOUT_PLACE;
    const { random } = this.desk.world;
    // computers come with some wins from earlier rounds
    const wins = player ? 0 : Math.floor(random() * 15);
    return {
      ...person,
      player,
      state: UserState.ROOM_USER_STATE_PLAY,
      place,
      level: vipLevels[place] ?? 0,
      stakes: this.noStakes(),
      status: BetStatus.OPEN,
      won: wins * Math.round(random() * 400) * 1000,
      wins,
      purse: Math.round(random() * 80_000 + 5_000) * 1000,
    };
  }

  private balanceOf({ player, purse }: Better): Thousandths {
    return player ? balanceOf(player, this.table.type.currency) : purse;
  }
}

export const betting: Game = {
  classes: [...games.keys()],
  entryOf: () => 0,
  open: (world, id, type, close) => new BettingRoom(world, id, type, close),
};
