import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(
  [
    '../resources/prefab/Wallet/**/*.prefab.ts',
    '../resources/prefab/ui/{AddCash,Shop,WaterBill,rechargealert}/**/*.prefab.ts',
  ],
  { eager: true, import: 'default' },
);
