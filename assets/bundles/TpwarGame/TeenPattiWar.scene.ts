import {
  ArmatureDisplay,
  FOREVER,
  handler,
  type Node,
  type Point,
  PolygonArea,
  Prefab,
  SkeletonPlayer,
  script,
  type Timeline,
} from '#engine';
import {
  type AreaTone,
  clash,
  color,
  group,
  lang,
  picture,
  pressable,
  roundButton,
  row,
  text,
  versus,
} from '#kit';
import type { CompositeUI } from '#src/Game/Composite/Common/UI/CompositeUI';
import { outlines } from '#src/Game/Composite/TeenPattiWar/Script/areas';
import { General } from '#src/Game/Composite/TeenPattiWar/Script/General';
import { TpWarDealer } from '#src/Game/Composite/TeenPattiWar/Script/TpWarDealer';
import { TpWarOdds } from '#src/Game/Composite/TeenPattiWar/Script/TpWarOdds';
import { TpWarRecordSmall } from '#src/Game/Composite/TeenPattiWar/Script/TpWarRecordSmall';
import { TpWarScene } from '#src/Game/Composite/TeenPattiWar/Script/TpWarScene';
import { Area } from '#src/Game/Composite/TeenPattiWar/Script/TpWarStruct';
import { teenPattiWar } from '#src/Game/Composite/TeenPattiWar/Script/teenPattiWar';
import { SoundPath } from '#src/Game/client/global/enum/game/Const';
import { type AreaParts, areaName, veilOver } from '../../resources/prefab_composite/common/areas';
import { chipBar, footBar } from '../../resources/prefab_composite/common/bars';
import card from '../../resources/prefab_composite/common/CompositeCard.prefab';
import { called, clock } from '../../resources/prefab_composite/common/effects';
import { resultRow } from '../../resources/prefab_composite/common/results';
import { bettingTable } from '../../resources/prefab_composite/common/table';
import { cell } from './res/prefab/cell';

const MIDDLE = { x: 0, y: 252 };
/** Calls to the players stand over the areas. */
const CALLS = { y: 30 };

// ---- the areas

interface Look {
  readonly name: string;
  readonly at: Point;
  /** Its light, when it has won or is touched. */
  readonly lit: { readonly path: string; readonly scaleX: number };
  readonly stakes: Point & { readonly width: number };
}
const looks: readonly Look[] = [
  {
    name: 'king',
    at: { x: -272, y: -19 },
    lit: { path: 'pattiWar/lit-king', scaleX: 1 },
    stakes: { x: -402, y: -165, width: 222 },
  },
  {
    name: 'queen',
    at: { x: 272, y: -19 },
    lit: { path: 'pattiWar/lit-king', scaleX: -1 },
    stakes: { x: 402, y: -165, width: 222 },
  },
  {
    name: 'special',
    at: { x: 0, y: -85 },
    lit: { path: 'pattiWar/lit-special', scaleX: 1 },
    stakes: { x: 0, y: -161, width: 190 },
  },
];

/** `rates` are the labels of the odds; `signs` stand round them, placed from the middle of the screen. */
function area(Index: number, rates: readonly Rate[], ...signs: readonly Node[]): AreaParts {
  const look = looks[Index];
  if (!look) throw new Error(`no area ${Index}`);
  const { name, at, lit, stakes } = look;
  const odds = new TpWarOdds();
  const ClickLight = picture(lit.path, { scaleX: lit.scaleX, active: false }).node;
  const ground = picture(
    `pattiWar/area-${name}`,
    { name: `Area${Index}`, ...at },
    group('Flash', { opacity: 60 }, ClickLight),
  );
  pressable(ground, handler(odds, 'onClick'), {}).isNotPlaySound = true;
  const points = (outlines[Index] ?? []).map(({ x, y }) => ({ x: x - at.x, y: y - at.y }));
  ground.node.attach(PolygonArea, { points });

  const SelfBet = text('number', '', { size: 23, color: color.money });
  const Slash = text('number', '/', { size: 23 });
  const AllBet = text('amount', '', { size: 23, weight: 700 });
  const pill = picture('betting/pill', { ...stakes, height: 38 }, row({ gap: 5 }, SelfBet, Slash, AllBet));
  const Rates = rates.map(({ node }) => node);
  const texts = group(`${name}Texts`, {}, ...signs, ...Rates, pill);
  const OddsValueLabel = rates.map(({ label }) => label);
  script(ground, odds, { SelfBet, Slash, AllBet, ClickLight, Index, OddsValueLabel, Rates });
  return { ground: ground.node, veil: veilOver(ground), texts };
}

