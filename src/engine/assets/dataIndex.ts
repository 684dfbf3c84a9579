import type { Seconds } from '../geometry';
import { SpriteFrame } from './kinds';

/** The data of a bundle, by the paths under which the client asks for it. */
export interface DataIndex {
  readonly frames: ReadonlyMap<string, SpriteFrame>;
  readonly sounds: ReadonlyMap<string, { readonly file: string; readonly length: Seconds }>;
  readonly tables: ReadonlyMap<string, string>;
  readonly files: ReadonlyMap<string, string>;
}

/** Reads a bundle's index.json, which may come from outside; `address` says where a file of it lies. */
export function readIndex(text: string, address: (file: string) => string): DataIndex {
  const index = record(JSON.parse(text));
  const frames = new Map<string, SpriteFrame>();
  for (const entry of list(index.atlases)) {
    const atlas = record(entry);
    const image = address(string(atlas.image));
    const scale = atlas.scale === undefined ? 1 : number(atlas.scale);
    for (const [path, box] of Object.entries(record(atlas.frames))) {
      frames.set(path, frameOf(path, image, scale, list(box).map(number)));
    }
  }
  return {
    frames,
    sounds: mapOf(index.sounds, (value) => {
      const [file, length] = list(value);
      return { file: string(file), length: number(length) };
    }),
    tables: mapOf(index.tables, string),
    files: mapOf(index.files, string),
  };
}

/** `scale`: pixels of the image for each unit of the screens, in which borders and margin are given. */
function frameOf(path: string, image: string, scale: number, box: readonly number[]): SpriteFrame {
  const [x = 0, y = 0, width = 0, height = 0, left = 0, top = 0, right = 0, bottom = 0, margin = 0] = box;
  const border = left + top + right + bottom > 0 ? { left, top, right, bottom } : null;
  const inner = (side: number) => side / scale - 2 * margin;
  return new SpriteFrame(path, image, { x, y, width, height }, inner(width), inner(height), border, margin);
}

function mapOf<T>(value: unknown, convert: (value: unknown) => T): Map<string, T> {
  return new Map(Object.entries(record(value ?? {})).map(([path, v]) => [path, convert(v)]));
}

function record(value: unknown): Record<string, unknown> {
  if (typeof value !== 'object' || value === null) throw new Error('not a record');
  return { ...value };
}
function list(value: unknown): readonly unknown[] {
  if (value === undefined) return [];
  if (!Array.isArray(value)) throw new Error('not a list');
  return value;
}
function string(value: unknown): string {
  if (typeof value !== 'string') throw new Error('not a text');
  return value;
}
function number(value: unknown): number {
  if (typeof value !== 'number') throw new Error('not a number');
  return value;
}
