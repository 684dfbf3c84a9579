const files = import.meta.glob<string>(
  [
    '/node_modules/@fontsource-variable/baloo-2/files/baloo-2-{latin,devanagari}-wght-normal.woff2',
    '/node_modules/@fontsource/rozha-one/files/rozha-one-{latin,devanagari}-400-normal.woff2',
  ],
  { query: '?url', import: 'default', eager: true },
);

const FAMILIES: Readonly<Record<string, { readonly name: string; readonly weight: string }>> = {
  'baloo-2': { name: 'Baloo 2', weight: '400 800' },
  'rozha-one': { name: 'Rozha One', weight: '400' },
};
/** "₹" comes with the second. */
const RANGES: Readonly<Record<string, string>> = {
  latin: 'U+0000-00FF, U+0131, U+0152-0153, U+02BB-02BC, U+02C6, U+02DA, U+02DC, U+2000-206F, U+20AC, U+2122',
  devanagari: 'U+0900-097F, U+1CD0-1CF9, U+200C-200D, U+20A8, U+20B9, U+25CC, U+A830-A839, U+A8E0-A8FF',
};

/** Texts are measured as soon as the first screen is built, so all fonts come before it. */
export async function loadFonts(): Promise<void> {
  await Promise.all(Object.entries(files).map(([path, url]) => load(path, url)));
}

async function load(path: string, url: string): Promise<void> {
  const [, family = '', subset = ''] = /files\/(.+)-(latin|devanagari)-/.exec(path) ?? [];
  const { name = family, weight = 'normal' } = FAMILIES[family] ?? {};
  const face = new FontFace(name, `url(${url})`, { weight, unicodeRange: RANGES[subset] ?? 'U+0-10FFFF' });
  document.fonts.add(face);
  await face.load().catch(() => console.error(`no font at ${url}`));
}
