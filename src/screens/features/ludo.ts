import { scenes } from '#engine';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { toRecords } from '#src/Game/client/model/common/record';
import { MenuLayer } from '#src/Game/Ludo/MenuLayer';
import { LudoRank } from '#src/Game/Ludo/records';
import { followed, panel, type Screens, table } from '../ways';

const ludo = table(PlayType.LUDO_GAME, 'userChess');
const menu = () => scenes.current.getBelow(MenuLayer);

const ranking = [
  { name: 'Harjit_Singh_Gill', res: 1, tscore: 368.5, vip_discount_amount: 12_500 },
  { name: 'Aarav_07', tscore: 125 },
  { name: 'Priyanka_Sharma', tscore: 125 },
  { name: 'Meenakshi_S', tscore: 118.5 },
];

export default {
  'ludo-table': ludo,
  'ludo-fast-table': table(PlayType.LUDO_GAME_FAST, 'userChess'),
  'ludo-menu': followed(ludo, () => menu()?.onMenuClicked()),
  'ludo-rules': followed(ludo, () => menu()?.onInfoClicked()),
  'ludo-settings': panel(UIPath.Seting),
  'ludo-countdown': panel(UIPath.LudoCDown, 'PlayerAnimation', 5),
  'ludo-result': panel(UIPath.LudoOver, 'InitData', toRecords(ranking, LudoRank), () => {}),
} satisfies Screens;
