import { single } from '#src/Game/fromework/global/single';
import { EventHelper, tell } from '../../fromework/global/event/EventHelper';
import type { BusEvent } from '../../fromework/global/event/EventWorker';
import { MarqueeEvent } from '../global/enum/game/Event';
import { S2C } from '../global/enum/net/S2C';
import { Common } from './CommonModel';
import { toRecord } from './common/record';

/** Hands the service's news to the strips that run across the screens. */
export class MarqueeModel {
  static get Instance(): MarqueeModel {
    return single(MarqueeModel);
  }

  Init(): void {
    EventHelper.Instance.Net.bind(S2C.SYSTEM.SYSTEM_MSG, this._onMessage, this);
  }
  destory(): void {
    EventHelper.Instance.Net.unbind(S2C.SYSTEM.SYSTEM_MSG, this._onMessage, this);
  }

  /** A message names one text and has a list of values for it: each entry becomes a piece of news. */
  private _onMessage({ detail }: BusEvent): void {
    const message = toRecord(detail);
    if (!Array.isArray(message.d)) return;
    const news = message.d.map((d) => new Common.MarqueeData({ ...message, d }));
    tell(MarqueeEvent.PUSH_MESSAGE, news);
  }
}
