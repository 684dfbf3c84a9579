// A WOFF file is an OpenType font whose tables are packed one by one.
import { inflateSync } from 'node:zlib';

/** The font's tables by name. */
export function tablesOf(woff) {
  const tables = {};
  for (let index = 0; index < woff.readUInt16BE(12); index++) {
    const entry = 44 + index * 20;
    const [offset, packed, length] = [4, 8, 12].map((at) => woff.readUInt32BE(entry + at));
    const data = woff.subarray(offset, offset + packed);
    tables[woff.toString('latin1', entry, entry + 4)] = packed < length ? inflateSync(data) : data;
  }
  return tables;
}

/** The same font as a plain TTF or OTF file, which is all that the renderer reads. */
export function unpack(woff) {
  const tables = Object.entries(tablesOf(woff));
  const header = Buffer.alloc(12 + tables.length * 16);
  woff.copy(header, 0, 4, 8);
  header.writeUInt16BE(tables.length, 4);
  let offset = header.length;
  const parts = [header];
  tables.forEach(([name, data], index) => {
    const entry = 12 + index * 16;
    header.write(name, entry, 'latin1');
    header.writeUInt32BE(offset, entry + 8);
    header.writeUInt32BE(data.length, entry + 12);
    const padded = Buffer.alloc(Math.ceil(data.length / 4) * 4);
    data.copy(padded);
    parts.push(padded);
    offset += padded.length;
  });
  return Buffer.concat(parts);
}
