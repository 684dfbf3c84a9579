import type { Chunk, CodeSource, PrefabBuilder } from '#engine';

type Files = Record<string, PrefabBuilder>;

/** Where the prefabs of "resources" lie: the longest beginning of a path decides. */
const chunks: readonly { of: readonly string[]; load: () => Promise<{ default: Files }> }[] = [
  { of: ['prefab/component/'], load: () => import('./chunks/start') },
  { of: ['prefab/ui/', 'prefab/game/Emoji', 'emojiSpine/'], load: () => import('./chunks/lobby') },
  {
    of: [
      'prefab/game/',
      'prefab/ui/game/',
      ...under('prefab/ui', 'BestDeclare CardRecorder HelpView ScoreWindow'),
    ],
    load: () => import('./chunks/rummy'),
  },
  { of: ['prefab_tp/'], load: () => import('./chunks/teenPatti') },
  { of: ['prefab_composite/ludo/'], load: () => import('./chunks/ludo') },
  { of: ['prefab_composite/'], load: () => import('./chunks/betting') },
  {
    of: ['prefab/Wallet/', ...under('prefab/ui', 'AddCash/ Shop/ WaterBill/ rechargealert/')],
    load: () => import('./chunks/wallet'),
  },
  {
    of: [
      'prefab/active/',
      ...under('prefab/ui', 'AntiLose/ MonthCard/ NewPlayerGift/ NewVip/ TheCharits/ TurntableActivity/'),
      ...under('prefab/ui', 'VIP/ referearn/ sigin/'),
    ],
    load: () => import('./chunks/offers'),
  },
  { of: ['prefab/Shell/'], load: () => import('./chunks/shell') },
];
const scenes = import.meta.glob<PrefabBuilder>('./scenes/**/*.scene.ts', { import: 'default' });
const bundles = import.meta.glob<Files>('./bundles/*/bundle.ts', { import: 'default' });

/** Everything that the packaged build can show, loaded as it is asked for. */
export const packaged: CodeSource = {
  async prefab(path) {
    const chunk = starts.find((c) => path.startsWith(c.start));
    return (await chunk?.load())?.default[`../resources/${path}.prefab.ts`];
  },
  async scene(name) {
    const file = Object.keys(scenes).find((f) => f.endsWith(`/${name}.scene.ts`));
    return scenes[file ?? '']?.();
  },
  async bundle(name) {
    const files = await bundles[`./bundles/${name}/bundle.ts`]?.();
    return files && toChunk(files);
  },
};

const starts = chunks
  .flatMap(({ of, load }) => of.map((start) => ({ start, load })))
  .sort((a, b) => b.start.length - a.start.length);

/** './res/prefab/ABHelp.prefab.ts' is asked for as 'res/prefab/ABHelp', './Slot.scene.ts' as 'Slot'. */
function toChunk(files: Files): Chunk {
  const prefabs = new Map<string, PrefabBuilder>();
  const inBundle = new Map<string, PrefabBuilder>();
  for (const [file, build] of Object.entries(files)) {
    if (file.endsWith('.prefab.ts')) prefabs.set(file.slice('./'.length, -'.prefab.ts'.length), build);
    else inBundle.set(file.slice(file.lastIndexOf('/') + 1, -'.scene.ts'.length), build);
  }
  return { prefabs, scenes: inBundle };
}

function under(folder: string, names: string): string[] {
  return names.split(' ').map((name) => `${folder}/${name}`);
}
