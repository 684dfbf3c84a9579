import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(
  [
    '../resources/prefab_composite/{ab,blastspace,changetable,common,dozozodu,dragonvstiger,luckydice,rb,sevenupdown,tranditionab}/**/*.prefab.ts',
  ],
  { eager: true, import: 'default' },
);
