const files = import.meta.glob<string>(
  [
    '/node_modules/@fontsource/baloo-2/files/baloo-2-{latin,devanagari}-{500,600,700,800}-normal.woff2',
    '/node_modules/@fontsource/rozha-one/files/rozha-one-{latin,devanagari}-400-normal.woff2',
  ],
  { query: '?url', import: 'default', eager: true },
);

const FAMILIES: Record<string, string> = { 'baloo-2': 'Baloo 2', 'rozha-one': 'Rozha One' };
/** "₹" comes with the second. */
const RANGES: Record<string, string> = {
  latin: 'U+0000-00FF, U+0131, U+0152-0153, U+02BB-02BC, U+02C6, U+02DA, U+02DC, U+2000-206F, U+20AC, U+2122',
  devanagari: 'U+0900-097F, U+1CD0-1CF9, U+200C-200D, U+20A8, U+20B9, U+25CC, U+A830-A839, U+A8E0-A8FF',
};

/** Texts are measured as soon as the first screen is built, so all fonts come before it. */
export async function loadFonts(): Promise<void> {
  await Promise.all(
    Object.entries(files).map(async ([path, url]) => {
      const [, family = '', subset = '', weight = ''] =
        /files\/(.+)-(latin|devanagari)-(\d+)/.exec(path) ?? [];
      const face = new FontFace(FAMILIES[family] ?? family, `url(${url})`, {
        weight,
        ...(RANGES[subset] && { unicodeRange: RANGES[subset] }),
      });
      document.fonts.add(face);
      await face.load().catch(() => console.error(`no font at ${url}`));
    }),
  );
}
