import { restart } from '#engine';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { NetHelper } from '../../fromework/net/NetHelper';
import { ActiveManager } from '../logic/active/ActiveManager';
import { ActiveProxy } from '../logic/active/ActiveProxy';
import { WalletHelper } from '../logic/Wallet/WalletHelper';
import { clearModels } from './models';

/** Ends the run in good order and begins at the first scene. The stored login stays. */
export function restartGame(): void {
  EventHelper.Instance.stop();
  NetHelper.Instance.dropWS();
  clearModels();
  WalletHelper.Instance.destory();
  ActiveManager.Instance.clear();
  ActiveProxy.Instance.clear();
  restart();
}
