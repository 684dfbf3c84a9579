// A page of frames as one drawing.
import { document, short } from '../draw/svg.mjs';

export function drawingOf({ width, height, rects, edge }) {
  // a picture that is alone fills the page, and has no neighbours that could show at its edges
  const drawnOut = rects.length > 1 ? edgesOf : () => [];
  const frames = rects.map(({ x, y, data }, index) => {
    const { frame, width, height, drawing } = data;
    const body = drawing().replace(/^<svg[^>]*>|<\/svg>$/g, '');
    const edges = drawnOut(x, y, data, edge);
    const whole = { x, y, width, height, from: [0, 0, ...frame.size] };
    if (!edges.length) return part(whole, body);
    const copies = edges.map((one) => part({ ...whole, ...one }, `<use href="#f${index}"/>`));
    return part(whole, `<g id="f${index}">${body}</g>`) + copies.join('');
  });
  return document(width, height, frames.join(''));
}

/** Continues the picture past the edges that it touches, or it would fade there when stretched or shrunk. */
function edgesOf(x, y, { frame, width, height, pixels }, edge) {
  const [w, h] = frame.size;
  const [column, row] = [w / width, h / height];
  const isFilled = (start, step, count) =>
    Array.from({ length: count }, (_, at) => pixels[(start + at * step) * 4 + 3]).some(Boolean);
  const right = { x: x + width, width: edge, from: [w - column, 0, column, h] };
  const bottom = { y: y + height, height: edge, from: [0, h - row, w, row] };
  return [
    isFilled(0, width, height) && { x: x - edge, width: edge, from: [0, 0, column, h] },
    isFilled(width - 1, width, height) && right,
    isFilled(0, 1, width) && { y: y - edge, height: edge, from: [0, 0, w, row] },
    isFilled((height - 1) * width, 1, width) && bottom,
  ].filter(Boolean);
}

const part = ({ x, y, width, height, from }, markup) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${from.map(short).join(' ')}" preserveAspectRatio="none">${markup}</svg>`;
