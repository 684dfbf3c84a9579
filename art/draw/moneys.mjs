import { group, picture } from './svg.mjs';

const [rupee] = picture('chips/coin-rupee').body.match(/<path [^>]*translate\(-7.08 8.47\)[^>]*>/);
const { width, height, body } = picture('brand/eye');
// `opacity` would make a layer, and the renderer fails at one for a highlight smaller than a pixel
const eye = group(
  { y: -0.5, scale: 0.23 },
  group({ x: -width / 2, y: -height / 2 }, body.replaceAll(' opacity=', ' fill-opacity=')),
);

/** The picture, and if there is a rupee on it, what gold mode shows in its place. */
export function inBothMoneys(frame) {
  if (!frame.svg().includes(rupee)) return [frame];
  return [frame, { ...withoutRupees(frame), name: `gold/${frame.name}` }];
}

export const withoutRupees = (frame) => ({ ...frame, svg: () => frame.svg().replaceAll(rupee, eye) });
