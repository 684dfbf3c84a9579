import { type ArmatureDisplay, type Button, ease, type Point, type Seconds, tween } from '#engine';
import { LuDoUIEvent } from '../client/global/enum/game/Event';
import { PlayType } from '../client/global/enum/game/Game';
import { S2C } from '../client/global/enum/net/S2C';
import { HAS_DROPPED, TURNS } from '../client/global/rounds';
import { byNumber, type Sent, toInteger, toList, toNumber, toRecord } from '../client/model/common/record';
import { LuDoHelper } from './LuDoHelper';
import { LudoLine } from './LudoLine';
import { LudoPart, own, strictly } from './LudoPart';
import { type LudoToken, makeRoom, playStep } from './LudoToken';
import { GOAL, pieces, START, walk, YARD } from './moves';
import { placeOf } from './paths';
import { playOnce } from './playOnce';
import { COLOURS, LudoPlayer, LudoRoom, MoveInfo } from './records';
import { atGoal } from './spreads';
import type { WaitDice } from './WaitDice';

/** Half a step: the token waits, then jumps. Out of the yard it takes longer. */
const STEP: Seconds = 0.2;
const EXIT: Seconds = 0.35;
const FLIGHT: Seconds = 0.3;
/** Of the token that moves. */
const IN_FRONT = 1000;
/** Of tokens so near one bears the arrow. */
const CLOSE = 5;
/** The service has a finished token at no place. */
const FINISHED = -1;

/** The tokens on the board: shows where they stand, takes the player's choice, and walks them as the service says. */
export class Player extends LudoPart {
  /** By seat, from A to D. */
  chessAll!: readonly LudoToken[];
  board!: WaitDice;
  /** Where a token is hit. */
  zha!: ArmatureDisplay;

  /** The last move has not been reported yet. */
  private SendJum = true;
  /** Hands the turn on if that takes too long. */
  private fallback = (): void => {};

  protected override readonly messages = {
    [S2C.GAME.ROOM_DISCARD]: (data: Sent) => this.RoomChoicePieceMove(data),
    [S2C.GAME.ROOM_DROP]: strictly((data) => this.onDropRoom(data)),
  };
  protected override readonly events = {
    [LuDoUIEvent.CHESS_SELECT]: (room: Sent) => this.forwardStart(room),
    [LuDoUIEvent.c_GAME_SEAT]: (snapshot: Sent) => this.updatePlayerSeat(snapshot),
  };

  private tokensOf(uid: unknown): readonly LudoToken[] {
    const seat = LuDoHelper.Instance.getTableIndexByUid(uid);
    return this.chessAll.filter((token) => token.seat === seat);
  }
  private tokenOf(uid: unknown, piece: unknown): LudoToken | undefined {
    return this.tokensOf(uid).find((token) => token.piece === piece);
  }

  // ---- where everything stands

  /** As the snapshot says; what was under way ends. */
  updatePlayerSeat(snapshot: Sent): void {
    this.unschedule(this.fallback);
    this.forwardEnd();
    for (const token of this.chessAll) {
      token.put(token.yard);
      token.node.active = false;
    }
    for (const [uid, sent] of byNumber(snapshot.user_card_data)) {
      for (const token of this.tokensOf(uid)) {
        const at = toInteger(toRecord(toRecord(sent)[token.piece]).relative_index) ?? YARD;
        const index = at === FINISHED ? GOAL : at;
        if (index !== YARD) token.put(placeOf(token.seat, index));
        token.isEnd = index >= GOAL;
      }
    }
    this.showPlayers(snapshot);
    this.spreadAll();
  }

  /** Colours go by the order of joining; who has given up has no tokens. */
  private showPlayers(snapshot: Sent): void {
    const { join_order } = new LudoRoom(snapshot.room_data);
    for (const [colour, uid] of join_order.entries())
      for (const token of uid ? this.tokensOf(uid) : []) token.chess.path = `ludo/token-${COLOURS[colour]}`;
    for (const [uid, player] of byNumber(snapshot.user_data)) {
      const { state } = new LudoPlayer(player);
      for (const token of this.tokensOf(uid)) token.node.active = state !== HAS_DROPPED;
    }
  }

  /** For a new game: in the fast one two tokens are on their way. */
  onResetChoess(message?: Sent): void {
    const isFast = toInteger(message?.cls) === PlayType.LUDO_GAME_FAST;
    for (const token of this.chessAll) {
      const isOut = isFast && (token.piece === 'A' || token.piece === 'B');
      token.put(isOut ? placeOf(token.seat, START) : token.yard);
    }
    if (message) this.spreadAll();
  }

