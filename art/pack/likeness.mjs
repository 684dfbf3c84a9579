// Makes browsers draw a picture as the renderer does.
import { Resvg } from '@resvg/resvg-js';
import { document, short } from '../draw/svg.mjs';

/** How far a gradient may be off, as a share of its shape, before anybody sees it. */
const UNSEEN = 0.04;

export const likeRendered = (svg, font) => withBoxes(withoutLetters(svg, font));

/** Turns letters into outlines: inside an image, a browser doesn't have the page's fonts. */
const withoutLetters = (svg, font) =>
  svg.replace(/<text([^>]*)>[^<]*<\/text>/g, (letters, look) => {
    const plain = letters.replace(/ (fill|stroke|opacity|transform)="[^"]*"/g, '');
    return `<path${look} d="${outlineOf(plain, font)}"/>`;
  });

/** Gives gradients the box that the renderer takes for them, in which a curve counts with its handles. */
const withBoxes = (svg) =>
  svg.replace(/<path[^>]*="url\(#[^>]*>/g, (path) => {
    const box = boxOf(path);
    if (!box) return path;
    let definitions = '';
    const painted = path.replace(/(?<=(?:fill|stroke)="url\(#)\w+/g, (id) => {
      const [, tag, look] = svg.match(new RegExp(`<(\\w+) id="${id}"([^>]*)`));
      if (look.includes('userSpaceOnUse')) return id;
      const [x, y, width, height] = box;
      const own = [id, ...box].join('_');
      definitions += `<${tag} id="${own}" href="#${id}" gradientUnits="userSpaceOnUse" gradientTransform="matrix(${width} 0 0 ${height} ${x} ${y})"/>`;
      return own;
    });
    return definitions + painted;
  });

/** [x, y, width, height] of the path with its handles; null if what one sees of it is about as large. */
function boxOf(path) {
  const [, d] = path.match(/ d="([^"]*)"/);
  if (!/[cqsta]/i.test(d)) return null;
  const curves = curvesOf(outlineOf(`<path d="${d}"/>`));
  const box = around(curves.flat());
  const seen = around(curves.flatMap((points) => times.map((time) => pointAt(points, time))));
  const isOff = [2, 3].some((side) => box[side] - seen[side] > UNSEEN * seen[side]);
  return isOff ? box.map(short) : null;
}

/** All lines and curves, each by its points. */
function curvesOf(outline) {
  let last;
  return [...outline.matchAll(/[MLQC]([^MLQCZ]*)/g)].map(([, numbers]) => {
    const values = numbers.trim().split(/\s+/).map(Number);
    const points = values.flatMap((x, index) => (index % 2 ? [] : [[x, values[index + 1]]]));
    const curve = last ? [last, ...points] : points;
    last = points.at(-1);
    return curve;
  });
}

const times = Array.from({ length: 17 }, (_, step) => step / 16);

function pointAt(points, time) {
  if (points.length === 1) return points[0];
  const between = points
    .slice(1)
    .map((point, index) => point.map((to, axis) => points[index][axis] * (1 - time) + to * time));
  return pointAt(between, time);
}

function around(points) {
  const [xs, ys] = [0, 1].map((axis) => points.map((point) => point[axis]));
  const [x, y] = [xs, ys].map((all) => Math.min(...all));
  return [x, y, Math.max(...xs) - x, Math.max(...ys) - y];
}

/** The outline of a shape or of letters, in M, L, Q, C and Z. */
function outlineOf(shape, font) {
  const [, outline] = new Resvg(document(1, 1, shape), { font }).toString().match(/ d="([^"]*)"/);
  return outline.replace(/\d+\.\d+/g, short);
}
