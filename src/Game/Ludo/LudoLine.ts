import { single } from '#src/Game/fromework/global/single';
import { C2S } from '../client/global/enum/net/C2S';
import { S2C } from '../client/global/enum/net/S2C';
import { LUDO } from '../client/global/games';
import { OVER } from '../client/global/rounds';
import { say } from '../client/global/say';
import { type Sent, toNumber } from '../client/model/common/record';
import { LobbyModel } from '../client/model/LobbyModel';
import { type Messages, RoomLine } from '../client/model/RoomLine';
import { sendPlain } from '../client/model/requests';
import { user } from '../client/model/user';
import { NetHelper } from '../fromework/net/NetHelper';
import { SocketState } from '../fromework/net/NetWebSocket';
import { LuDoHelper } from './LuDoHelper';
import { ludoMessages } from './ludoMessages';
import type { Piece } from './moves';

/** The line to the Ludo table's room. */
export class LudoLine extends RoomLine<LuDoHelper> {
  static get Instance(): LudoLine {
    return single(LudoLine);
  }

  protected override readonly field = 'roomID_ludo';
  protected readonly messages: Messages<LuDoHelper> = {
    ...ludoMessages,
    [S2C.GAME.ROOM_SWITCH_ROOM]: {
      steps: [(_, data) => this.onSwitchRoom(data)],
      counts: ({ cls }) => cls === undefined || LUDO.includes(toNumber(cls)),
    },
  };
  protected get model(): LuDoHelper {
    return LuDoHelper.Instance;
  }
  protected override get isOver(): boolean {
    return this.model.room.state === OVER;
  }

  protected override move(data: Sent): void {
    if (data.switch_room_res === true) super.move(data);
  }
  private onSwitchRoom({ switch_room_res }: Sent): void {
    if (switch_room_res === true) this.sendEnterRoom();
    else say('LUDO_NO_SWITCH');
  }

  /** Enters the room as the scene opens. */
  sendOpenRoom(): void {
    super.sendEnterRoom(this.roomID);
  }
  /** Enters the room again: the answer tells what has happened meanwhile. */
  override sendEnterRoom(): void {
    this.ask(C2S.ROOM_ENTER_ROOM);
  }

  sendRoll(): void {
    this.ask(C2S.ROOM_DRAW);
  }
  sendMove(piece_name: Piece): void {
    this.ask(C2S.ROOM_DISCARD, { piece_name });
  }
  /** Tells that this player's move has been shown. Without a connection, nobody waits to hear that. */
  sendJumpFinish(mover: number, isOwn: boolean): void {
    if (NetHelper.Instance.getConnectState() !== SocketState.OPEN) return;
    this.ask(C2S.LUDO_FINISH, { u: mover, is_ai: isOwn ? 0 : 1 });
  }
  sendSurrender(): void {
    this.ask(C2S.ROOM_DROP);
  }
  /** Takes the player's seat back from the automatic play. */
  sendAutoPlay(): void {
    this.ask(C2S.ROOM_AUTOPLAY);
  }
  sendReady(): void {
    this.ask(C2S.ROOM_READY);
  }
  override sendLeave(): void {
    if (this.passExit()) this.ask(C2S.ROOM_LEAVE);
  }
  /** Leaves in the middle of a game. */
  sendLeaveGame(): void {
    if (this.passExit()) this.ask(C2S.ROOM_LEAVE, { t: user.token });
  }
  sendSwitchRoom(): void {
    const { rtype } = LuDoHelper.Instance;
    LobbyModel.Instance.awaitSwitch(rtype);
    this.ask(C2S.ROOM_SWITCH_ROOM, { rtype });
  }

  private ask(row: C2S, data: object = {}): void {
    sendPlain(row, { u: user.uid, r: this.roomID, ...data });
  }
}
