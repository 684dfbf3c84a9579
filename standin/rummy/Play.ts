import type { CardCode } from '#src/Game/client/global/cards';
import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import {
  DEAL,
  DECLARE,
  DROPPED,
  FINISH,
  HAS_DROPPED,
  HAS_LEFT,
  IS_AWAY,
  LOST,
  OPEN,
  PLAYS,
  TOSS,
  TURNS,
  WON,
} from '#src/Game/client/global/rounds';
import { arrange } from '#src/Game/client/logic/game/table/handEdits';
import { isGroups } from '#src/Game/client/model/common/seats';
import { balancesOf } from '../players';
import type { Fields } from '../wire';
import { Refusal } from '../world';
import { type Deal, deal, toss, without } from './cards';
import { chooseDiscard, isComplete, shouldDrop, sorted, wantsOpenCard } from './computer';
import type { Rules } from './games';
import * as moves from './moves';
import { change, contenders, currentOf, type RummyDesk, remaining, type Seat, type Table } from './table';
import { declarationsOf, handOf, newsOf, PROTECTED, roomOf, seatOf, tellNews, turnOf } from './views';

type Groups = readonly (readonly CardCode[])[];

/** How long the phases last at most, in seconds. */
const TIMES = { toss: 6, deal: 9, turn: 20 + PROTECTED, declare: 30, applause: 2 };
/** How long cards fly where nobody has to confirm that they have arrived. */
const FLIGHT = 4;

/** A round of rummy, from the toss to the last declaration. */
export class Play {
  /** What has been ordered for the next deal. */
  wanted: Partial<Deal> = {};
  private readonly table: Table;
  private unconfirmed: Seat[] = [];

  constructor(
    private readonly desk: RummyDesk,
    private readonly rules: Rules,
    private readonly onEnd: (winner: Seat) => void,
  ) {
    this.table = desk.table;
  }

  begin() {
    const { table, desk } = this;
    const uids = remaining(table).map(({ uid }) => uid);
    const cards = toss(uids, desk.world.random);
    moves.beginRound(table, cards[0]?.[0] ?? 0);
    this.awaitAll(TOSS, TIMES.toss, () => this.deal());
    // the seats have changed since the last round
    tellNews(desk);
    desk.tell('order_show', { opt_data: turnOf(table), order_card: Object.fromEntries(cards) });
  }

  /** Called when a player leaves: the round goes on without them. */
  leave(seat: Seat) {
    const { table } = this;
    const isTurn = currentOf(table) === seat;
    if (table.state === FINISH && isTurn) this.failToDeclare(seat);
    const wasOpen = contenders(table).includes(seat);
    if (wasOpen) this.lose(seat, DROPPED, moves.costOfDrop(table, seat));
    seat.state = HAS_LEFT;
    if (!wasOpen) return;
    if (table.state === DECLARE) this.endWhenDeclared();
    else if (contenders(table).length === 1) this.winByDefault();
    else if (table.state < TURNS) this.confirm(seat);
    else if (isTurn) this.passTurn();
  }

  /** Called when a player has seen the cards arrive, or never will. */
  confirm(seat: Seat) {
    const { state } = this.table;
    if ((state !== TOSS && state !== DEAL) || !this.unconfirmed.includes(seat)) return;
    this.unconfirmed = this.unconfirmed.filter((other) => other !== seat);
    if (this.unconfirmed.length === 0) this.desk.hurry();
  }

  // ---- what players ask for

  declare(seat: Seat, groups: unknown) {
    const { state } = this.table;
    const isAsked = state === DECLARE || (state === FINISH && currentOf(this.table) === seat);
    if (!isAsked || seat.result !== OPEN) throw new Refusal(ErrorCode.ROOM_USER_DECLEAR_ERROR);
    this.judge(seat, isGroups(groups) ? groups : []);
  }

  draw(seat: Seat, fromOpen: boolean) {
    this.demandTurn(seat);
    if (this.table.mustDiscard || (fromOpen && !moves.mayTakeOpen(this.table))) {
      throw new Refusal(ErrorCode.ROOM_DRAW_CARD_ERROR);
    }
    this.take(seat, fromOpen);
  }

  discard(seat: Seat, card: CardCode, groups: unknown) {
    this.demandCard(seat, card, ErrorCode.ROOM_DISCARD_CARD_ERROR);
    this.putOnPile(seat, card, groups);
  }

  finish(seat: Seat, card: CardCode, groups: unknown) {
    this.demandCard(seat, card, ErrorCode.ROOM_USER_FINISH_ERROR);
    this.putOnSlot(seat, card, groups);
  }

