import type { FilePort } from '#engine';
import { MemoryFiles } from '../engine/memoryFiles';
import { ifAnswered, Table } from './database';

type Data = string | Uint8Array;

/** The files of a phone in this browser: read from memory, kept in the page's database. */
export class PageFiles extends MemoryFiles {
  override readonly folder = '/data/app/files/';
  override readonly files = new KeptFiles();
  private readonly addresses = new Map<string, { readonly data: Data; readonly url: string }>();

  async open(): Promise<void> {
    const kept = await ifAnswered(readAll());
    if (!kept) return;
    for (const [path, data] of kept.files) {
      this.makeFolder(path.slice(0, path.lastIndexOf('/') + 1));
      if (typeof data === 'string' || data instanceof Uint8Array) this.files.set(path, data);
    }
    this.files.table = kept.table;
  }

  /** Settles when all writes so far have ended. */
  get written(): Promise<unknown> {
    return this.files.table?.written ?? Promise.resolve();
  }

  override address(path: string): string {
    const place = this.place(path);
    const data = this.files.get(place);
    if (data === undefined) return '';
    const known = this.addresses.get(place);
    if (known?.data === data) return known.url;
    if (known) URL.revokeObjectURL(known.url);
    const url = URL.createObjectURL(new Blob([typeof data === 'string' ? data : new Uint8Array(data)]));
    this.addresses.set(place, { data, url });
    return url;
  }
}

async function readAll() {
  const table = await Table.open('files');
  return { table, files: await table.all() };
}

class KeptFiles extends Map<string, Data> {
  table: Table | null = null;
  override set(path: string, data: Data): this {
    this.table?.set(path, data).catch(warn);
    return super.set(path, data);
  }
  override delete(path: string): boolean {
    this.table?.remove(path).catch(warn);
    return super.delete(path);
  }
}

const warn = (error: unknown) => console.warn('a file was not kept:', error);

/** A plain browser has none. */
export const noFiles: FilePort = {
  folder: '',
  exists: () => false,
  readText: () => null,
  readBytes: () => null,
  write: () => false,
  rename: () => false,
  remove: () => {},
  makeFolder: () => false,
  address: () => '',
};
