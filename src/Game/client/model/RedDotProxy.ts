import { single } from '#src/Game/fromework/global/single';
import { toRecord } from './common/record';
import { showRedDot } from './RedDotModel';
import { account, postAction, type Reply } from './wallet/service';

/** The counts that the wallet service keeps for the player. */
export class RedDotProxy {
  static get Instance(): RedDotProxy {
    return single(RedDotProxy);
  }

  sendGetRedDotStatus(): void {
    postAction('checkRedDot', account(), takeCounts);
  }
  /** The player has seen what is behind the dot. */
  sendReadRedDot(field: string): void {
    postAction('readRedDot', { ...account(), field }, takeCounts);
  }
}

function takeCounts({ code, data }: Reply): void {
  if (code !== 1) return;
  for (const [key, value] of Object.entries(toRecord(data))) {
    if (value !== null) showRedDot(key, value);
  }
}
