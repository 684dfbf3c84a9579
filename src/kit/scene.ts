import type { Node, Part, Sprite } from '#engine';
import { type PictureOptions, picture } from './picture';
import { type At, everywhere, group } from './place';

/** Pictures as wide as the widest phone; what stands in their middle is seen on all. */
export type Backdrop = 'lobby' | 'login' | 'table-green' | 'table-blue';

/** A scene's "Canvas" with its three layers; the parts go into "UILayer". */
export function sceneRoot(backdrop: Backdrop, ...parts: readonly Part[]) {
  const Background = group('Background', everywhere(), picture(`background/${backdrop}`));
  const UILayer = group('UILayer', everywhere(), ...parts);
  const TopLayer = group('TopLayer', everywhere());
  const canvas: Node = group('Canvas', {}, Background, UILayer, TopLayer);
  return { canvas, Background, UILayer, TopLayer };
}

/** Across the top of a scene, 88 high. Place what stands in it by `left` and `right`. */
export const topBar = (...parts: readonly Part[]): Sprite => bar('ui/top-bar', { top: 0, height: 88 }, parts);
/** Across the foot of a scene, 98 high. */
export const bottomBar = (...parts: readonly Part[]): Sprite =>
  bar('ui/bottom-bar', { bottom: 0, height: 98 }, parts);

const bar = (path: string, at: At & PictureOptions, parts: readonly Part[]): Sprite =>
  picture(path, { name: 'Bar', width: everywhere().width, left: 0, right: 0, ...at }, ...parts);
