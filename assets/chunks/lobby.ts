import type { PrefabBuilder } from '#engine';

export default import.meta.glob<PrefabBuilder>(
  [
    '../resources/prefab/game/Emoji.prefab.ts',
    '../resources/emojiSpine/*.prefab.ts',
    '../resources/prefab/ui/*.prefab.ts',
    '!../resources/prefab/ui/{BestDeclare,CardRecorder,HelpView,ScoreWindow}.prefab.ts',
    '../resources/prefab/ui/{Lobby,HeadChange,Service,UserInfo,calender,notice,reward,setting,updateNotice}/**/*.prefab.ts',
  ],
  { eager: true, import: 'default' },
);
