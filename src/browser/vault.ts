import type { Vault } from '#engine';
import { Table } from './database';

const KEY = 'key';
/** Bytes of the random start of each encryption. */
const NONCE = 12;

/** Credentials, encrypted by a key that no script can read out; without one they last until the page closes. */
export class KeyVault implements Vault {
  private readonly values = new Map<string, string>();
  private table: Table | null = null;
  private key: CryptoKey | null = null;
  /** The writes so far, one after another. */
  written: Promise<unknown> = Promise.resolve();

  async open(): Promise<void> {
    this.table = isSecureContext ? await Table.open('vault') : null;
    if (!this.table) return;
    const records = await this.table.all();
    const key = records.get(KEY);
    this.key = key instanceof CryptoKey ? key : await this.makeKey(this.table);
    for (const [name, record] of records) {
      const text = record instanceof Uint8Array && (await decrypt(this.key, record));
      if (typeof text === 'string') this.values.set(name.slice(1), text);
    }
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
    const { table, key } = this;
    if (!table || !key) return;
    this.written = this.written
      .then(() => change(table, key))
      .catch((error) => console.error('a credential was not kept:', error));
  }

  private async makeKey(table: Table): Promise<CryptoKey> {
    const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    await table.set(KEY, key);
    return key;
  }
}

async function encrypt(key: CryptoKey, text: string): Promise<Uint8Array> {
  const iv = crypto.getRandomValues(new Uint8Array(NONCE));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
  const record = new Uint8Array(NONCE + data.byteLength);
  record.set(iv);
  record.set(new Uint8Array(data), NONCE);
  return record;
}

/** null for what another key wrote. */
async function decrypt(key: CryptoKey, record: Uint8Array): Promise<string | null> {
  const iv = record.slice(0, NONCE);
  try {
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, record.slice(NONCE));
    return new TextDecoder().decode(data);
  } catch {
    return null;
  }
}
