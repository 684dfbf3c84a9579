import { ports, type Seconds } from '#engine';
import { type CardCode, checkWild } from '#src/Game/client/global/cards';
import { DROPPED, HAS_DROPPED, IS_AWAY, LOST, PLAYS, TURNS } from '#src/Game/client/global/rounds';
import { Common } from './CommonModel';
import type { Seat } from './common/seats';
import { getGamePlay, lobby } from './lobby';
import type { Play } from './Play';
import { user } from './user';

/** What `cstate` asks of the player whose turn it is. */
const DRAW = 0;
const DISCARD = 1;

const HOLDS_CARDS: readonly (number | undefined)[] = [PLAYS, HAS_DROPPED, IS_AWAY];

/** The rummy table at which the player sits. The room's messages keep it up to date. */
export class RoomModel {
  /** The server's time at the last message, and the phone's time then. */
  private heard = { time: 0, at: 0 };
  optData = new Common.OptData();
  drawData = new Common.DrawData();
  discardData = new Common.DiscardData();
  finishData = new Common.FinishData();
  declearData = new Common.DeclearData();
  declearFailData = new Common.DeclearFailData();
  /** Ids of the players who have declared falsely in this round. */
  falseDeclarers: readonly number[] = [];
  dropData = new Common.DropData();
  leaveData = new Common.LeaveData();
  dismissData = new Common.DismissData();
  recordData = new Common.RecordData();
  scoreBoardData = new Common.ScoreBoardData();
  rejoinData = new Common.RejoinData();
  /** The vote on splitting a pool's prize, by player id. */
  splitDataMap = new Map<number, Common.SplitData>();
  /** Whether a deals table is over, or tied: `DealsResult`. */
  dealsResult = 0;
  roomData = new Common.RoomData();
  allUserData = new Common.AllUserData();
  /** The player's cards as the server has grouped them. */
  declearCards: CardCode[][] = [];
  declearAutoSortCards: CardCode[][] = [];
  /** The card that each player drew at the toss, by player id. */
  orderCard: Readonly<Record<string, CardCode>> = {};
  handCards: CardCode[] = [];
  autoSortSwitch = false;
  /** The player's own grouping, as the server last sent it. */
  syncCard: CardCode[][] = [];
  is_recharge = false;

  get roomId(): number {
    return lobby.roomID;
  }

  /** The player's seat. */
  get own(): Seat | null {
    return this.allUserData.getUserData(user.uid);
  }

  /** While the round goes on, the service reports a false declaration as a drop. */
  hasDeclaredFalsely({ uid = 0, res }: Seat): boolean {
    return (res === DROPPED || res === LOST) && this.falseDeclarers.includes(uid);
  }

  /** It is the player's turn. */
  checkOptUser(): boolean {
    const { order, curr } = this.optData;
    return curr !== undefined && order?.[curr] === user.uid;
  }

  /** The player holds cards in this round. */
  checkSelfState(): boolean {
    return HOLDS_CARDS.includes(this.own?.state);
  }

  checkDraw(): boolean {
    return this.isAskedTo(DRAW);
  }
  checkDrawClose(): boolean {
    return this.checkDraw();
  }
  /** A wild card can't be taken from the open pile, except in the round's very first turn. */
  checkDrawOpen(): boolean {
    const { last, circle, curr } = this.optData;
    const top = last?.at(-1);
    const free = top === undefined || !checkWild(top, this.roomData.xcard ?? 0);
    return this.checkDraw() && (free || (circle === 0 && curr === 0));
  }
  checkDiscard(): boolean {
    return this.isAskedTo(DISCARD);
  }
  checkDrop(): boolean {
    return this.checkDraw();
  }

  /** The player already has a result in this round. */
  checkIsDeclear(): boolean {
    return Boolean(this.own?.res && this.own.state);
  }

  /**
   * The server's time, which runs on between its messages. It never falls behind that of the last message,
   * even if the phone's clock is set back.
   */
  get sTime(): Seconds {
    return this.heard.time + Math.max(0, ports().now() - this.heard.at) / 1000;
  }
  set sTime(time: Seconds) {
    this.heard = { time, at: ports().now() };
  }
  /** What is left of the running turn or phase; below 0 once it has passed. */
  getCountDown(): Seconds {
    return Math.ceil((this.optData.dl ?? 0) - this.sTime);
  }

  getPlay(): Play | undefined {
    return getGamePlay(this.roomData.rtype);
  }

  private isAskedTo(move: number): boolean {
    const { state, cstate } = this.optData;
    return this.checkOptUser() && state === TURNS && cstate === move;
  }
}
