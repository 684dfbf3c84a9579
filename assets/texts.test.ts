import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { textTables } from '../art/pack/texts.mjs';

it('has the texts of all features in both tables: "npm run art -- index" writes them', async () => {
  const written = (table: string) =>
    JSON.parse(readFileSync(`assets/resources/data/config/${table}.json`, 'utf8'));
  const tables = await textTables();
  expect({ language: written('language'), languagearr: written('languagearr') }).toEqual(tables);
});

it('has the same placeholders in English and Hindi', async () => {
  const gaps = (text: string) => [...text.matchAll(/%\{(?!money\})\w+\}/g)].map(String).sort();
  const { language, languagearr } = await textTables();
  const uneven = [...language, ...languagearr].filter(
    ({ en, hindi = en }) => `${gaps(en)}` !== `${gaps(hindi)}`,
  );
  expect(uneven).toEqual([]);
});
