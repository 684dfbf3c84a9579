import * as v from 'valibot';

/** Updates bring nothing that could run: the code comes with the app. */
const DATA = /\.(json|manifest|webp|svg|png|jpg|mp3|ogg|m4a|wav|woff2|txt|pem)$/;
const isInside = (path: string) =>
  !/^\/|\\|:|%/.test(path) && path.split('/').every((part) => part !== '' && part !== '.' && part !== '..');

const path = v.pipe(v.string(), v.check(isInside, 'a path leaves the folder'));
const dataFile = v.pipe(path, v.regex(DATA, 'a file that is no data'));

const manifest = v.object({
  version: v.string(),
  packageUrl: v.string(),
  remoteManifestUrl: v.string(),
  remoteVersionUrl: v.string(),
  files: v.record(dataFile, v.object({ digest: v.string(), size: v.number() })),
  /** Folders of the update in which files are looked for, besides its own. */
  searchPaths: v.optional(v.array(path), []),
});

/** What a version of the app's data consists of. */
export type Manifest = v.InferOutput<typeof manifest>;

/** Throws when the text is no manifest, or one that reaches beyond the update's folder. */
export const readManifest = (text: string): Manifest => v.parse(manifest, JSON.parse(text));
export const readVersion = (text: string): string =>
  v.parse(v.object({ version: v.string() }), JSON.parse(text)).version;
