import { expect, it } from 'vitest';
import { UIPath2 } from '#src/Game/client/global/enum/game/Const';
import { moves } from '#src/Game/client/model/wallet/moves';
import { questions } from '#src/Game/client/model/wallet/questions';
import { textTables } from '../art/pack/texts.mjs';

const sources = import.meta.glob<string>(
  ['/src/{Game,Shell,kit,screens}/**/*.ts', '/assets/**/*.ts', '!/**/*.test.ts'],
  { query: '?raw', import: 'default', eager: true },
);
/** Everything in quotes, with its file. */
const quoted = Object.entries(sources).flatMap(([file, code]) =>
  Array.from(code.matchAll(/'([\w-]+(?:\/[\w-]+)*)'/g), ([, name = '']) => ({ name, file })),
);

/** Files in which a name in capitals is that of an event or another constant, not of a text. */
const TABLES = /Event\.ts$|\/names\.ts$|\/NetState\.ts$|\/enum\//;
/** Nodes, stored values and messages whose names look like those of texts. */
const others = [
  'AADHAAR_ID',
  'PAN_CARD_ID',
  'FULL_NAME',
  'DATE_OF_BIRTH',
  'PHONE_NUMBER',
  'AI_UI',
  'BTN_CONTINUE',
  'BTN_TIME',
  'BTN_TO_LOBBY',
  'BGM_VOLUME',
  'EFFECT_VOLUME',
  'MUSIC_OPEN',
  'BONUS_LAST_RECEIVE_TIME',
  'SHOP_PAY_TYPE',
  'UTM_MEDIUM',
  'NET_TIME_OUT_COUNT',
  'SDKEVENT_FIRST_GAMEING',
  'PLATFORM_TAKE_PHOTO_COMPLETED',
  'PLATFORM_PICK_ALBUM_COMPLETED',
];

it('has every text whose id appears in the code', async () => {
  const { language, languagearr } = await textTables();
  const colors = import.meta.glob<{ id: string }[]>('/assets/resources/data/config/fontcolor.json', {
    import: 'default',
    eager: true,
  });
  const rows = [...language, ...languagearr, ...Object.values(colors).flat()];
  const known = new Set([...rows.map(({ id }) => id), ...others]);
  const ids = quoted.filter(
    ({ name, file }) => /^[A-Z][A-Z\d]*(_[A-Z\d]+)+$/.test(name) && !TABLES.test(file),
  );
  expect(ids.length).toBeGreaterThan(1000);
  expect(ids.filter(({ name }) => !known.has(name))).toEqual([]);
});

it('has every picture and sound whose path appears in the code', () => {
  interface Index {
    readonly atlases: readonly { readonly frames: object }[];
    readonly sounds: object;
  }
  const indices = import.meta.glob<Index>('/assets/**/data/index.json', { import: 'default', eager: true });
  const packed = Object.values(indices).flatMap(({ atlases, sounds }) =>
    [sounds, ...atlases.map(({ frames }) => frames)].flatMap(Object.keys),
  );
  const folderOf = (path: string) => path.split('/', 1)[0] ?? '';
  // prefabs are looked up by another test
  const folders = new Set(packed.map(folderOf).filter((folder) => folder !== 'prefab'));
  const known = new Set<string>([
    ...packed,
    UIPath2.CashBackLose.prefab,
    ...Object.keys(questions),
    ...Object.keys(moves),
  ]);
  const paths = quoted.filter(({ name }) => name.includes('/') && folders.has(folderOf(name)));
  expect(paths.length).toBeGreaterThan(1000);
  expect(paths.filter(({ name }) => !known.has(name))).toEqual([]);
});
