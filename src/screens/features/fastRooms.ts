import { scenes } from '#engine';
import { GreatWin } from '#src/Game/Composite/Common/Component/GreatWin';
import { openWindow } from '#src/Game/Composite/Common/Utils/GameWindow';
import { DozoZoduMarquee } from '#src/Game/Composite/dozoZodu/DozoZoduMarquee';
import { dozoZodu } from '#src/Game/Composite/dozoZodu/dozoZodu';
import { redBlackFast } from '#src/Game/Composite/RedAndBlack/redBlackFast';
import { Scene } from '#src/Game/client/global/enum/game/Const';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { Common } from '#src/Game/client/model/CommonModel';
import { LanguageModel } from '#src/Game/client/model/LanguageModel';
import { followed, type Screen, type Screens, scene, table } from '../ways';

/** The window of a fast room over the lobby, complete as soon as bets are open. */
const window = (cls: PlayType, until = 'CountDown'): Screen => ({
  ...followed(scene(Scene.Lobby, 'LobbyView'), () => table(cls, '').open()),
  until,
});

const redBlack = window(PlayType.GAME_RB_FAST);
const jackpot = window(PlayType.GAME_LOTO_FAST);

export default {
  'jackpot-banner': {
    ...followed(scene(Scene.Lobby, 'DozoZoduMarquee'), (banner) =>
      banner
        .get(DozoZoduMarquee)
        ?.PlayMarquee(new Common.MarqueeData({ d: { cash: 48_250_500, player: 3 } })),
    ),
    until: 'fast/pot-front',
  },
  'slot-777': window(PlayType.GAME_SLOT_777, 'PanelNode'),
  'fast-red-black': redBlack,
  'fast-red-black-records': followed(redBlack, () => openWindow(redBlackFast.history)),
  'fast-red-black-rules': followed(redBlack, () => openWindow(redBlackFast.rules)),
  'fast-jackpot': jackpot,
  'fast-jackpot-won': {
    ...followed(jackpot, () =>
      scenes.current.getBelow(GreatWin)?.show({
        amount: 205_025.55,
        title: LanguageModel.getString('JACKPOT_CAPTION'),
        seconds: 6,
      }),
    ),
    until: 'Sign',
  },
  'fast-jackpot-records': followed(jackpot, () => openWindow(dozoZodu.history)),
  'fast-jackpot-rules': followed(jackpot, () => openWindow(dozoZodu.rules)),
} satisfies Screens;
