import type { Border, Fill, Point, Rect, Size } from '#engine';

/** Corner points with their places in the picture, both from the top left, and the triangles between them. */
export interface Triangles {
  readonly positions: Float32Array;
  /** 0 to 1 across the picture */
  readonly uvs: Float32Array;
  readonly indices: Uint32Array;
}

/** One upright part of a picture, and where in the box it goes. */
export interface Quad {
  readonly to: Rect;
  readonly from: Rect;
}

export function joinQuads(quads: readonly Quad[]): Triangles {
  const positions = new Float32Array(quads.length * 8);
  const uvs = new Float32Array(quads.length * 8);
  const indices = new Uint32Array(quads.length * 6);
  quads.forEach(({ to, from }, i) => {
    writeCorners(positions, i * 8, to);
    writeCorners(uvs, i * 8, from);
    const first = i * 4;
    indices.set([first, first + 1, first + 2, first, first + 2, first + 3], i * 6);
  });
  return { positions, uvs, indices };
}

function writeCorners(list: Float32Array, at: number, r: Rect): void {
  const right = r.x + r.width;
  const bottom = r.y + r.height;
  list[at] = r.x;
  list[at + 1] = r.y;
  list[at + 2] = right;
  list[at + 3] = r.y;
  list[at + 4] = right;
  list[at + 5] = bottom;
  list[at + 6] = r.x;
  list[at + 7] = bottom;
}

/** The borders keep their size; in a box that is too small for them, they shrink evenly. */
export function sliced(box: Size, picture: Size, border: Border): Quad[] {
  const { left, top, right, bottom } = border;
  const scale = borderScale(box, border);
  const columns = slices(box.width, picture.width, left, right, scale);
  const rows = slices(box.height, picture.height, top, bottom, scale);
  return rows.flatMap((row) =>
    columns.map((column) => ({
      to: { x: column.to, y: row.to, width: column.toSize, height: row.toSize },
      from: { x: column.from, y: row.from, width: column.fromSize, height: row.fromSize },
    })),
  );
}

/** The scale at which the borders are drawn, at most 1; `margin`: how much of each lies outside the box. */
export function borderScale(
  { width, height }: Size,
  { left, top, right, bottom }: Border,
  margin = 0,
): number {
  const across = Math.max(1, left + right - 2 * margin);
  const down = Math.max(1, top + bottom - 2 * margin);
  return Math.min(1, width / across, height / down);
}

function slices(box: number, picture: number, before: number, after: number, scale: number) {
  const first = before * scale;
  const last = after * scale;
  const a = before / picture;
  const b = after / picture;
  return [
    { to: 0, toSize: first, from: 0, fromSize: a },
    { to: first, toSize: box - first - last, from: a, fromSize: 1 - a - b },
    { to: box - last, toSize: last, from: 1 - b, fromSize: b },
  ].filter((s) => s.toSize > 0);
}

/** Tiles from the bottom left; the last ones are cut off. */
export function tiled(box: Size, picture: Size): Quad[] {
  const quads: Quad[] = [];
  if (picture.width <= 0 || picture.height <= 0) return quads;
  for (let up = 0; up < box.height; up += picture.height) {
    const height = Math.min(picture.height, box.height - up);
    const v = height / picture.height;
    for (let x = 0; x < box.width; x += picture.width) {
      const width = Math.min(picture.width, box.width - x);
      quads.push({
        to: { x, y: box.height - up - height, width, height },
        from: { x: 0, y: 1 - v, width: width / picture.width, height: v },
      });
    }
  }
  return quads;
}

/** Fills from the left, or from the bottom when upright. */
export function bar(box: Size, fill: Fill): Quad[] {
  const from = clamp(Math.min(fill.start, fill.start + fill.range));
  const part = clamp(Math.max(fill.start, fill.start + fill.range)) - from;
  if (part <= 0) return [];
  const cut = fill.upright
    ? { x: 0, y: 1 - from - part, width: 1, height: part }
    : { x: from, y: 0, width: part, height: 1 };
  return [{ to: scaled(cut, box), from: cut }];
}

const scaled = (part: Rect, box: Size): Rect => ({
  x: part.x * box.width,
  y: part.y * box.height,
  width: part.width * box.width,
  height: part.height * box.height,
});

/** Fills around the centre, from the right and anticlockwise; a full turn is 1. */
export function radial(box: Size, fill: Fill): Triangles {
  const range = Math.max(-1, Math.min(1, fill.range));
  const from = Math.min(fill.start, fill.start + range) * 2 * Math.PI;
  const to = from + Math.abs(range) * 2 * Math.PI;
  const center = { x: fill.center.x * box.width, y: (1 - fill.center.y) * box.height };
  const rim = range === 0 ? [] : rimPoints(box, center, from, to);
  const points = [center, ...rim];
  const indices = new Uint32Array(Math.max(0, rim.length - 1) * 3);
  for (let i = 0; i + 1 < rim.length; i++) indices.set([0, i + 1, i + 2], i * 3);
  return {
    positions: new Float32Array(points.flatMap((p) => [p.x, p.y])),
    uvs: new Float32Array(points.flatMap((p) => [p.x / box.width, p.y / box.height])),
    indices,
  };
}

/** Where the two ends of the angle meet the box's edge, and the corners between them. */
function rimPoints(box: Size, center: Point, from: number, to: number): Point[] {
  const corners = [
    { x: box.width, y: 0 },
    { x: 0, y: 0 },
    { x: 0, y: box.height },
    { x: box.width, y: box.height },
  ].map((p) => Math.atan2(center.y - p.y, p.x - center.x));
  const angles = [from, to];
  for (const corner of corners) {
    const turns = Math.ceil((from - corner) / (2 * Math.PI));
    const angle = corner + turns * 2 * Math.PI;
    if (angle > from && angle < to) angles.push(angle);
  }
  return angles.sort((a, b) => a - b).map((angle) => onEdge(box, center, angle));
}

function onEdge(box: Size, center: Point, angle: number): Point {
  const dx = Math.cos(angle);
  const dy = -Math.sin(angle);
  const reach = Math.min(
    dx === 0 ? Number.POSITIVE_INFINITY : ((dx > 0 ? box.width : 0) - center.x) / dx,
    dy === 0 ? Number.POSITIVE_INFINITY : ((dy > 0 ? box.height : 0) - center.y) / dy,
  );
  return { x: center.x + dx * reach, y: center.y + dy * reach };
}

const clamp = (v: number) => Math.max(0, Math.min(1, v));