type Rate = ReturnType<typeof rate>;
function rate(at: Point, size: number) {
  const look = { size, weight: 800, color: color.money } as const;
  const label = text('number', '', look);
  return { label, node: row({ ...at, gap: 0 }, text('number', '×', look), label) };
}

const army = (Index: number, title: string, tone: AreaTone, x: number): AreaParts =>
  area(
    Index,
    [rate({ x, y: 68 }, 27)],
    areaName(lang(title), 40, tone, { x, y: 112 }).node,
    picture('betting/pill', { x, y: 68, width: 84, height: 36 }).node,
  );

const hands = ['pair', 'color', 'sequence', 'pure', 'trail'];
const gate = (): AreaParts => {
  const columns = hands.map((hand, i) => {
    const { label, node } = rate({ x: 0, y: -114 }, 24);
    const cards = picture(`hands/${hand}`, { y: -71, scale: 0.74 });
    return { label, node: group('Hand', { x: 95 * (i - (hands.length - 1) / 2) }, cards, node) };
  });
  return area(Area.Special, columns, picture('ui/eye', { y: -18, scale: 0.34 }).node);
};

/** Shines from below an area that has won. */
const winLight = new Prefab('WinLight', () => {
  const lights = looks.map(({ name, at, lit }) =>
    picture(lit.path, { name, ...at, scaleX: lit.scaleX, opacity: 0 }),
  );
  const shines = (name: string): Timeline => ({
    length: 2.5,
    tracks: { [name]: { opacity: { 0: 0, 0.2: 255, 0.7: 110, 1.2: 255, 1.7: 110, 2.2: 255, 2.5: 255 } } },
  });
  return group('WinLight', {}, ...lights).attach(ArmatureDisplay, {
    animations: Object.fromEntries(looks.map(({ name }) => [name, shines(name)])),
  }).node;
});

// ---- the King and the Queen

const SWAY = { angle: { 0: -3, 1.2: [3, 'quadInOut'], 2.4: [-3, 'quadInOut'] } } as const;

function general(name: string, Index: number, at: Point, ...plume: readonly Node[]): Node {
  const body = group('body', { y: -89 }, picture(`pattiWar/${name}`, { y: 89, scale: 0.8 }), ...plume);
  const root = group('General', at, body);
  const breath = { scaleY: { 0: 1, 1.2: [1.012, 'quadInOut'], 2.4: [1, 'quadInOut'] } } as const;
  const Figure = root.attach(ArmatureDisplay, {
    autoplay: 'rest',
    animations: {
      rest: {
        length: 2.4,
        times: FOREVER,
        tracks: { body: breath, ...(plume.length > 0 && { plume: SWAY }) },
      },
      win: {
        length: 2.4,
        tracks: { body: { scale: { 0: 1, 0.3: [1.06, 'backOut'], 2: 1.06, 2.4: [1, 'quadInOut'] } } },
      },
    },
  });
  script(root, General, { Figure, Index });
  return root;
}
const generals = () => [
  general(
    'king',
    Area.King,
    { x: -340, y: 221 },
    group('plume', { y: 170 }, picture('pattiWar/king-plume', { y: 0, anchorY: 6 / 72, scale: 0.8 })),
  ),
  general('queen', Area.Queen, { x: 340, y: 232 }),
];

// ---- cards

