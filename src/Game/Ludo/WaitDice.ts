import type { ArmatureDisplay, Node, Seconds, Sprite } from '#engine';
import { GameEvent, LuDoUIEvent } from '../client/global/enum/game/Event';
import { HAS_DROPPED, IS_AWAY, OVER } from '../client/global/rounds';
import { Listener } from '../fromework/component/Listener';
import { tell } from '../fromework/global/event/EventHelper';
import type { BusEvent } from '../fromework/global/event/EventWorker';
import { LuDoHelper } from './LuDoHelper';
import { LudoLine } from './LudoLine';
import type { LudoSeat } from './LudoSeat';
import { beginner } from './moves';
import { playOnce } from './playOnce';
import { Demand } from './records';
import { drawFace } from './shaking';

const SIX = 6;
/** With this many seconds or more, a turn begins with a full ring. */
const LEAST_TIME: Seconds = 10;
/** Until the winner of the first roll is shown, and until a player who was interrupted can choose a token. */
const PAUSE: Seconds = 1;

/** Shows whose turn it is and what was rolled, and lets the player roll. */
export class WaitDice extends Listener {
  /** By seat. */
  seats!: readonly LudoSeat[];
  /** The board, with the player's own colour at the lower left. */
  boards!: Sprite;
  emoji1!: ArmatureDisplay;
  emoji2!: ArmatureDisplay;
  surrender!: Node;
  AI_UI!: Node;
  toast!: Node;

  /** The length of the running turn, and what is left of it. */
  private playerCountDown: Seconds = 0;
  private playerCurrentTime: Seconds = 0;
  private preDiceValue = 0;
  /** The next step, once the last message has been shown. A newer turn replaces it. */
  private following = (): void => {};

  protected override readonly events = {
    [LuDoUIEvent.c_GAME_STATE]: this.updateRoomState,
    [LuDoUIEvent.c_GAME_TURN]: this.turnThrow,
    [LuDoUIEvent.c_GAME_RANK]: this.onRank,
    [GameEvent.S2C_ORDER_SHOW]: this.firstThrowDice,
    [GameEvent.S2C_DRAW]: this.roomThrowDice,
    [GameEvent.S2C_DROP]: this.showPlayers,
    [GameEvent.S2C_AUTOPLAY]: this.showPlayers,
  };

  private seatOf(uid: unknown): LudoSeat | undefined {
    return this.seats[LuDoHelper.Instance.getTableIndexByUid(uid)];
  }
  follow(delay: Seconds, next: () => void): void {
    this.unschedule(this.following);
    this.following = next;
    this.scheduleOnce(next, delay);
  }

  // ---- whose turn it is

  openPlayerActive(uid: unknown, seconds: Seconds, arrow = true, frame = true): void {
    const seat = this.seatOf(uid);
    if (!seat) return;
    seat.open(seconds > 0, arrow, frame);
    this.startTime(seconds);
  }
  /** Shows only the time. */
  openPlayerDJS(uid: unknown, seconds: Seconds): void {
    this.seatOf(uid)?.showTimer();
    this.startTime(seconds);
  }
  closePlayerActive(seat: number): void {
    this.seats[seat]?.close();
  }
  closeAllPlayerActive(): void {
    this.unschedule(this.following);
    for (const seat of this.seats.keys()) this.closePlayerActive(seat);
  }

  private startTime(seconds: Seconds): void {
    this.playerCountDown = Math.max(LEAST_TIME, seconds);
    this.playerCurrentTime = seconds;
  }
  override update(dt: Seconds): void {
    for (const seat of this.seats) {
      if (!seat.hasTimer) continue;
      this.playerCurrentTime -= dt;
      const left = this.playerCurrentTime;
      if (left > 0) seat.showTime(left / this.playerCountDown, String(Math.ceil(left)));
      else seat.close();
    }
  }

  /** The player rolls. */
  onDiceClicked(): void {
    this.closePlayerActive(0);
    LudoLine.Instance.sendRoll();
  }

  // ---- rolls

  private firstThrowDice(): void {
    const { firstHand } = LuDoHelper.Instance;
    for (const [uid, point] of firstHand) this.showDicePoint(uid, point, false);
    this.follow(PAUSE, () => this.seatOf(beginner(firstHand))?.flash());
  }

