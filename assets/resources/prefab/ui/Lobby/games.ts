import {
  ArmatureDisplay,
  type Component,
  type Handler,
  handler,
  Layout,
  type Node,
  type Part,
  ScrollView,
  type Timelines,
  view,
} from '#engine';
import { color, group, lang, picture, pill, pressable, type Text, text } from '#kit';
import { DozoZoduManager } from '#src/Game/Composite/dozoZodu/DozoZoduManager';
import { RBFastManager } from '#src/Game/Composite/RedAndBlack/RBFastManager';
import { HALL, SlotFastManager } from '#src/Game/Composite/ThreeSlot/SlotFastManager';
import { PlayType } from '#src/Game/client/global/enum/game/Game';
import { games as catalogue, type Tile } from '#src/Game/client/global/games';
import type { LobbyView } from '#src/Game/client/logic/ui/Lobby/LobbyView';
import { ButtonBlock } from '#src/Game/fromework/component/ButtonBlock';

// The tiles of the games: the large one of rummy, then the others in pairs. They scroll sideways.

/** Where the first game stands; the ones that scroll away pass behind the banner. */
const LEFT = 248;
const GAP = 12;
const TILE = { width: 166, height: 246 };
const FEATURED = { width: 226, height: 498 };

/** The picture of a game without rooms is darkened. */
const still: Timelines = {
  animation_lobby: { length: 1, tracks: {} },
  animation_close: { length: 1, tracks: { Picture: { color: { 0: 0x9fb2c4 } } } },
  animation_update: { length: 1, tracks: { Picture: { opacity: { 0: 160 } } } },
};
/**
 * Rummy's picture swells now and then; everything else stands still, so that players notice rummy. A lobby
 * that moves all the time costs a phone half of its battery.
 */
const breathing: Timelines = {
  ...still,
  animation_lobby: {
    length: 20,
    tracks: { Picture: { scale: { 0: 1, 0.7: [1.035, 'sineInOut'], 1.4: [1, 'sineInOut'] } } },
  },
};

/** Shows whether a fast room plays by itself. */
const playing: Timelines = {
  red_black_window: { length: 1, tracks: { auto: { opacity: { 0: 0 } } } },
  red_black_window_auto: { length: 1, tracks: { auto: { opacity: { 0: 255 } } } },
};

export function games(ui: LobbyView) {
  const rummy = featured(ui);
  const Tiles = new Map<PlayType, Node>([[PlayType.RUMMY_POINTS, rummy]]);
  for (const { cls, tile } of catalogue) if (tile) Tiles.set(cls, arched(ui, cls, tile));
  const [, ...others] = Tiles.values();
  const columns = others.flatMap((upper, i) => (i % 2 ? [] : [pair(upper, others[i + 1])]));
  const content = group('Content', { height: FEATURED.height }, rummy, ...columns);
  content.attach(Layout, { direction: 'horizontal', spacingX: GAP, padding: { left: LEFT, right: 24 } });
  const root = group(
    'Games',
    { left: 0, right: 0, y: 11, width: view.width, height: FEATURED.height + 24, clip: 'box' },
    content,
  );
  root.attach(ScrollView, { content, horizontal: true, vertical: false });
  const of = (cls: PlayType): Node => {
    const tile = Tiles.get(cls);
    if (!tile) throw new Error(`no tile for game ${cls}`);
    return tile;
  };
  return {
    root,
    Tiles,
    PlayRummy: rummy,
    Play3Patti: of(PlayType.TP_3PATTI),
    PlayRedBlack: of(PlayType.GAME_RB_FAST),
    PlayTraditionAB: of(PlayType.GAME_TRADITION_AB),
    PlayAndarBahar: of(PlayType.GAME_ANDARBAHAR),
    PlayLuckyDice: of(PlayType.GAME_LUCKYDICE),
    PlayDragonTiger: of(PlayType.GAME_DRAGON_VS_TIGER),
    Play7Up7Down: of(PlayType.GAME_7UP7DOWN),
    PlayJoker: of(PlayType.TP_JOKER),
  };
}

function pair(upper: Node, lower: Node | undefined): Node {
  const y = (FEATURED.height - TILE.height) / 2;
  upper.y = y;
  if (lower) lower.y = -y;
  return group('Pair', { width: TILE.width, height: FEATURED.height }, upper, ...(lower ? [lower] : []));
}

function arched(ui: LobbyView, cls: PlayType, { name, gem, picture: path, title }: Tile): Node {
  const show = picture(`games/${path}`, { name: 'Picture', y: 11, scale: 0.86 });
  const way = ways[cls]?.() ?? joining(ui, cls);
  const parts = [figure(still, show), caption(lang(title), -96, 146, 25), ...(way.marks ?? [])];
  return arch(`lobby/tile-${gem}`, name, way, ...parts);
}

/** What a tap on a tile calls, and the component that answers it if the lobby doesn't. */
interface Way {
  readonly taps: Handler;
  readonly entry?: Component;
  /** What the component shows of the game on the tile. */
  readonly marks?: readonly Part[];
}
const joining = (ui: LobbyView, cls: PlayType): Way => ({ taps: handler(ui, 'onPlayClicked', String(cls)) });
/** The games that open a window over the lobby. */
const ways: Readonly<Partial<Record<PlayType, () => Way>>> = {
  [PlayType.GAME_RB_FAST]() {
    const auto = pill('teal', lang('FAST_AUTO'), { scale: 1.25, name: 'auto', y: 96, opacity: 0 });
    const Bones = group('Auto', {}, group('Armature', {}, auto)).attach(ArmatureDisplay, {
      animations: playing,
    });
    const entry = Object.assign(new RBFastManager(), { Bones });
    return { entry, taps: handler(entry, 'onRBFastClicked'), marks: [Bones] };
  },
  [PlayType.GAME_LOTO_FAST]() {
    const entry = new DozoZoduManager();
    return { entry, taps: handler(entry, 'onDozoZoduClicked') };
  },
  [PlayType.GAME_SLOT_777]() {
    const entry = Object.assign(new SlotFastManager(), { Joinpath: HALL });
    return { entry, taps: handler(entry, 'onSlotFastClicked', String(HALL)) };
  },
};

function featured(ui: LobbyView): Node {
  const show = picture('games/rummy', { name: 'Picture', y: 31, scale: 0.84 });
  return arch(
    'lobby/tile-featured',
    'Rummy',
    joining(ui, PlayType.RUMMY_POINTS),
    ...[-61, 61].map((x) => picture('lobby/lamp', { x, y: 153 })),
    figure(breathing, show),
    picture('chip/1000', { x: -65, y: -113, scale: 0.8 }),
    picture('chip/200', { x: 65, y: -113, scale: 0.8 }),
    picture('chip/50', { y: -129, scale: 0.94 }),
    caption(lang('GAME_RUMMY'), -193, 200, 44),
  );
}

/** The part of a tile that shows whether the game has rooms. */
function figure(animations: Timelines, show: Part): Node {
  const made = group('Background', {}, group('Armature', {}, show));
  made.attach(ArmatureDisplay, { animations });
  return made;
}

const caption = (title: Text, y: number, width: number, size: number) =>
  text('row', title, { y, width, lines: 1, size, weight: 800, shadow: { color: color.night, x: 0, y: -2 } });

function arch(path: string, name: string, { taps, entry }: Way, ...parts: readonly Part[]): Node {
  const { node } = pressable(picture(path, { name }, ...parts), taps);
  node.attach(ButtonBlock);
  if (entry) node.adopt(entry);
  return node;
}