const TRAY = { x: 158, y: 255 };

function dealer() {
  const slots = (name: string, x: number) =>
    [-51, 0, 51].map((dx, i) => group(`${name}${i}`, { x: x + dx, y: TRAY.y }));
  const tray = (name: string, x: number) => picture(`pattiWar/tray-${name}`, { x, y: TRAY.y });
  const won = (x: number) =>
    group(
      'Won',
      { x, active: false },
      picture('ui/rim', { y: TRAY.y, width: 188, height: 122, color: color.gold }),
      picture('betting/crown', { y: 328, scale: 0.7 }),
    );
  const IconVS = versus({ ...MIDDLE, scale: 0.96 });
  const DealerPos = group('DealerPos', { x: 0, y: 420, scale: 0.3 });
  const DiscardPos = group('DiscardPos', { x: 0, y: 420, scale: 0.3, angle: -8 });
  const CardParent = group('Cards');
  const BlueSlot = slots('Blue', -TRAY.x);
  const RedSlot = slots('Red', TRAY.x);
  const [KingWin, QueenWin] = [won(-TRAY.x), won(TRAY.x)];
  const table = group(
    'Dealer',
    {},
    ...BlueSlot,
    ...RedSlot,
    DealerPos,
    DiscardPos,
    CardParent,
    KingWin,
    QueenWin,
  );
  script(table, TpWarDealer, {
    BlueSlot,
    RedSlot,
    KingWin,
    QueenWin,
    IconVS,
    DealerPos,
    DiscardPos,
    CardParent,
    Prefab_Card: new Prefab('CompositeCard', card),
  });
  return { edge: [tray('king', -TRAY.x), tray('queen', TRAY.x), IconVS], table };
}

// ---- what plays over the table

function effects(scene: TpWarScene): Node {
  const Eff_VS = versus({ ...MIDDLE, scale: 1.3 }).attach(SkeletonPlayer, { animations: { final: clash } });
  const Node_VS = group('Versus', {}, Eff_VS);
  const calls = {
    Eff_Dragon_Win: called('animation_dragon_win', lang('WAR_KING'), CALLS),
    Eff_Tiger_Win: called('animation_tiger_win', lang('WAR_QUEEN'), CALLS),
    Eff_Tie_Win: called('animation_tie', lang('WAR_TIE'), CALLS),
  };
  const root = group('War', {}, Node_VS, ...Object.values(calls));
  return script(root, scene, { Node_VS, Eff_VS, ...calls }).node;
}

const results = (ui: CompositeUI) => {
  const { root, parts } = resultRow(-483, {
    gap: 3.9,
    item: cell,
    ring: () => picture('betting/cell-new', { width: 52, height: 48 }),
  });
  script(root, TpWarRecordSmall, parts);
  const strip = picture('betting/strip', { name: 'Strip', y: -226, width: 980, height: 54 }, root);
  pressable(strip, handler(ui, 'onNoticeClick'), {});
  return strip;
};

export default () => {
  const { edge, table } = dealer();
  const scene = new TpWarScene();
  const WinLights = group('WinLights');
  return bettingTable({
    game: teenPattiWar,
    title: lang('GAME_WAR'),
    ground: 'pattiWar/ground',
    music: SoundPath.bgm_tpwar,
    tools: () => [roundButton('blue', 'swap', { taps: handler(scene, 'onSwitchTable') })],
    edge: [...generals(), ...edge, WinLights],
    clock: clock(MIDDLE, { y: 186 }),
    areas: [army(Area.King, 'WAR_KING', 'blue', -350), army(Area.Queen, 'WAR_QUEEN', 'red', 350), gate()],
    results,
    above: [table, effects(scene)],
    banker: MIDDLE,
    foot: footBar(4, chipBar([10, 50, 200, 1000, 5000], { x: 32 }), -411),
    win: {
      sign: winLight,
      places: [],
      animation: (index) => looks[index]?.name ?? '',
      layer: WinLights,
    },
  });
};
