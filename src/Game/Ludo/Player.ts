import { type ArmatureDisplay, type Button, ease, type Point, type Seconds, tween } from '#engine';
import { GameEvent, LuDoUIEvent } from '../client/global/enum/game/Event';
import { HAS_DROPPED } from '../client/global/rounds';
import { Listener } from '../fromework/component/Listener';
import { LuDoHelper } from './LuDoHelper';
import { LudoLine } from './LudoLine';
import { type LudoToken, makeRoom, playStep } from './LudoToken';
import { GOAL, isPiece, type Piece, START, YARD } from './moves';
import { placeOf } from './paths';
import { playOnce } from './playOnce';
import type { LudoMove } from './records';
import { atGoal } from './spreads';
import type { WaitDice } from './WaitDice';

/** Half of a step: the token waits this long, then jumps for as long. Leaving the yard takes longer. */
const STEP: Seconds = 0.2;
const EXIT: Seconds = 0.35;
const FLIGHT: Seconds = 0.3;
/** The priority of the token that moves. */
const IN_FRONT = 1000;
/** Of tokens that are closer together than this, only one gets the arrow. */
const CLOSE = 5;

/** The tokens on the board: shows where they stand, lets the player choose one, and moves them. */
export class Player extends Listener {
  /** By seat, and for each seat from A to D. */
  chessAll!: readonly LudoToken[];
  board!: WaitDice;
  /** The blow that is seen where a token is hit. */
  zha!: ArmatureDisplay;

  /** The last move has not been reported yet. */
  private SendJum = true;
  /** Completes the move that is being shown, without waiting for its steps. */
  private land = (): void => {};

  protected override readonly events = {
    [LuDoUIEvent.CHESS_SELECT]: this.forwardStart,
    [LuDoUIEvent.c_GAME_SEAT]: this.updatePlayerSeat,
    [GameEvent.S2C_DISCARD]: this.RoomChoicePieceMove,
    [GameEvent.S2C_DROP]: this.onDropRoom,
  };

  private tokenOf(uid: number | undefined, piece: Piece | undefined): LudoToken | undefined {
    const seat = LuDoHelper.Instance.getTableIndexByUid(uid);
    return this.chessAll.find((token) => token.seat === seat && token.piece === piece);
  }

  // ---- where everything stands

  updatePlayerSeat(): void {
    this.forwardEnd();
    this.showPlayers();
    this.onResetChoess();
  }

  /** Shows the tokens of all players but those who have given up. */
  private showPlayers(): void {
    const { Instance } = LuDoHelper;
    for (const { node, chess, seat } of this.chessAll) {
      const player = Instance.playerAt(seat);
      node.active = player !== undefined && player.state !== HAS_DROPPED;
      chess.path = `ludo/token-${Instance.colourOf(seat)}`;
    }
  }

  /** Puts all tokens where they belong, and ends their moves. */
  onResetChoess(): void {
    this.land = () => {};
    for (const token of this.chessAll) {
      const index = LuDoHelper.Instance.playerAt(token.seat)?.[token.piece] ?? YARD;
      token.put(index === YARD ? token.yard : placeOf(token.seat, index));
      token.isEnd = index >= GOAL;
    }
    this.spreadAll();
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

  forwardStart(): void {
    const { player, can_move_piece } = LuDoHelper.Instance.room;
    const marked: LudoToken[] = [];
    for (const piece of can_move_piece) {
      const token = this.tokenOf(player, piece);
      if (!token) continue;
      token.mark(true, !marked.some((other) => other.isNear(token.node, CLOSE)));
      marked.push(token);
    }
  }
  forwardEnd(): void {
    for (const token of this.chessAll) token.mark(false);
  }

  /** Only the player's own tokens can be tapped. */
  onTokenClicked(_: Button, piece: string): void {
    this.forwardEnd();
    if (isPiece(piece)) LudoLine.Instance.sendMove(piece);
  }

  // ---- moves

  RoomChoicePieceMove(): void {
    const { move, room } = LuDoHelper.Instance;
    const { board } = this;
    this.forwardEnd();
    // after a stalled line, several moves arrive at once
    this.land();
    this.SendJum = true;
    board.closeAllPlayerActive();
    const token = this.tokenOf(move.uid, move.piece);
    if (token) this.selectPlayer(token, move);
    // passes the turn on if showing the move takes too long
    board.follow(room.act_time ?? 0, () => {
      if (this.SendJum) board.nextPlayerOper();
    });
    board.showPlayers();
  }

  /** Moves the token cell by cell, then reports that the whole move has been shown. */
  private selectPlayer(token: LudoToken, { uid, way, back_to_home }: LudoMove): void {
    const half = way[0] === START ? EXIT : STEP;
    const { node, seat } = token;
    const left = { x: node.x, y: node.y };
    token.put(left);
    token.priority = IN_FRONT;
    const steps = tween(node);
    for (const index of way) {
      token.hop(steps.delay(half), half, placeOf(seat, index));
      steps.call(() => this.playerMoreChess(left));
    }
    const goal = way.at(-1);
    if (goal === undefined) return;
    this.land = () => {
      token.put(placeOf(seat, goal));
      token.isEnd = goal === GOAL;
      for (const [hit, piece] of back_to_home) {
        const victim = this.tokenOf(hit, piece);
        victim?.put(victim.yard);
      }
      this.spreadAll();
    };
    steps.call(() => {
      this.land = () => {};
      token.priority = 0;
      LudoLine.Instance.sendJumpFinish(uid, seat === 0);
      this.SendJum = false;
      token.isEnd = goal === GOAL;
      if (token.isEnd) this.setEndChessPosAndScale(seat);
      else this.sendHome(token, back_to_home);
    });
    steps.start();
  }

  /** Sends back the tokens that this one has hit. */
  private sendHome(token: LudoToken, hits: LudoMove['back_to_home']): void {
    for (const [uid, piece] of hits) {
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
    this.scheduleOnce(() => this.playerMoreChess(token.node), 0.1);
  }

  /** Shows a blow, a happy face over the mover, and a sad one over the victim. */
  private playBoomAni(mover: number, victim: number, { x, y }: Point): void {
    Object.assign(this.zha.node, { x, y });
    playOnce(this.zha, 'click');
    this.board.playFace('happy', mover);
    this.board.playFace('cry', victim);
  }

  private onDropRoom(): void {
    this.showPlayers();
    this.spreadAll();
  }
}
