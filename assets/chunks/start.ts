import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(['../resources/prefab/component/**/*.prefab.ts'], {
  eager: true,
  import: 'default',
});
