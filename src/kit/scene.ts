import { Align, type Node, type Part, type Settable, type Sprite, view } from '#engine';
import { picture } from './picture';
import { everywhere, group } from './place';

/** Pictures as wide as the widest phone; narrower ones show only the middle. */
export type Backdrop = 'lobby' | 'login' | 'table-green' | 'table-blue';

/** A scene's "Canvas" with its three layers; the parts go into "UILayer". A game may bring a backdrop of its own. */
export function sceneRoot(backdrop: Backdrop | Part, ...parts: readonly Part[]) {
  const ground = typeof backdrop === 'string' ? picture(`background/${backdrop}`) : backdrop;
  const Background = group('Background', everywhere(), ground);
  const UILayer = group('UILayer', everywhere(), ...parts);
  const TopLayer = group('TopLayer', everywhere());
  const canvas: Node = group('Canvas', {}, Background, UILayer, TopLayer);
  return { canvas, Background, UILayer, TopLayer };
}

/** Across the top of the screen, 88 high. Place what stands in it by `left` and `right`. */
export const topBar = (...parts: readonly Part[]): Sprite => bar('ui/top-bar', 88, { top: 0 }, parts);
/** Across the foot of the screen, 98 high. */
export const bottomBar = (...parts: readonly Part[]): Sprite =>
  bar('ui/bottom-bar', 98, { bottom: 0 }, parts);

function bar(path: string, height: number, edge: Settable<Align>, parts: readonly Part[]): Sprite {
  const made = picture(path, { name: 'Bar', width: view.width, height }, ...parts);
  made.node.attach(Align, { to: 'view', left: 0, right: 0, ...edge });
  return made;
}
