import { single } from '#src/Game/fromework/global/single';
import { toRecord } from './common/record';
import { showRedDot } from './RedDotModel';
import { account, ask, type Reply } from './wallet/service';

/** The red dots whose counts the wallet service keeps. */
export class RedDotProxy {
  static get Instance(): RedDotProxy {
    return single(RedDotProxy);
  }

  sendGetRedDotStatus(): void {
    ask('checkRedDot', account(), takeCounts);
  }
  /** Tells the service that the player has seen what is behind the dot. */
  sendReadRedDot(field: string): void {
    ask('readRedDot', { ...account(), field }, takeCounts);
  }
}

function takeCounts({ data }: Reply): void {
  for (const [key, value] of Object.entries(toRecord(data))) {
    if (value !== null) showRedDot(key, value);
  }
}
