import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { UIHelper } from '#src/Game/fromework/helper/UIHelper';
import { followed, panel, type Screens, table } from '../ways';

const blast = table(PlayType.GAME_BLAST_SPACE, 'Bets');

export default {
  blast,
  'blast-flights': followed(blast, () => UIHelper.Instance.addMaskLayer(UIPath.BlastRecordAlert)),
  'blast-help': panel(UIPath.BlastHelp),
} satisfies Screens;
