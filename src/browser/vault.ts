import type { Vault } from '#engine';
import { ifAnswered, Table } from './database';

const KEY = 'key';
/** How many random bytes each encrypted text begins with. */
const NONCE = 12;

/** The table, the key to it, and the texts in it. */
interface Contents {
  readonly table: Table;
  readonly key: CryptoKey;
  readonly values: Map<string, string>;
}

/** Credentials, encrypted by a key that no script can read out; without one they last until the page closes. */
export class KeyVault implements Vault {
  private contents: Contents | null = null;
  private values = new Map<string, string>();
  /** Settles when all writes so far have ended; they happen one after another. */
  written: Promise<unknown> = Promise.resolve();

  async open(): Promise<void> {
    if (isSecureContext) this.contents = await ifAnswered(unlock());
    if (this.contents) this.values = this.contents.values;
  }

  get(key: string): string | null {
    return this.values.get(key) ?? null;
  }
  set(key: string, value: string): void {
    this.values.set(key, value);
    this.write(async (table, secret) => table.set(`.${key}`, await encrypt(secret, value)));
  }
  remove(key: string): void {
    this.values.delete(key);
    this.write((table) => table.remove(`.${key}`));
  }
  clear(): void {
    for (const key of [...this.values.keys()]) this.remove(key);
  }

  private write(change: (table: Table, key: CryptoKey) => Promise<unknown>): void {
    if (!this.contents) return;
    const { table, key } = this.contents;
    this.written = this.written
      .then(() => change(table, key))
      .catch((error) => console.error('a credential was not kept:', error));
  }
}

async function unlock(): Promise<Contents> {
  const table = await Table.open('vault');
  const records = await table.all();
  const known = records.get(KEY);
  const key = known instanceof CryptoKey ? known : await makeKey(table);
  const values = new Map<string, string>();
  for (const [name, record] of records) {
    const text = record instanceof Uint8Array && (await decrypt(key, record));
    if (typeof text === 'string') values.set(name.slice(1), text);
  }
  return { table, key, values };
}

async function makeKey(table: Table): Promise<CryptoKey> {
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await table.set(KEY, key);
  return key;
}

async function encrypt(key: CryptoKey, text: string): Promise<Uint8Array> {
  const iv = crypto.getRandomValues(new Uint8Array(NONCE));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
  const record = new Uint8Array(NONCE + data.byteLength);
  record.set(iv);
  record.set(new Uint8Array(data), NONCE);
  return record;
}

/** null: it was encrypted with another key. */
async function decrypt(key: CryptoKey, record: Uint8Array): Promise<string | null> {
  const iv = record.slice(0, NONCE);
  try {
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, record.slice(NONCE));
    return new TextDecoder().decode(data);
  } catch {
    return null;
  }
}
