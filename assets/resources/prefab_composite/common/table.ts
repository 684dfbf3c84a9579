import {
  type Label,
  type Node,
  type Part,
  type Point,
  Prefab,
  type Settable,
  type Sprite,
  script,
} from '#engine';
import { everywhere, group, lang, picture, sceneRoot, type Text } from '#kit';
import { CompositeScene } from '#src/Game/Composite/Common/CompositeScene';
import { ChipManagerGold } from '#src/Game/Composite/Common/Manager/ChipManagerGold';
import { GameManager } from '#src/Game/Composite/Common/Manager/GameManager';
import { GeneratorManager } from '#src/Game/Composite/Common/Manager/GeneratorManager';
import { OddsManager } from '#src/Game/Composite/Common/Manager/OddsManager';
import { PlayerHeadManager } from '#src/Game/Composite/Common/Manager/PlayerHeadManager';
import { CompositeEffect, type WinPlace } from '#src/Game/Composite/Common/UI/CompositeEffect';
import { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import type { BettingGame } from '#src/Game/Composite/Common/Utils/BettingGame';
import type { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { Flights } from '#src/Game/fromework/component/Flights';
import type { AreaParts } from './areas';
import { type Foot, topCorners } from './bars';
import { banner } from './effects';
import { greatWin } from './greatWin';
import { sideSeats } from './seats';

/** What a game puts on its table; places are from the middle of the screen. */
interface Table {
  readonly game: BettingGame;
  readonly title: Text;
  /** The path of the picture behind the table. */
  readonly ground: string;
  /** What stands on the table's far edge, under everything that moves. */
  readonly edge: readonly Part[];
  readonly clock: { readonly CountDown: Node; readonly Ring: Sprite; readonly Time: Label };
  readonly areas: readonly AreaParts[];
  /** The latest results. */
  readonly results: (ui: CompositeUI) => Part;
  /** The dealer opens the bets with a show of its own, in place of the usual call. */
  readonly opensItself?: boolean;
  /** Parts that lie over the areas and their coins. */
  readonly above: readonly Part[];
  readonly banker: Point;
  /** A sign over each area that has won, where it stands, and which of its animations plays. */
  readonly win?: {
    readonly sign: Prefab;
    readonly places: readonly WinPlace[];
    /** A layer for the signs, in place of the one under the areas' texts. */
    readonly layer?: Node;
    readonly animation?: (area: number) => string;
  };
  /** More buttons in the upper right corner, beside the usual ones. */
  readonly tools?: (ui: CompositeUI) => readonly Part[];
  /** The foot of the screen; `coins` are those that its seats throw. */
  readonly foot: (ui: CompositeUI, coins: Flights) => Foot;
  /** In place of the usual music. */
  readonly music?: SoundPath;
  /** Without this, there are six seats beside the table. */
  readonly seats?: (coins: Flights) => readonly Part[];
  /** What the seats show beyond the usual. */
  readonly heads?: Settable<PlayerHeadManager> & Partial<Pick<PlayerHeadManager, 'more'>>;
}

const CALLS = { y: 40 };
const coin = () => picture('betting/coin').node;

/** The scene of a betting game. */
export function bettingTable(table: Table): Node {
  const { game, clock, areas, win, music, heads = {} } = table;
  const { seats = (coins: Flights) => sideSeats(game, coins) } = table;
  const Chips = group('Coins').attach(Flights, { piece: new Prefab('Coin', coin) });
  const Banker = group('Banker', table.banker);
  const ui = new CompositeUI();
  const { parts: foot, MemberCount } = table.foot(ui, Chips);
  const Start = table.opensItself ? null : banner(lang('BET_START'), CALLS);
  const Stop = banner(lang('BET_STOP'), CALLS);
  const Veils = areas.map(({ veil }) => veil);
  const Result = group('Result', {}, ...Veils);
  const effects = script(group('Effects'), CompositeEffect, {
    ...clock,
    Start,
    Stop,
    Eff_Win: win?.sign ?? null,
    WinLayer: win?.layer ?? Result,
    Veils,
    winPlaces: win?.places ?? [],
    ...(win?.animation && { winAnimation: win.animation }),
  });
  const play = group(
    'Play',
    {},
    ...table.edge,
    clock.CountDown,
    Banker,
    ...areas.map(({ ground }) => ground),
    table.results(ui),
    Chips,
    Result,
    ...areas.map(({ texts }) => texts),
    ...table.above,
    effects,
    ...seats(Chips),
    ...(Start ? [Start] : []),
    Stop,
    greatWin(),
  );
  play.attach(OddsManager);
  play.attach(GeneratorManager);
  play.attach(PlayerHeadManager, heads);
  script(play, ChipManagerGold, { Chips, Banker });

  const around = script(
    group('Around', everywhere(), ...foot, ...topCorners(ui, table.title, table.tools?.(ui))),
    ui,
    {
      MemberCount,
    },
  );
  const { canvas, ...layers } = sceneRoot(picture(table.ground), play, around);
  script(canvas, GameManager, { game });
  script(canvas, CompositeScene, { ...layers, ...(music && { music }) });
  return canvas;
}
