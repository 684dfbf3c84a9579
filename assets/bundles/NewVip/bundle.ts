import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(['./**/*.prefab.ts', './**/*.scene.ts'], {
  eager: true,
  import: 'default',
});
