import { bindings, type Node, ports, restart, scenes } from '#engine';
import { clearSingles } from '#src/Game/fromework/global/single';
import { EventHelper } from '../../fromework/global/event/EventHelper';
import { networkText } from '../../fromework/net/networkText';
import * as Platform from '../../platform/Platform';
import { Orientation } from './enum/game/Const';
import { PopHelper } from './PopHelper';

/** An alert ends with its scene, or restarts the client. */
const shownOver = new WeakSet<Node>();

/** Tells the player, once, that the service cannot be reached; both ways out restart the client. */
export function showNetworkAlert(): void {
  PopHelper.Instance.hideWaiting();
  if (shownOver.has(scenes.current)) return;
  shownOver.add(scenes.current);
  countAlert();
  PopHelper.Instance.showAlert({
    title: bindings.text('Language.PROMPT_NOTICE'),
    content: networkText('NETWORK_CHECK'),
    rightTitle: bindings.text('Language.PROMPT_RETRY'),
    rightCallFunc: restartClient,
    cancelCallFunc: restartClient,
    isLast: true,
  });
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
