import type { Node } from '#engine';
import type { BundleConfig, UIPath } from '#src/Game/client/global/enum/game/Const';
import { openBundlePanel, openPanel } from '#src/Game/client/logic/ui/Lobby/opening';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';

/** A window of a game, loaded from the game's asset bundle if that is given. */
export interface GameWindow {
  readonly path: UIPath;
  readonly bundle?: BundleConfig;
}

export function openWindow({ path, bundle }: GameWindow): void {
  if (bundle) openBundlePanel(bundle, path);
  else openPanel(path);
}

export function closeWindow({ bundle }: GameWindow, node: Node): void {
  if (bundle) UIHelper.Instance.removeMaskLayerBundlle(bundle, node);
  else UIHelper.Instance.removeMaskLayer(node);
}