  private turnThrow(): void {
    const { room, timeLeft } = LuDoHelper.Instance;
    this.closeAllPlayerActive();
    this.openPlayerActive(room.player, timeLeft);
  }

  private roomThrowDice({ detail: uid }: BusEvent): void {
    const { point = 0, act_time = 0 } = LuDoHelper.Instance.room;
    this.closeAllPlayerActive();
    this.showDicePoint(uid, point, true);
    this.openPlayerActive(uid, 0, true, false);
    this.follow(act_time, () => this.nextPlayerOper());
    this.showPlayers();
  }

  /** The same player chooses a token or rolls again, or it is the next one's turn. */
  nextPlayerOper(): void {
    const { isOn, room, timeLeft } = LuDoHelper.Instance;
    if (!isOn) return;
    if (room.can_move_piece.length === 0) {
      this.turnThrow();
      return;
    }
    this.openPlayerDJS(room.player, timeLeft);
    tell(LuDoUIEvent.CHESS_SELECT);
  }

  showDicePoint(uid: unknown, point: number, celebrates: boolean): void {
    const seat = LuDoHelper.Instance.getTableIndexByUid(uid);
    if (seat >= 0) this.updateDice(seat, point, celebrates);
  }
  private updateDice(seat: number, point: number, celebrates: boolean): void {
    this.seats[seat]?.dice.roll(
      point,
      () => this.getDiceValue(),
      () => {
        if (point === SIX && celebrates) this.playEmojiAni(seat);
      },
    );
  }
  /** A face for a dice that is rolling, never the same twice in a row. */
  private getDiceValue(): number {
    this.preDiceValue = drawFace(this.preDiceValue);
    return this.preDiceValue + 1;
  }

  private playEmojiAni(seat: number): void {
    this.playFace('happy', seat);
    this.seats[seat]?.dice.celebrate();
  }
  /** Shows a face over a player's head. */
  playFace(mood: 'happy' | 'cry', seat: number): void {
    const head = this.seats[seat];
    const face = mood === 'happy' ? this.emoji1 : this.emoji2;
    if (!head) return;
    Object.assign(face.node, { x: head.node.x - 66, y: head.node.y + 32 });
    playOnce(face, mood);
  }

  // ---- players who are away or have given up

  /** Marks the players who are away or have given up, until the next game. */
  showPlayers(): void {
    const { Instance } = LuDoHelper;
    const { isOn, isWaiting, room } = Instance;
    const stateAt = (seat: number) => Instance.playerAt(seat)?.state;
    for (const [seat, area] of this.seats.entries()) {
      const state = isOn || room.state === OVER ? stateAt(seat) : undefined;
      area.dabaiqi.path = `ludo/flag-${Instance.colourOf(seat)}`;
      area.dabaiqi.node.active = state === HAS_DROPPED;
      area.ai_icon.active = state === IS_AWAY;
      if (state === HAS_DROPPED) area.close();
    }
    this.AI_UI.active = isOn && stateAt(0) === IS_AWAY;
    this.surrender.active = isOn && !isWaiting && stateAt(0) !== HAS_DROPPED;
  }

  private onRank(): void {
    this.closeAllPlayerActive();
    this.showPlayers();
  }

  // ---- as it stands now

  updateRoomState(): void {
    const { Instance } = LuDoHelper;
    this.closeAllPlayerActive();
    this.toast.active = Instance.isWaiting;
    this.boards.path = `ludo/board-${Instance.colourOf(0)}`;
    this.showPlayers();
    if (Instance.isOn) this.resumeTurn(Instance);
    else for (const { dice } of this.seats) dice.show(0);
  }

  private resumeTurn({ room, timeLeft }: LuDoHelper): void {
    const { player, cstate, point = 0 } = room;
    this.seatOf(player)?.dice.show(point);
    if (cstate === Demand.ROLL) this.openPlayerActive(player, timeLeft);
    if (cstate !== Demand.CHOOSE) return;
    this.openPlayerActive(player, timeLeft, false, false);
    this.follow(PAUSE, () => tell(LuDoUIEvent.CHESS_SELECT));
  }
}
