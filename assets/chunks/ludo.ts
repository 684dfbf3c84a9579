import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(['../resources/prefab_composite/ludo/**/*.prefab.ts'], {
  eager: true,
  import: 'default',
});
