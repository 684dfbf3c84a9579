import { forgetExtents } from './fontMetrics';
import { readFile } from './patience';

const files = {
  ...import.meta.glob<string>(
    [
      '/node_modules/@fontsource-variable/baloo-2/files/baloo-2-{latin,devanagari}-wght-normal.woff2',
      '/node_modules/@fontsource/rozha-one/files/rozha-one-latin-400-normal.woff2',
    ],
    { query: '?url', import: 'default', eager: true },
  ),
  ...import.meta.glob<string>('/assets/fonts/*.woff2', { query: '?url', import: 'default', eager: true }),
};

/** Firefox accepts no font name in which one of the words is a number. */
const FAMILIES: Readonly<Record<string, { readonly name: string; readonly weight: string }>> = {
  'baloo-2': { name: 'Baloo', weight: '400 800' },
  // it has only one weight: without this range, browsers would thicken it in titles, which ask for 800
  'rozha-one': { name: 'Rozha One', weight: '400 800' },
};
const RANGES = {
  latin: 'U+0000-00FF, U+0131, U+0152-0153, U+02BB-02BC, U+02C6, U+02DA, U+02DC, U+2000-206F, U+20AC, U+2122',
  rupee: 'U+20B9',
  devanagari: 'U+0900-097F, U+1CD0-1CF9, U+200C-200D, U+20A8, U+25CC, U+A830-A839, U+A8E0-A8FF',
};
type Letters = keyof typeof RANGES;

/** Loads what the first screen is written in: texts are measured as soon as it is built. */
export async function loadFonts(): Promise<void> {
  await Promise.all([load('latin'), load('rupee')]);
}

let hindi: Promise<void> | undefined;
/** Loaded separately, since the Hindi letters are larger than all others together. */
export const loadHindi = (): Promise<void> => (hindi ??= load('devanagari').then(forgetExtents));

async function load(letters: Letters): Promise<void> {
  const found = Object.entries(files).filter(([path]) => path.includes(`-${letters}`));
  await Promise.all(found.map(([path, url]) => loadFile(path, url, letters)));
}

async function loadFile(path: string, url: string, letters: Letters): Promise<void> {
  const [family = ''] = Object.keys(FAMILIES).filter((name) => path.includes(`/${name}-`));
  const { name = family, weight = 'normal' } = FAMILIES[family] ?? {};
  const file = await readFile(url).catch(() => null);
  const place = file && URL.createObjectURL(file);
  const face = new FontFace(name, `url(${place})`, { weight, unicodeRange: RANGES[letters] });
  document.fonts.add(face);
  await face.load().catch(() => console.error(`no font at ${url}`));
  if (place) URL.revokeObjectURL(place);
}
