import {
  type Bundle,
  type Button,
  Label,
  Node,
  Prefab,
  type Seconds,
  Sprite,
  type Tween,
  tween,
} from '#engine';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { ResLoader } from '#src/Game/fromework/helper/ResLoader';
import { countDown, endCountDown } from '../../../component/countDown';
import { LobbyEvent } from './Event';

export { setFontColor, setNodeColor } from '#src/Game/fromework/component/NodeColor';

/** The usual captions of buttons that count down. */
const captions = new WeakMap<Button, string>();

/** Disables a button, and counts the seconds down on its label. A new countdown replaces a running one. */
export function disableButton(seconds: Seconds, button: Button, label: Label): void {
  const caption = captions.get(button) ?? label.text;
  captions.set(button, caption);
  countDown(button, seconds, (left) => {
    button.interactable = left === 0;
    label.text = left || caption;
    if (left === 0) captions.delete(button);
  });
}

/** How long a button rests if no answer comes. */
const LONGEST_REST: Seconds = 10;

/** Disables a button until the answer calls `wakeButton`: another tap would only ask once more. */
export function restButton(button: Button): void {
  countDown(button, LONGEST_REST, (left) => {
    button.interactable = left === 0;
  });
}
export function wakeButton(button: Button): void {
  endCountDown(button);
  button.interactable = true;
}

/** `recursive`: with everything below the node. */
export function setGray(target: Node | Sprite | Label, gray = true, recursive = false): void {
  if (!(target instanceof Node)) {
    target.gray = gray;
    return;
  }
  for (const part of [target.get(Sprite), target.get(Label)]) if (part) part.gray = gray;
  if (recursive) for (const child of target.children) setGray(child, gray, true);
}

const shakes = new WeakMap<Node, { readonly home: number; readonly tween: Tween<Node> }>();

/** Shakes a field with invalid input. */
export function runInputTipsAction(node: Node, onDone?: () => void): void {
  const running = shakes.get(node);
  running?.tween.stop();
  const home = running?.home ?? node.x;
  const shake = tween(node)
    .set({ x: home + 50 })
    .by(0.1, { x: -50 })
    .by(0.1, { x: 25 })
    .by(0.1, { x: -25 })
    .call(() => {
      shakes.delete(node);
      node.x = home;
      onDone?.();
    });
  shakes.set(node, { home, tween: shake.start() });
}

/** What a number shows as it rolls up to its new value. */
export function getNumberScrollAry(from: number, to: number, steps: number): number[] {
  const difference = to - from;
  const count = Math.min(steps, difference);
  const step = Math.floor(difference / count);
  const before = Array.from({ length: Math.max(0, count - 1) }, (_, i) => from + i * step);
  return [...before, to];
}

const downTip = 'prefab/ui/Lobby/downTip';
type Load = (done: (bundle: Bundle | null) => void) => void;

/** Covers the button while the loader fetches its bundle. `onDone` is called even if that fails. */
export function showDownTip(buttonNode: Node, loader: ResLoader, onDone?: () => void): void {
  coverWhile(buttonNode, 'downTip', (done) => loader.loadBundle(done), onDone);
}

/**
 * If this phone has fetched the bundle before, loads it under the lobby's cover and calls `onDone`. Otherwise
 * only fetches it, and the player has to tap again.
 */
export function showDownTipBundleName(
  bundleName: string,
  buttonNode: Node,
  onDone: (bundle: Bundle | null) => void,
): void {
  const { Instance } = ResLoader;
  if (ResLoader.isFetched(bundleName)) {
    tell(LobbyEvent.WAITING_SUB, { show: true });
    Instance.loadBundleName(bundleName, onDone);
    return;
  }
  coverWhile(buttonNode, 'downtip_122', (done) => Instance.download(bundleName, done));
}

function coverWhile(button: Node, name: string, load: Load, onDone?: () => void): void {
  ResLoader.Instance.loadRes(downTip, Prefab, (_, prefab) => {
    if (!prefab) return;
    const tip = prefab.instantiate();
    ResLoader.Instance.releaseRes(downTip, Prefab);
    Object.assign(tip, { name, width: button.width, height: button.height });
    button.add(tip);
    load(() => {
      if (!tip.parent) return;
      tip.destroy();
      onDone?.();
    });
  });
}
