// What a picture of an atlas is: a name, a size in design units and the markup that fills it.
import { document, group } from './svg.mjs';

/**
 * `draw` gets the box that the picture is about. `margin` is the room around that box for shadows and glows, the
 * same on all four sides, so that the box stays in the middle. `slice` says how far the corners reach into the box
 * (one number, or left, top, right, bottom); what lies between them stretches.
 */
export function frame(name, [w, h], draw, { margin = 0, slice } = {}) {
  const size = [w + 2 * margin, h + 2 * margin];
  const borders = slice === undefined ? undefined : [slice].flat();
  return {
    name,
    size,
    margin,
    slice: borders && Array.from({ length: 4 }, (_, side) => borders[side % borders.length] + margin),
    svg: () => document(...size, group({ x: margin, y: margin }, [draw([0, 0, w, h])].flat(Infinity))),
  };
}

/**
 * Colours for a shape that is drawn `small` high and will be stretched to about `full`: the first `top` and the last
 * `bottom` units keep their place, the rest of the gradient is pressed into the part that stretches.
 */
export function pressed(stops, full, small, top, bottom) {
  const squeeze = (y) => {
    if (y <= top) return y;
    if (y >= full - bottom) return small - (full - y);
    return top + ((y - top) * (small - top - bottom)) / (full - top - bottom);
  };
  const marks = stops.map((stop, index) => (Array.isArray(stop) ? stop : [index / (stops.length - 1), stop]));
  const bends = [top, full - bottom].map((y) => colourAt(marks, y / full));
  return [...marks, ...bends]
    .sort((a, b) => a[0] - b[0])
    .map(([offset, colour, alpha = 1]) => [squeeze(offset * full) / small, colour, alpha]);
}

function colourAt(marks, offset) {
  const next = marks.findIndex(([at]) => at >= offset);
  if (next <= 0) return [offset, ...marks.at(next).slice(1)];
  const [[from, a, fromAlpha = 1], [to, b, toAlpha = 1]] = [marks[next - 1], marks[next]];
  const share = (offset - from) / (to - from);
  const mix = (start, end) => start + (end - start) * share;
  const channels = [1, 3, 5].map((at) =>
    Math.round(mix(...[a, b].map((colour) => Number.parseInt(colour.slice(at, at + 2), 16))))
      .toString(16)
      .padStart(2, '0'),
  );
  return [offset, `#${channels.join('')}`, mix(fromAlpha, toAlpha)];
}
