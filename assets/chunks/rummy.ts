import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(
  [
    '../resources/prefab/game/**/*.prefab.ts',
    '!../resources/prefab/game/Emoji.prefab.ts',
    '../resources/prefab/ui/game/**/*.prefab.ts',
    '../resources/prefab/ui/{BestDeclare,CardRecorder,HelpView,ScoreWindow}.prefab.ts',
  ],
  { eager: true, import: 'default' },
);
