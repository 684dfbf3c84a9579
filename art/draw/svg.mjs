// SVG markup from plain functions. A gradient is data: [colour, …] or [[offset, colour, alpha], …] runs from top
// to bottom; its definition is written in front of the shape that it paints, so no document state is shared.
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';

const linear = (stops, [x1, y1, x2, y2]) => ({ tag: 'linearGradient', at: { x1, y1, x2, y2 }, stops });
export const across = (stops) => linear(stops, [0, 0, 1, 0]);
export const radial = (stops, cx = 0.5, cy = 0.5, r = 0.5) => ({
  tag: 'radialGradient',
  at: { cx, cy, r },
  stops,
});

export const rect = ([x, y, width, height], r, look) => {
  const rx = Math.max(0, Math.min(r, width / 2, height / 2));
  return element('rect', { x, y, width, height, rx, ...look });
};
export const circle = (cx, cy, r, look) => element('circle', { cx, cy, r, ...look });
export const ellipse = (cx, cy, rx, ry, look) => element('ellipse', { cx, cy, rx, ry, ...look });
export const path = (d, look) => element('path', { d, ...look });
export const line = (x1, y1, x2, y2, look) => element('line', { x1, y1, x2, y2, ...look });

/** Text with its middle at (x, y); for marks on cards and dice, never for words. */
export const text = (x, y, letters, { size, ...look }) =>
  element(
    'text',
    { x, y: y + size * 0.315, fontSize: size, textAnchor: 'middle', ...fonts, ...look },
    letters,
  );
const fonts = { fontFamily: 'Baloo 2', fontWeight: 800 };

export function group({ x = 0, y = 0, scale = 1, scaleY = scale, turn = 0, ...look }, ...parts) {
  const transform = `translate(${short(x)} ${short(y)}) rotate(${short(turn)}) scale(${short(scale)} ${short(scaleY)})`;
  return element('g', { transform, ...look }, parts.flat(Infinity).join(''));
}

export function clipped(shape, ...parts) {
  const id = idOf(shape);
  return `<clipPath id="${id}">${shape}</clipPath><g clip-path="url(#${id})">${parts.flat(Infinity).join('')}</g>`;
}

export const glow = (x, y, rx, ry, colour, alpha) =>
  ellipse(x, y, rx, ry, {
    fill: radial([
      [0, colour, alpha],
      [0.45, colour, alpha * 0.38],
      [1, colour, 0],
    ]),
  });

/** The box made smaller by `by` on every side. */
export const inset = ([x, y, w, h], by) => [x + by, y + by, w - 2 * by, h - 2 * by];
export const moved = ([x, y, w, h], dx, dy) => [x + dx, y + dy, w, h];

export const document = (width, height, body) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/** A finished picture of art/svg: its size and its markup, ready to stand inside another drawing. */
export function picture(name) {
  const source = readFileSync(new URL(`../svg/${name}.svg`, import.meta.url), 'utf8');
  const [, width, height] = source.match(/ width="([\d.]+)" height="([\d.]+)"/);
  const prefix = idOf(name);
  const body = source
    .replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
    .replace(/id="(\w+)"/g, `id="${prefix}$1"`)
    .replace(/url\(#(\w+)\)/g, `url(#${prefix}$1)`);
  return { width: Number(width), height: Number(height), body };
}

export const short = (value) => Number(Number(value).toFixed(3));
export const times = (count, make) => Array.from({ length: count }, (_, index) => make(index)).join('');

function element(tag, look, inside = '') {
  let definitions = '';
  let attributes = '';
  for (const [name, value] of Object.entries(look)) {
    if (value === undefined) continue;
    let written = typeof value === 'number' ? short(value) : value;
    if (typeof value === 'object') {
      const gradient = Array.isArray(value) ? linear(value, [0, 0, 0, 1]) : value;
      const definition = gradientMarkup(gradient);
      const id = idOf(definition);
      definitions += definition.replace(' ', ` id="${id}" `);
      written = `url(#${id})`;
    }
    attributes += ` ${name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}="${written}"`;
  }
  return `${definitions}<${tag}${attributes}>${inside}</${tag}>`;
}

function gradientMarkup({ tag, at, stops }) {
  const place = Object.entries(at).map(([name, value]) => `${name}="${value}"`);
  const marks = stops.map((stop, index) => {
    const [offset, colour, alpha = 1] = Array.isArray(stop) ? stop : [index / (stops.length - 1), stop];
    return `<stop offset="${short(offset)}" stop-color="${colour}" stop-opacity="${short(alpha)}"/>`;
  });
  return `<${tag} ${place.join(' ')}>${marks.join('')}</${tag}>`;
}

const idOf = (content) => `i${createHash('sha1').update(content).digest('hex').slice(0, 10)}`;
