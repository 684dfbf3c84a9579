import type { ArmatureDisplay, Node, Seconds, Sprite } from '#engine';
import { LuDoUIEvent } from '../client/global/enum/game/Event';
import { S2C } from '../client/global/enum/net/S2C';
import { HAS_DROPPED, IS_AWAY, TURNS } from '../client/global/rounds';
import { byNumber, type Sent, toInteger, toNumber, toReal, toRecord } from '../client/model/common/record';
import { user } from '../client/model/user';
import { tell } from '../fromework/global/event/EventHelper';
import { LuDoHelper } from './LuDoHelper';
import { LudoLine } from './LudoLine';
import { LudoPart, own, strictly } from './LudoPart';
import type { LudoSeat } from './LudoSeat';
import { playOnce } from './playOnce';
import { COLOURS, Demand, LudoPlayer, LudoRoom } from './records';
import { drawFace } from './shaking';

const SEATS = [0, 1, 2, 3];
const SIX = 6;
/** The ring of a turn is full with so many seconds at least. */
const LEAST_TIME: Seconds = 10;
/** Until the winner of the first roll is shown, and until a choice that was under way can go on. */
const PAUSE: Seconds = 1;

/** Shows whose turn it is and what was rolled, and lets the player roll. */
export class WaitDice extends LudoPart {
  /** By seat. */
  seats!: readonly LudoSeat[];
  /** The board in the player's own view. */
  boards!: Sprite;
  emoji1!: ArmatureDisplay;
  emoji2!: ArmatureDisplay;
  surrender!: Node;
  AI_UI!: Node;
  toast!: Node;

  /** Of the running turn: its length, and what is left of it. */
  private playerCountDown: Seconds = 0;
  private playerCurrentTime: Seconds = 0;
  private preDiceValue = 0;
  /** What follows once everything that was said has been shown. A newer turn takes its place. */
  private following = (): void => {};

  protected override readonly messages = {
    [S2C.GAME.ROOM_FIRST_HAND]: own((data) => this.firstThrowDice(data)),
    [S2C.GAME.BROADCAST_TURN_THROW]: own((data) => this.turnThrow(data)),
    [S2C.GAME.ROOM_DRAW]: own((data) => this.roomThrowDice(data)),
    [S2C.GAME.LUDO_FINISH]: (data: Sent) => this.finishJump(data),
    [S2C.GAME.ROOM_DROP]: strictly((data) => this.onDropRoom(data)),
    [S2C.GAME.ROOM_AUTOPLAY]: strictly((data) => this.onAutoPlay(data)),
    [S2C.GAME.ROOM_RANK]: own(() => this.onRank()),
  };
  protected override readonly events = {
    [LuDoUIEvent.c_GAME_STATE]: (snapshot: Sent) => this.updateRoomState(snapshot),
  };

