import { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { CompositeUtil } from '#src/Game/Composite/Common/Utils/CompositeUtil';
import { TpWarScene } from '#src/Game/Composite/TeenPattiWar/Script/TpWarScene';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { followed, type Screens, table } from '../ways';

/** While bets are open: the player's own entry has brought everything then. */
const betting = (cls: PlayType) => table(cls, 'CountDown');
const ui = () => CompositeUtil.part(CompositeUI);
const andarBahar = betting(PlayType.GAME_ANDARBAHAR);

/** The table, its history and its rules. */
function game(name: string, cls: PlayType): Screens {
  const open = betting(cls);
  return {
    [name]: open,
    [`${name}-history`]: followed(open, () => ui().onHistoryClick()),
    [`${name}-rules`]: followed(open, () => ui().onHelpClick()),
  };
}

export default {
  ...game('andar-bahar', PlayType.GAME_ANDARBAHAR),
  ...game('lucky-dice', PlayType.GAME_LUCKYDICE),
  ...game('seven-up-down', PlayType.GAME_7UP7DOWN),
  ...game('dragon-tiger', PlayType.GAME_DRAGON_VS_TIGER),
  'dragon-tiger-tables': followed(betting(PlayType.GAME_DRAGON_VS_TIGER), () => ui().onBackClick()),
  ...game('traditional-ab', PlayType.GAME_TRADITION_AB),
  ...game('teen-patti-war', PlayType.GAME_TEEN_PATTI_WAR),
  'teen-patti-war-tables': followed(betting(PlayType.GAME_TEEN_PATTI_WAR), () =>
    CompositeUtil.part(TpWarScene).onSwitchTable(),
  ),
  'betting-members': followed(andarBahar, () => ui().onMemberClick()),
} satisfies Screens;
