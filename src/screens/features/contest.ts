import { calling } from '#src/Game/client/global/calling';
import { Scene } from '#src/Game/client/global/enum/game/Const';
import { followed, type Screens, scene } from '../ways';

const contest = {
  ...followed(scene(Scene.Lobby, 'TheCharits'), calling('onClick')),
  until: 'RankingContest',
  account: 'ranked',
};

export default {
  contest,
  'contest-history': followed(contest, calling('ClickHistory')),
  'contest-rules': followed(contest, calling('onClickRule')),
} satisfies Screens;
