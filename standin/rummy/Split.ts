import { ErrorCode } from '#src/Game/client/global/enum/game/Game';
import { MATCH, SPLIT } from '#src/Game/client/global/rounds';
import { Refusal } from '../world';
import { type Share, sharesOf } from './games';
import { AGREED, ASKED, isSplitOpen, REFUSED, type RummyDesk, remaining, type Seat } from './table';
import { splitRowsOf, turnOf } from './views';

/** How long the players have to answer, and to see the last answer, in seconds. */
const TIMES = { vote: 15, result: 1 };
/** A computer refuses to split if it can still drop this many times more than anybody else. */
const LEAD = 3;

/** The players left in a pool vote on sharing its prize. */
export class Split {
  private shares: ReadonlyMap<Seat, Share> = new Map();

  constructor(
    private readonly desk: RummyDesk,
    private readonly onEnd: (shares: ReadonlyMap<Seat, Share> | undefined) => void,
  ) {}

  get rows() {
    return splitRowsOf(this.shares);
  }

  ask(asker: Seat) {
    const { desk } = this;
    const { table } = desk;
    const mayAsk = table.state === MATCH && isSplitOpen(table) && !asker.hasAskedSplit;
    if (!mayAsk || !remaining(table).includes(asker)) throw new Refusal(ErrorCode.ROOM_SPLIT_ERROR);
    asker.hasAskedSplit = true;
    this.shares = sharesOf(table);
    for (const seat of this.shares.keys()) seat.vote = seat === asker ? AGREED : ASKED;
    desk.phase(SPLIT, TIMES.vote, () => this.end());
    for (const seat of this.shares.keys()) {
      if (!seat.player) desk.think(() => this.vote(seat, !this.isFarAhead(seat)));
    }
    desk.tell('initiate_split', { split_data: this.rows, opt_data: turnOf(table) });
  }

  vote(seat: Seat, agrees: boolean) {
    if (this.desk.table.state !== SPLIT || !this.shares.has(seat) || seat.vote !== ASKED) return;
    seat.vote = agrees ? AGREED : REFUSED;
    this.desk.tell('split', { split_data: this.rows });
    const votes = [...this.shares.keys()].map(({ vote }) => vote);
    if (!agrees || !votes.includes(ASKED)) this.desk.phase(SPLIT, TIMES.result, () => this.end());
  }

  private end() {
    const seats = [...this.shares.keys()];
    for (const seat of seats) if (seat.vote === ASKED) seat.vote = REFUSED;
    const isAgreed = seats.every(({ vote }) => vote === AGREED);
    this.onEnd(isAgreed ? this.shares : undefined);
    if (!isAgreed) this.shares = new Map();
  }

  private isFarAhead(seat: Seat): boolean {
    const dropsOf = (other: Seat) => this.shares.get(other)?.drops ?? 0;
    return [...this.shares.keys()].every((other) => other === seat || dropsOf(seat) >= dropsOf(other) + LEAD);
  }
}