  private spreadAll(): void {
    for (const token of this.chessAll) this.playerMoreChess(token.node);
    for (const seat of [0, 1, 2, 3]) this.setEndChessPosAndScale(seat);
  }

  private playerMoreChess(cell: Point): void {
    makeRoom(this.chessAll, cell);
  }

  private setEndChessPosAndScale(seat: number): void {
    const goal = placeOf(seat, GOAL);
    const ended = this.chessAll.filter(
      (token) => token.seat === seat && (token.isEnd || token.isNear(goal, CLOSE)),
    );
    for (const [i, place] of atGoal(seat, ended.length).entries()) ended[i]?.stand(place, false);
  }

  // ---- the player's choice

  forwardStart({ uid, can_move_piece }: Sent): void {
    const marked: LudoToken[] = [];
    for (const piece of toList(can_move_piece)) {
      const token = this.tokenOf(uid, piece);
      if (!token) continue;
      token.mark(true, !marked.some((other) => other.isNear(token.node, CLOSE)));
      marked.push(token);
    }
  }
  forwardEnd(): void {
    for (const token of this.chessAll) token.mark(false);
  }

  /** Only the own tokens can be tapped. */
  onTokenClicked(_: Button, piece: string): void {
    const chosen = pieces.find((known) => known === piece);
    this.forwardEnd();
    if (chosen) LudoLine.Instance.sendMove(chosen);
  }

  // ---- moves

  RoomChoicePieceMove(data: Sent): void {
    this.forwardEnd();
    this.SendJum = true;
    own((move) => this.showMove(move))(data);
  }

  private showMove({ uid, move_info, back_to_home, act_time, stime, room_data, user_data }: Sent): void {
    this.board.closeAllPlayerActive();
    const mover = toInteger(uid) ?? 0;
    if (LuDoHelper.Instance.getTableIndexByUid(mover) < 0) return;
    const move = new MoveInfo(move_info);
    const token = this.tokenOf(mover, move.piece);
    if (token) this.selectPlayer(token, mover, move, () => this.sendHome(token, back_to_home));

    const room = new LudoRoom(room_data);
    const wait = toNumber(act_time);
    this.unschedule(this.fallback);
    this.fallback = () => {
      if (room.state !== TURNS || !this.SendJum) return;
      Object.assign(room, { uid: mover, stime: toNumber(stime) + wait, can_move_piece: [] });
      this.board.nextPlayerOper(room);
    };
    this.scheduleOnce(this.fallback, wait);
    this.board.showAutoPlay(user_data);
  }

  /** Cell by cell; whoever shows the whole move reports it. */
  private selectPlayer(token: LudoToken, mover: number, move: MoveInfo, done: () => void): void {
    const { current_relative_index: from = YARD, destination_relative_index: to, point = 0 } = move;
    const isExit = to === START;
    const way = walk(from, isExit ? 1 : point);
    const half = isExit ? EXIT : STEP;
    const { node, seat } = token;
    const left = { x: node.x, y: node.y };
    token.put(left);
    token.priority = IN_FRONT;
    const steps = tween(node);
    for (const index of way) {
      token.hop(steps.delay(half), half, placeOf(seat, index));
      steps.call(() => this.playerMoreChess(left));
    }
    if (way.length === 0) return;
    steps.call(() => {
      token.priority = 0;
      LudoLine.Instance.sendJumpFinish(mover, seat === 0);
      this.SendJum = false;
      token.isEnd = way.at(-1) === GOAL;
      if (token.isEnd) this.setEndChessPosAndScale(seat);
      else done();
    });
    steps.start();
  }

  /** Those whom the token has hit. */
  private sendHome(token: LudoToken, hit: unknown): void {
    for (const [uid, letters] of byNumber(hit)) {
      for (const piece of toList(letters)) {
        const victim = this.tokenOf(uid, piece);
        if (!victim) continue;
        this.playBoomAni(token.seat, victim.seat, victim.node);
        playStep();
        victim.rest();
        victim.priority = IN_FRONT;
        tween(victim.node)
          .to(FLIGHT, victim.yard, ease.quadInOut)
          .call(() => (victim.priority = 0))
          .start();
      }
    }
    this.scheduleOnce(() => this.playerMoreChess(token.node), 0.1);
  }

  /** A blow, and a happy face over a sad one. */
  private playBoomAni(mover: number, victim: number, { x, y }: Point): void {
    Object.assign(this.zha.node, { x, y });
    playOnce(this.zha, 'click');
    this.board.playFace('happy', mover);
    this.board.playFace('cry', victim);
  }

  private onDropRoom({ uid }: Sent): void {
    for (const token of this.tokensOf(uid)) token.node.active = false;
    this.spreadAll();
  }
}
