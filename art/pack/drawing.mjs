// A page of frames as one drawing.
import { document, short } from '../draw/svg.mjs';

export const drawingOf = ({ width, height, rects, edge }) =>
  document(width, height, rects.map((rect, index) => placed(rect, edge, `f${index}`)).join(''));

/** With what lies on its edges drawn out, or a picture that is stretched or shrunk would fade there. */
function placed({ x, y, data: { frame, width, height, pixels, markup } }, edge, id) {
  const body = markup.replace(/^<svg[^>]*>|<\/svg>$/g, '');
  const [w, h] = frame.size;
  const [column, row] = [w / width, h / height];
  const whole = { x, y, width, height, from: [0, 0, w, h] };
  const sides = [
    { at: 0, step: width, count: height, x: x - edge, width: edge, from: [0, 0, column, h] },
    {
      at: width - 1,
      step: width,
      count: height,
      x: x + width,
      width: edge,
      from: [w - column, 0, column, h],
    },
    { at: 0, step: 1, count: width, y: y - edge, height: edge, from: [0, 0, w, row] },
    {
      at: (height - 1) * width,
      step: 1,
      count: width,
      y: y + height,
      height: edge,
      from: [0, h - row, w, row],
    },
  ];
  const isFilled = ({ at, step, count }) =>
    Array.from({ length: count }, (_, index) => pixels[(at + index * step) * 4 + 3]).some(Boolean);
  const drawnOut = sides.filter(isFilled).map((side) => part({ ...whole, ...side }, `<use href="#${id}"/>`));
  return part(whole, drawnOut.length ? `<g id="${id}">${body}</g>` : body) + drawnOut.join('');
}

const part = ({ x, y, width, height, from }, markup) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${from.map(short).join(' ')}" preserveAspectRatio="none">${markup}</svg>`;
