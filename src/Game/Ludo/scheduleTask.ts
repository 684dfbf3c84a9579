import { Component } from '#engine';
import { PlayType } from '../client/global/enum/game/Game';
import { S2C } from '../client/global/enum/net/S2C';
import { TURNS } from '../client/global/rounds';
import { lobby } from '../client/model/lobby';
import { user } from '../client/model/user';
import { EventHelper } from '../fromework/global/event/EventHelper';
import { type Piece, pieces, START, YARD } from './moves';
import { Demand } from './records';

const COUNTDOWN = 10;
const SIX = 6;
const cls = PlayType.LUDO_GAME;

/** For developers: emits what the service sends in the first turn of a game. The player sits third. */
export class scheduleTask extends Component {
  private get uids(): readonly number[] {
    return [1001, 1002, user.uid, 1004];
  }
  /** Whose turn it is. */
  private get uid(): number {
    return user.uid;
  }
  private get room(): object {
    const { uids } = this;
    const game = { rtype: '50_1_4_1000', max: 4, base: 1, round: 1 };
    return { ...game, state: TURNS, cstate: 5, join_order: uids, order: uids, curr: 0 };
  }

  sendStartGame(): void {
    const { uid, uids, room } = this;
    const inYard = { absolute_index: '0', relative_index: '0', location: 'pre', in_safe: false };
    const tokens = Object.fromEntries(pieces.map((piece) => [piece, inYard]));
    say(S2C.GAME.ROOM_START_ROOM, {
      cls,
      room_data: room,
      user_data: { [uid]: { uid, name: 'Asha', state: 1, total_fee: 1000 } },
      card_data: Object.fromEntries(uids.map((other) => [other, 1])),
      user_card_data: { [uid]: { color: 'blue', ...tokens } },
    });
  }

  sendDiceMatch(): void {
    const rolls = [3, 2, 4, SIX].map((point, i) => [this.uids[i], { point }]);
    say(S2C.GAME.ROOM_FIRST_HAND, { first_hand_info: Object.fromEntries(rolls) });
  }

  sendTurnThrow(): void {
    say(S2C.GAME.BROADCAST_TURN_THROW, { uid: this.uid, countdown: COUNTDOWN, stime: 0, dl: COUNTDOWN });
  }

  sendRoomDraw(): void {
    const can_move_piece = ['A', 'D'];
    say(S2C.GAME.ROOM_DRAW, {
      cls,
      uid: this.uid,
      point: SIX,
      can_move_piece,
      current_relative_index: YARD,
      countdown: COUNTDOWN,
      act_time: 1,
      stime: 0,
      room_data: { ...this.room, curr: 2, cstate: Demand.CHOOSE, can_move_piece, dl: COUNTDOWN },
    });
  }

  sendChoiceMove(): void {
    this.leaveYard('A');
  }
  sendChoiceMove2(): void {
    this.leaveYard('B');
  }
  sendChoiceMove3(): void {
    this.leaveYard('C');
  }
  private leaveYard(piece: Piece): void {
    const way = { current_relative_index: YARD, destination_relative_index: START };
    say(S2C.GAME.ROOM_DISCARD, { uid: this.uid, move_info: { piece, point: SIX, ...way }, back_to_home: {} });
  }
}

const say = (message: string, data: object): void =>
  EventHelper.Instance.Net.emit(message, { rid: lobby.roomID_ludo, ...data });
