import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(['../resources/prefab_tp/**/*.prefab.ts'], {
  eager: true,
  import: 'default',
});
