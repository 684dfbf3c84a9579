import { EventHelper, tell } from '#src/Game/fromework/global/event/EventHelper';
import type { BusEvent } from '#src/Game/fromework/global/event/EventWorker';
import { single } from '#src/Game/fromework/global/single';
import { PlayType } from '../../global/enum/game/Game';
import { S2C } from '../../global/enum/net/S2C';
import { ask, player, type Reply } from '../../model/wallet/service';
import { BrokeEvent } from './ActiveEvent';
import { ActiveModel, SystemTips } from './ActiveModel';

/** Types of the pop-ups that the game service calls for. */
const WITHDRAW = 1;
const BANKRUPTCY = 2;
/** These tables have an offer of their own. */
const WITHOUT_OFFER: readonly unknown[] = [PlayType.TP_3PATTI, PlayType.TP_JOKER];

/** Fetches the bankruptcy offer and hears when the game service calls for a pop-up. */
export class ActiveProxy {
  static get Instance(): ActiveProxy {
    return single(ActiveProxy);
  }

  /** The withdraw prompt that waits for the lobby. */
  systemTipsData: SystemTips | undefined;
  /** A bankruptcy pop-up waits for the lobby. */
  isOpenBrokeAlert = false;
  /** Called when the service has asked for the bankruptcy offer and its data is here. */
  onBroke = (): void => {};

  Init(): void {
    const { Net } = EventHelper.Instance;
    Net.bind(S2C.GAME.ROOM_SYSTEM_TIPS, this._onSystemTips, this);
    Net.bind(S2C.RECHARGE.RECHARGE_READY, this.onDeposit, this);
  }
  clear(): void {
    const { Net } = EventHelper.Instance;
    Net.unbind(S2C.GAME.ROOM_SYSTEM_TIPS, this._onSystemTips, this);
    Net.unbind(S2C.RECHARGE.RECHARGE_READY, this.onDeposit, this);
  }

  /** `refreshed` runs only if the offer has arrived, `answered` in any case. */
  sendGetBrokeActive(refreshed?: () => void, answered?: (reply: Reply) => void): void {
    const take = (reply: Reply) => {
      ActiveModel.Instance.brokeActiveData.refresh(reply.data);
      tell(BrokeEvent.BROKE_GET_BROKE_DATA);
      refreshed?.();
      answered?.(reply);
    };
    ask('bankruptcy', player(), take, (_, reply) => {
      tell(BrokeEvent.BROKE_GET_BROKE_DATA);
      answered?.(reply);
    });
  }

  /** The player may have paid for the package, so it is asked for again. */
  private onDeposit(): void {
    if (ActiveModel.Instance.brokeActiveData.isRunning) this.sendGetBrokeActive();
  }

  private _onSystemTips({ detail }: BusEvent): void {
    const tips = new SystemTips(detail);
    if (tips.type === WITHDRAW) this.systemTipsData = tips;
    if (tips.type !== BANKRUPTCY || WITHOUT_OFFER.includes(tips.cls)) return;
    this.isOpenBrokeAlert = true;
    this.sendGetBrokeActive(() => this.onBroke());
  }
}
