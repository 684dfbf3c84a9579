import { calling } from '#src/Game/client/global/calling';
import { Scene } from '#src/Game/client/global/enum/game/Const';
import type { TheCharits } from '#src/Game/client/logic/ui/TheCharits/TheCharits';
import type { TheCharitsManager } from '#src/Game/client/logic/ui/TheCharits/TheCharitsManager';
import { followed, type Screens, scene } from '../ways';

const contest = {
  ...followed(scene(Scene.Lobby, 'LayoutBR'), calling<TheCharitsManager>('onClick')),
  until: 'RankingContest',
  account: 'ranked',
};

export default {
  contest,
  'contest-history': followed(contest, calling<TheCharits>('ClickHistory')),
  'contest-rules': followed(contest, calling<TheCharits>('onClickRule')),
} satisfies Screens;
