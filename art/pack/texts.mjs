// The texts of all features as the two tables that the client reads, one for each money mode.
import { readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const sources = new URL('../texts/', import.meta.url);

/** Writes the tables into `folder`. */
export async function writeTexts(folder) {
  for (const [table, rows] of Object.entries(await textTables()))
    writeFileSync(join(folder, `${table}.json`), `[\n${rows.map(written).join(',\n')}\n]\n`);
}

/** The rows by table, sorted by id: they stay where they are when a text moves to another file. */
export async function textTables() {
  const texts = await readTexts();
  const rows = (wordsOf) =>
    texts.flatMap(([id, text]) => {
      const { en, hindi } = wordsOf(text);
      return en === undefined ? [] : [{ id, en, hindi }];
    });
  return { language: rows((text) => text), languagearr: rows(inGold) };
}

const inGold = ({ gold, ...cash }) => (gold === null ? {} : { ...cash, ...gold });

async function readTexts() {
  const found = new Map();
  const files = readdirSync(sources).filter((file) => file.endsWith('.mjs'));
  for (const file of files.sort()) {
    const { default: texts } = await import(new URL(file, sources));
    for (const [id, text] of Object.entries(texts).flatMap(withTwin)) {
      if (found.has(id)) throw new Error(`the text ${id} stands in ${found.get(id).file} and in ${file}`);
      found.set(id, { file, text });
    }
  }
  return [...found].map(([id, { text }]) => [id, text]).sort(([a], [b]) => (a < b ? -1 : 1));
}

/** A text that gold mode doesn't have under its usual id may have a second one, `both`, for both modes. */
const withTwin = ([id, { both, ...text }]) =>
  both
    ? [
        [id, text],
        [both, { en: text.en, hindi: text.hindi }],
      ]
    : [[id, text]];

const written = (row) => {
  const fields = Object.entries(row).filter(([, text]) => text !== undefined);
  return `  {${fields.map(([name, text]) => `"${name}": ${JSON.stringify(text)}`).join(', ')}}`;
};
