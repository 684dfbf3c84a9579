import { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { CompositeUtil } from '#src/Game/Composite/Common/Utils/CompositeUtil';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { followed, type Screens, table } from '../ways';

// While bets are open: the player's own entry has brought everything then.
const andarBahar = table(PlayType.GAME_ANDARBAHAR, 'CountDown');

export default {
  'andar-bahar': andarBahar,
  'andar-bahar-history': followed(andarBahar, () => CompositeUtil.part(CompositeUI).onHistoryClick()),
  'andar-bahar-rules': followed(andarBahar, () => CompositeUtil.part(CompositeUI).onHelpClick()),
  'betting-members': followed(andarBahar, () => CompositeUtil.part(CompositeUI).onMemberClick()),
} satisfies Screens;
