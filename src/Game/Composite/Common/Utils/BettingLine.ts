import { C2S } from '#src/Game/client/global/enum/net/C2S';
import { ErrorModel } from '#src/Game/client/model/ErrorModel';
import { RoomLine } from '#src/Game/client/model/RoomLine';
import { num2thousand } from '#src/Game/fromework/global/TNumber';

/** The line to a room with areas to bet on, with the requests that all these rooms share. */
export abstract class BettingLine<Model> extends RoomLine<Model> {
  /** `amount` in units */
  sendBet(amount: number, option: unknown): void {
    // the deposit that is offered if the service finds the balance too low
    ErrorModel.Instance.CompositeBetNum = amount;
    this.send(C2S.ROOM_BET, { fee: num2thousand(amount), option });
  }
  sendInteract(to_u: number, opt_type: unknown, opt_val?: unknown): void {
    this.send(C2S.ROOM_INTERACT, { to_u, opt_type, ...(opt_val ? { opt_val } : {}) });
  }
  sendRank(page: number, count: number): void {
    this.send(C2S.ROOM_RANK, { page, count });
  }
}
