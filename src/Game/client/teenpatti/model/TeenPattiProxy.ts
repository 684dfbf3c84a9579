import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { MoveGate } from '#src/Game/client/global/MoveGate';
import { toNumber } from '#src/Game/client/model/common/record';
import { LobbyModel } from '#src/Game/client/model/LobbyModel';
import { type Messages, RoomLine } from '#src/Game/client/model/RoomLine';
import { sendPlain } from '#src/Game/client/model/requests';
import { user } from '#src/Game/client/model/user';
import { single } from '#src/Game/fromework/global/single';
import { TeenPattiModel } from './TeenPattiModel';
import { endOfDeposit, teenPattiMessages } from './teenPattiMessages';

/** The moves that end the player's turn. */
const MOVES: readonly string[] = [C2S.ROOM_WAGER[1], C2S.ROOM_DROP[1], C2S.ROOM_INITIATE_COMPARE[1]];

/** The Teen Patti table's line to the game service. */
export class TeenPattiProxy extends RoomLine<TeenPattiModel> {
  static get Instance(): TeenPattiProxy {
    return single(TeenPattiProxy);
  }

  /** What the player lost when they were removed for taking too long. The lobby tells them, once. */
  lose_fee = 0;

  /** Lets one request for another table through: with a second one, the player would skip a table. */
  private readonly change = new MoveGate();

  protected readonly messages: Messages<TeenPattiModel> = {
    ...teenPattiMessages,
    [S2C.GAME.ROOM_FINISH_RECHARGE_PUSH_TO_CLIENT]: {
      room: 'room_id',
      steps: [
        endOfDeposit,
        (_, { uid, room_id, serialize_id }) => {
          if (toNumber(uid) === user.uid) this.sendFinishRecharge_new(room_id, serialize_id);
        },
      ],
    },
  };
  protected get model(): TeenPattiModel {
    return TeenPattiModel.Instance;
  }

  /** Whether a move is unanswered. `enter_room` also answers all moves that were made before it. */
  get isMovePending(): boolean {
    return this.unanswered.some((action) => MOVES.includes(action));
  }

  clear(): void {
    this.destory();
  }

  // ---- requests; the answers come as messages

  sendCardConfirm(): void {
    this.send(C2S.ROOM_CARD_CONFIRM);
  }
  sendDrop(): void {
    this.send(C2S.ROOM_DROP);
  }
  sendSeeCard(): void {
    this.send(C2S.ROOM_SEE_CARD);
  }
  sendWager(fee: number): void {
    this.send(C2S.ROOM_WAGER, { fee });
  }
  sendInitiateCompare(): void {
    this.send(C2S.ROOM_INITIATE_COMPARE);
  }
  /** Whether the player accepts a side show. */
  sendConfirmCompare(result: boolean): void {
    this.send(C2S.ROOM_CONFIRM_COMPARE, { result });
  }
  /** Asks for another table, of the type `rtype`. */
  sendSwitchRoom(rtype: string): void {
    if (!this.change.pass(this.model.roomData.rid)) return;
    LobbyModel.Instance.awaitSwitch(rtype);
    this.send(C2S.ROOM_SWITCH_ROOM, { rtype, lng: 0, lat: 0 });
  }
  sendEmoji(receive_uid: number, expression_index: number): void {
    const emoji = { send_uid: user.uid, receive_uid, expression_index, r: this.roomID };
    sendPlain(C2S.ROOM_EMOJI, emoji);
  }

  // ---- deposits at the table

  /** Tells the service that the player is making a deposit: it holds their turn meanwhile. */
  sendInitRecharge(): void {
    this.send(C2S.ROOM_INITIATE_RECHARGE);
  }
  sendFinishRecharge_new(r: unknown, serialize_id: unknown): void {
    sendPlain(C2S.ROOM_FINISH_RECHARGE, { u: user.uid, r, serialize_id });
  }
  /** Asks how large a deposit to offer. */
  send_rechargeAmount(): void {
    sendPlain(C2S.ROOM_RECHARGE_AMOUNT, { u: user.uid, r: this.roomID });
  }
  sendSelectRechargeStatus(): void {
    sendPlain(C2S.ROOM_QUERY_RECHARGE_STATUS, { u: user.uid, r: this.roomID });
  }
}