  drop(seat: Seat) {
    this.demandTurn(seat);
    if (this.table.mustDiscard || !this.rules.mayDrop) throw new Refusal(ErrorCode.ROOM_USER_PLAY_ERROR);
    this.giveUp(seat);
  }

  /**
   * Takes over how the player has sorted the hand. After a long cut, that may still be the hand of another
   * round: then more than one card is new.
   */
  layOut(seat: Seat, groups: unknown) {
    if (!isGroups(groups)) return;
    const known = groups.flat();
    const fresh = seat.hand.filter((card) => !known.includes(card));
    if (fresh.length <= 1) seat.groups = arrange(seat.hand, groups);
  }

  sort(seat: Seat) {
    seat.groups = sorted(moves.cardsOf(this.table, seat));
    this.desk.tell('autosort', { user_card_data: handOf(this.table, seat) }, [seat]);
  }

  comeBack(seat: Seat) {
    if (seat.state !== IS_AWAY) return;
    const { table } = this;
    seat.state = PLAYS;
    // once in a turn: players who let their time pass again and again would hold up the table
    if (table.state === TURNS && currentOf(table) === seat && !table.isGivenBack) {
      table.isGivenBack = true;
      this.startTurn(seat);
    }
    this.tellOfPlayer('autoplay', seat);
  }

  private demandTurn(seat: Seat) {
    const isTurn = this.table.state === TURNS && currentOf(this.table) === seat && seat.state !== IS_AWAY;
    if (!isTurn) throw new Refusal(ErrorCode.ROOM_USER_CURR_ERROR);
    seat.wasHere = true;
  }

  private demandCard(seat: Seat, card: CardCode, code: ErrorCode) {
    this.demandTurn(seat);
    if (!this.table.mustDiscard || !seat.hand.includes(card)) throw new Refusal(code);
  }

  // ---- the cards arrive

  private awaitAll(phase: typeof TOSS | typeof DEAL, limit: number, next: () => void) {
    this.unconfirmed = contenders(this.table).filter(({ player, state }) => player && state !== IS_AWAY);
    this.desk.phase(phase, this.unconfirmed.length > 0 ? limit : FLIGHT, next);
  }

  private deal() {
    const { table, desk } = this;
    const uids = contenders(table).map(({ uid }) => uid);
    moves.layCards(table, deal(uids, table.handSize, desk.world.random, this.wanted));
    this.wanted = {};
    this.awaitAll(DEAL, TIMES.deal, () => this.start());
    desk.tell('card_show', (viewer) => ({ room_data: roomOf(table), user_card_data: handOf(table, viewer) }));
  }

  private start() {
    const { table } = this;
    moves.firstTurn(table);
    this.startTurn();
    this.desk.tell('start_room', newsOf(table));
  }

  // ---- turns

  private passTurn() {
    moves.nextTurn(this.table);
    this.startTurn();
  }

  private startTurn(seat = currentOf(this.table)) {
    if (!seat) return;
    this.desk.phase(TURNS, TIMES.turn, () => this.missTurn(seat));
    if (isAbsent(seat)) this.desk.think(() => this.playFor(seat));
  }

  private missTurn(seat: Seat) {
    seat.state = IS_AWAY;
    this.startTurn(seat);
    this.tellOfPlayer('autoplay', seat);
  }

  /** Plays a computer's own hand. For a player who is away, it throws the card that it has drawn. */
  private playFor(seat: Seat) {
    const { table, desk, rules } = this;
    if (table.mustDiscard) return this.throwFor(seat);
    const hand = moves.cardsOf(table, seat);
    const mayDrop = rules.mayDrop && !seat.player && !seat.hasDrawn && contenders(table).length > 2;
    if (mayDrop && shouldDrop(hand)) return this.giveUp(seat);
    const top = table.open.at(-1);
    const wantsOpen = !seat.player && top && moves.mayTakeOpen(table) && wantsOpenCard(hand, top);
    this.take(seat, Boolean(wantsOpen));
    desk.think(() => this.throwFor(seat));
  }

  private throwFor(seat: Seat) {
    if (seat.player) return this.putOnPile(seat, seat.hand.at(-1) ?? 0);
    const hand = moves.cardsOf(this.table, seat);
    const card = chooseDiscard(hand);
    if (isComplete({ ...hand, cards: without(seat.hand, card) })) this.putOnSlot(seat, card);
    else this.putOnPile(seat, card);
  }

