import { bindings, onRestart, ports, restart } from '#engine';
import type { NetworkWay } from '#src/Game/fromework/game';
import { clearSingles } from '#src/Game/fromework/global/single';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { networkText } from '../../fromework/net/networkText';
import * as Platform from '../../platform/Platform';
import type { Alert } from '../component/pop/Alert';
import { Orientation } from './enum/game/Const';
import { isPageOpen, PopHelper } from './PopHelper';

/** The ways to the service that are down. 'lobby': the lobby couldn't be loaded, which takes a restart. */
const away = new Set<NetworkWay | 'lobby'>();
/** It is destroyed with its scene. In the next one, the next failure shows it again. */
let alert: Alert | undefined;
onRestart(() => away.clear());

/** Tells the player that the service can't be reached, while that lasts. Its buttons restart the client. */
export function showNetworkAlert(way: NetworkWay | 'lobby'): void {
  PopHelper.Instance.hideWaiting();
  away.add(way);
  if (alert?.isValid) return;
  // not over a web page: the next failure shows it
  if (way !== 'lobby' && isPageOpen()) return;
  const options = {
    title: bindings.text('Language.PROMPT_NOTICE'),
    content: networkText('NETWORK_CHECK'),
    rightTitle: bindings.text('Language.PROMPT_RETRY'),
    rightCallFunc: restartClient,
    cancelCallFunc: restartClient,
  };
  PopHelper.Instance.showAlertAbove(options, (shown) => {
    // while it was loading, another alert may have opened, or an answer may have come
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

/** Counts the alerts on this device, over all runs. */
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