  private seatOf(uid: unknown): LudoSeat | undefined {
    return this.seats[LuDoHelper.Instance.getTableIndexByUid(uid)];
  }
  private follow(delay: Seconds, next: () => void): void {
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
  /** The time alone. */
  openPlayerDJS(uid: unknown, seconds: Seconds): void {
    this.seatOf(uid)?.showTimer();
    this.startTime(seconds);
  }
  closePlayerActive(seat: number): void {
    this.seats[seat]?.close();
  }
  closeAllPlayerActive(): void {
    this.unschedule(this.following);
    for (const seat of SEATS) this.closePlayerActive(seat);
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

  /** The highest one begins; of equal ones that of the lowest id. */
  private firstThrowDice({ first_hand_info }: Sent): void {
    let best = 0;
    let first: number | undefined;
    for (const [uid, sent] of byNumber(first_hand_info)) {
      const point = toNumber(toRecord(sent).point);
      this.showDicePoint(uid, point, false);
      if (point <= best) continue;
      best = point;
      first = uid;
    }
    if (first !== undefined) this.follow(PAUSE, () => this.seatOf(first)?.flash());
    this.surrender.active = true;
  }

  private turnThrow({ uid, dl, stime }: Sent): void {
    this.closeAllPlayerActive();
    this.openPlayerActive(uid, toNumber(dl) - toNumber(stime));
  }

  private roomThrowDice({ uid, point, act_time, stime, room_data, user_data }: Sent): void {
    this.closeAllPlayerActive();
    this.showDicePoint(uid, toNumber(point), true);
    this.openPlayerActive(uid, 0, true, false);
    const room = new LudoRoom(room_data);
    const wait = toNumber(act_time);
    this.follow(wait, () => {
      Object.assign(room, { uid: toInteger(uid), stime: toNumber(stime) + wait });
      this.nextPlayerOper(room);
    });
    this.showAutoPlay(user_data);
  }

  /** The same player chooses a token or rolls again, or it is the next one's turn. */
  nextPlayerOper(room: LudoRoom): void {
    if (room.state !== TURNS) return;
    const left = toNumber(room.dl) - toNumber(room.stime);
    const isSame = room.player === room.uid;
    if (isSame && room.can_move_piece.length > 0) {
      this.openPlayerDJS(room.player, left);
      tell(LuDoUIEvent.CHESS_SELECT, room);
      return;
    }
    if (!isSame) this.closeAllPlayerActive();
    this.openPlayerActive(room.player, left);
  }

  private finishJump({ uid, stime, room_data }: Sent): void {
    this.closeAllPlayerActive();
    this.openPlayerActive(uid, toNumber(toReal(toRecord(room_data).dl)) - toNumber(stime));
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
  /** Never the same face twice in a row. */
  private getDiceValue(): number {
    this.preDiceValue = drawFace(this.preDiceValue);
    return this.preDiceValue + 1;
  }

  private playEmojiAni(seat: number): void {
    this.playFace('happy', seat);
    this.seats[seat]?.dice.celebrate();
  }
  /** Over a player's head. */
  playFace(mood: 'happy' | 'cry', seat: number): void {
    const head = this.seats[seat];
    const face = mood === 'happy' ? this.emoji1 : this.emoji2;
    if (!head) return;
    Object.assign(face.node, { x: head.node.x - 66, y: head.node.y + 32 });
    playOnce(face, mood);
  }

  // ---- players who are away or have given up

  /** `players`: their records, as the room sends them. */
  showAutoPlay(players: unknown): void {
    for (const [uid, sent] of byNumber(players))
      this.markAutoPlay(uid, new LudoPlayer(sent).state === IS_AWAY);
  }
  private markAutoPlay(uid: unknown, isAway: boolean): void {
    const seat = this.seatOf(uid);
    if (seat) seat.ai_icon.active = isAway;
    if (toInteger(uid) === user.uid) this.AI_UI.active = isAway;
  }
  private onAutoPlay({ uid, auto }: Sent): void {
    this.markAutoPlay(uid, Boolean(auto));
  }

  private onRank(): void {
    this.closeAllPlayerActive();
    this.surrender.active = this.AI_UI.active = false;
  }

  private onDropRoom({ uid }: Sent): void {
    const seat = this.seatOf(uid);
    seat?.close();
    if (seat) seat.dabaiqi.node.active = true;
    if (toInteger(uid) === user.uid) this.surrender.active = false;
  }

  // ---- as it stands now

  updateRoomState(snapshot: Sent): void {
    const room = new LudoRoom(snapshot.room_data);
    this.closeAllPlayerActive();
    const isWaiting = room.join_order.includes(0);
    this.toast.active = isWaiting;
    this.showColours(room.join_order.indexOf(user.uid));
    const isOn = room.state === TURNS;
    const players = new Map(byNumber(snapshot.user_data).map(([uid, sent]) => [uid, new LudoPlayer(sent)]));
    this.AI_UI.active = false;
    for (const [seat, area] of this.seats.entries()) {
      const state = isOn && players.get(LuDoHelper.Instance.getTableUidByIndex(seat))?.state;
      area.dabaiqi.node.active = state === HAS_DROPPED;
      area.ai_icon.active = state === IS_AWAY;
      if (seat === 0) this.AI_UI.active = state === IS_AWAY;
    }
    this.surrender.active = isOn && !isWaiting && !this.seats[0]?.dabaiqi.node.active;
    if (isOn) this.resumeTurn(room, toNumber(snapshot.stime));
    else for (const { dice } of this.seats) dice.show(0);
  }

  /** `place`: the own one in the order of joining. */
  private showColours(place: number): void {
    if (place < 0) return;
    this.boards.path = `ludo/board-${COLOURS[place]}`;
    for (const [seat, { dabaiqi }] of this.seats.entries())
      dabaiqi.path = `ludo/flag-${COLOURS[(place + seat) % COLOURS.length]}`;
  }

  private resumeTurn(room: LudoRoom, now: Seconds): void {
    const { player, cstate } = room;
    const left = toNumber(room.dl) - now - toNumber(room.act_time);
    this.seatOf(player)?.dice.show(room.point ?? 0);
    if (cstate === Demand.ROLL) this.openPlayerActive(player, left);
    if (cstate !== Demand.CHOOSE) return;
    this.openPlayerActive(player, left, false, false);
    room.uid = player;
    this.follow(PAUSE, () => tell(LuDoUIEvent.CHESS_SELECT, room));
  }
}
