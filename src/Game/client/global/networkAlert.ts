import { bindings, onRestart, ports, restart } from '#engine';
import type { NetworkWay } from '#src/Game/fromework/game';
import { clearSingles } from '#src/Game/fromework/global/single';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { networkText } from '../../fromework/net/networkText';
import * as Platform from '../../platform/Platform';
import type { Alert } from '../component/pop/Alert';
import { Orientation } from './enum/game/Const';
import { isPageOpen, PopHelper } from './PopHelper';

/** What can't be reached; a lobby that can't be loaded needs a restart. */
const away = new Set<NetworkWay | 'lobby'>();
/** Ends with its scene; in the next one whatever fails shows it again. */
let alert: Alert | undefined;
onRestart(() => away.clear());

/** Tells the player that the service can't be reached, for as long as it is so. Both ways out restart the client. */
export function showNetworkAlert(way: NetworkWay | 'lobby'): void {
  PopHelper.Instance.hideWaiting();
  away.add(way);
  if (alert?.isValid) return;
  // the next failure tells
  if (way !== 'lobby' && isPageOpen()) return;
  const options = {
    title: bindings.text('Language.PROMPT_NOTICE'),
    content: networkText('NETWORK_CHECK'),
    rightTitle: bindings.text('Language.PROMPT_RETRY'),
    rightCallFunc: restartClient,
    cancelCallFunc: restartClient,
  };
  PopHelper.Instance.showAlertAbove(options, (shown) => {
    // another one may have come, or an answer, while it was loading
    if (alert?.isValid || away.size === 0) {
      shown.node.destroy();
      return;
    }
    alert = shown;
    countAlert();
  });
}

export function endNetworkAlert(way: NetworkWay): void {
  away.delete(way);
  if (away.size === 0 && alert?.isValid) alert.dismiss();
}

/** Counts over all runs on this device. */
function countAlert(): void {
  const { store } = ports();
  const shown = Number.parseInt(store.get('NET_TIME_OUT_COUNT') ?? '', 10) || 0;
  store.set('NET_TIME_OUT_COUNT', String(shown + 1));
}

function restartClient(): void {
  EventHelper.Instance.stop();
  clearSingles();
  Platform.setOrientation(Orientation.Landscape);
  restart();
}
