import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(
  [
    '../resources/prefab/active/**/*.prefab.ts',
    '../resources/prefab/ui/{AntiLose,MonthCard,NewPlayerGift,NewVip,TheCharits,TurntableActivity,VIP,referearn,sigin}/**/*.prefab.ts',
  ],
  { eager: true, import: 'default' },
);
