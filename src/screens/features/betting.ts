import { after } from '#engine';
import { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { BetChipEvent, OddsEvent } from '#src/Game/Composite/Common/Utils/CompositeEvent';
import { CompositeUtil } from '#src/Game/Composite/Common/Utils/CompositeUtil';
import { TpWarScene } from '#src/Game/Composite/TeenPattiWar/Script/TpWarScene';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { tell } from '#src/Game/fromework/global/event/EventHelper';
import { followed, order, type Screens, table } from '../ways';

/** The table of a betting game, complete as soon as bets are open. */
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

/** Bets on both sides, so that one bet wins. */
function betOnBothSides(): void {
  tell(BetChipEvent.BET_CHIP_CLICK, 200);
  for (const index of [0, 1]) tell(OddsEvent.ODDS_CLICK, { index });
  after(1000, () => order('hurry'));
}

export default {
  ...game('andar-bahar', PlayType.GAME_ANDARBAHAR),
  'andar-bahar-win': { ...followed(andarBahar, betOnBothSides), until: 'OwnWin' },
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
