import type { FilePort } from './ports';

/** The app's writable folder, in memory. As on a phone, files can only be written to existing folders. */
export class MemoryFiles implements FilePort {
  readonly folder: string = 'files/';
  readonly files = new Map<string, string | Uint8Array>();
  private readonly folders = new Set<string>(['']);

  exists(path: string): boolean {
    const at = this.place(path);
    return this.files.has(at) || this.folders.has(trimmed(at));
  }
  readText(path: string): string | null {
    const data = this.files.get(this.place(path));
    if (data === undefined) return null;
    return typeof data === 'string' ? data : new TextDecoder().decode(data);
  }
  readBytes(path: string): Uint8Array | null {
    const data = this.files.get(this.place(path)) ?? null;
    return typeof data === 'string' ? new TextEncoder().encode(data) : data;
  }
  write(path: string, data: string | Uint8Array): boolean {
    const at = this.place(path);
    if (!this.folders.has(trimmed(at.slice(0, at.lastIndexOf('/') + 1)))) return false;
    this.files.set(at, data);
    return true;
  }
  rename(from: string, to: string): boolean {
    const data = this.files.get(this.place(from));
    if (data === undefined || !this.write(to, data)) return false;
    this.files.delete(this.place(from));
    return true;
  }
  remove(path: string): void {
    const at = trimmed(this.place(path));
    for (const file of [...this.files.keys()]) {
      if (file === at || file.startsWith(`${at}/`)) this.files.delete(file);
    }
    for (const folder of [...this.folders]) {
      if (folder && (folder === at || folder.startsWith(`${at}/`))) this.folders.delete(folder);
    }
  }
  makeFolder(path: string): boolean {
    const names = trimmed(this.place(path)).split('/');
    for (let n = 1; n <= names.length; n++) this.folders.add(names.slice(0, n).join('/'));
    return true;
  }
  address(path: string): string {
    return `${this.folder}${this.place(path)}`;
  }

  protected place(path: string): string {
    return path.startsWith(this.folder) ? path.slice(this.folder.length) : path;
  }
}

const trimmed = (path: string) => path.replace(/\/+$/, '');
