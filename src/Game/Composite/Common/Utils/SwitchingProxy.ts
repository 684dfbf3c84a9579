import { GameEvent } from '#src/Game/client/global/enum/game/Event';
import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { S2C } from '#src/Game/client/global/enum/net/S2C';
import { type Messages, tells, whole } from '#src/Game/client/model/RoomLine';
import { sendPlain } from '#src/Game/client/model/requests';
import { user } from '#src/Game/client/model/user';
import { CompositeProxy } from './CompositeProxy';
import { compositeMessages } from './compositeMessages';
import type { ShoeModel } from './ShoeModel';

export const switchingMessages: Messages<ShoeModel<unknown>> = {
  ...compositeMessages,
  [S2C.GAME.ROOM_RESET_ROOM]: [
    (model, data) => model.refreshShoe(data),
    ...compositeMessages[S2C.GAME.ROOM_RESET_ROOM],
  ],
  [S2C.GAME.CHANGE_TABLE]: [tells(GameEvent.S2C_SWITCH_TABLE, whole)],
};

/** The line to a betting room of a game that has several rooms, between which the player can change. */
export class SwitchingProxy<Model extends ShoeModel<unknown>> extends CompositeProxy<Model> {
  protected override readonly messages: Messages<Model> = switchingMessages;

  /** Asks for the other rooms. */
  getSwitchTable(): void {
    this.sendNamed(C2S.CHANGE_TABLE);
  }
  sendSwitchTable(r: number, new_rid: number, rtype: string): void {
    this.sendNamed(C2S.SWITCH_HUNDRED_TABLE, { r, new_rid, rtype });
  }

  /** These requests go without the player's token. */
  protected sendNamed(row: C2S, data: object = {}): void {
    sendPlain(row, { u: user.uid, r: this.roomID, ...data });
  }
}