  private take(seat: Seat, fromOpen: boolean) {
    const { table, desk } = this;
    const { card, from } = moves.drawCard(table, seat, fromOpen);
    const news = {
      uid: seat.uid,
      dt: fromOpen ? 1 : 0,
      opt_data: turnOf(table),
      ...(from && { lc_uid: from }),
    };
    desk.tell('draw', (viewer) => {
      if (viewer === seat) return { ...news, card, user_card_data: handOf(table, seat) };
      return { ...news, card: fromOpen ? card : 0 };
    });
  }

  private putOnPile(seat: Seat, card: CardCode, groups?: unknown) {
    moves.putDown(seat, card, isGroups(groups) ? groups : undefined);
    moves.throwOpen(this.table, seat, card);
    this.passTurn();
    this.tellOfMove('discard', seat, { card });
  }

  // ---- the end

  private putOnSlot(seat: Seat, card: CardCode, groups?: unknown) {
    moves.putDown(seat, card, isGroups(groups) ? groups : undefined);
    this.table.finish = card;
    this.desk.phase(FINISH, TIMES.declare, () => this.declareFor(seat));
    if (isAbsent(seat)) this.desk.think(() => this.declareFor(seat));
    this.tellOfMove('finish', seat, { card });
  }

  private declareFor(seat: Seat) {
    this.judge(seat, sorted(moves.cardsOf(this.table, seat)));
  }

  private judge(seat: Seat, groups: Groups) {
    const { table } = this;
    seat.groups = arrange(seat.hand, groups);
    seat.showsHand = true;
    const cost = moves.costOfHand(table, seat);
    if (table.state === FINISH) {
      if (cost > 0) return this.failToDeclare(seat);
      this.win(seat);
    } else {
      // whoever never had a turn pays half
      this.lose(seat, LOST, seat.hasDrawn ? cost : Math.ceil(cost / 2));
      this.endWhenDeclared();
    }
    this.desk.tell('declear', {
      uid: seat.uid,
      opt_data: turnOf(table),
      declear_data: declarationsOf(table),
    });
  }

  private failToDeclare(seat: Seat) {
    const fcard = moves.clearFinish(this.table, seat);
    this.lose(seat, DROPPED, this.table.type.rate);
    seat.state = HAS_DROPPED;
    this.goOn();
    this.tellOfMove('declear_fail', seat, { fcard });
  }

  private win(seat: Seat) {
    seat.result = WON;
    this.desk.phase(DECLARE, TIMES.declare, () => {
      for (const other of contenders(this.table)) this.declareFor(other);
    });
    for (const other of contenders(this.table).filter(isAbsent)) {
      this.desk.think(() => other.result === OPEN && isAbsent(other) && this.declareFor(other));
    }
  }

  private endWhenDeclared() {
    const winner = this.table.order.find(({ result }) => result === WON);
    if (winner && contenders(this.table).length === 0) this.applaud(winner);
  }

  private giveUp(seat: Seat) {
    this.lose(seat, DROPPED, moves.costOfDrop(this.table, seat));
    seat.state = HAS_DROPPED;
    this.goOn();
    const news = { uid: seat.uid, opt_data: turnOf(this.table), user_data: seatOf(seat) };
    this.desk.tell('drop', ({ player }) => ({ ...news, currency_data: player && balancesOf(player) }));
  }

  private goOn() {
    if (contenders(this.table).length === 1) this.winByDefault();
    else this.passTurn();
  }

  private winByDefault() {
    const [winner] = contenders(this.table);
    if (!winner) return;
    change(winner, { result: WON, showsHand: true });
    // before the deal there is nothing to look at
    if (this.table.state === TOSS) this.onEnd(winner);
    else this.applaud(winner);
  }

  private applaud(winner: Seat) {
    this.desk.phase(DECLARE, TIMES.applause, () => this.onEnd(winner));
  }

  private lose(seat: Seat, result: typeof DROPPED | typeof LOST, score: number) {
    change(seat, { result, score });
    this.desk.pay(this.rules.lose(this.table, seat));
  }

  // ---- news

  private tellOfPlayer(action: string, seat: Seat) {
    this.desk.tell(action, {
      uid: seat.uid,
      opt_data: turnOf(this.table),
      user_data: seatOf(seat),
    });
  }

  private tellOfMove(action: string, seat: Seat, news: Fields) {
    const { table } = this;
    const all = { ...news, uid: seat.uid, opt_data: turnOf(table), user_data: seatOf(seat) };
    this.desk.tell(action, (viewer) =>
      viewer === seat ? { ...all, user_card_data: handOf(table, seat) } : all,
    );
  }
}

/** Whether the service has to play for this seat. */
const isAbsent = ({ player, state }: Seat): boolean => !player || state === IS_AWAY;
