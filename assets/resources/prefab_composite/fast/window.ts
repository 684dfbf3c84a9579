import { handler, type Node, type Part, Prefab, script } from '#engine';
import {
  type At,
  button,
  cardFrames,
  cardShape,
  color,
  group,
  labelOf,
  lang,
  panel,
  picture,
  pill,
  popUp,
  pressable,
  purse,
  roundButton,
  type Text,
} from '#kit';
import type { FastArea } from '#src/Game/Composite/FastRoom/FastArea';
import { FastChip } from '#src/Game/Composite/FastRoom/FastChip';
import type { FastGame } from '#src/Game/Composite/FastRoom/FastGame';
import { FastStrip } from '#src/Game/Composite/FastRoom/FastStrip';
import { FastWindow } from '#src/Game/Composite/FastRoom/FastWindow';
import { CardFace } from '#src/Game/client/component/CardFace';
import { Flights } from '#src/Game/fromework/component/Flights';
import { clockFace } from '../common/effects';
import { greatWin } from '../common/greatWin';
import { resultRow } from '../common/results';
import { type BeadLook, bead } from './results';

const WIDTH = 760;
/** As many chips as there is room for. */
const CHIPS = 4;

/** Places are from the middle of the screen. */
interface FastLook {
  readonly y: number;
  readonly height: number;
  /** The past results, at most `count` of them. */
  readonly results: {
    readonly y: number;
    readonly count: number;
    readonly gap: number;
    readonly bead: BeadLook;
  };
  readonly foot: number;
  readonly clock: { readonly x: number; readonly y: number };
  readonly win: { readonly x: number; readonly y: number };
}

interface Content {
  readonly areas: readonly { readonly node: Node; readonly area: FastArea }[];
  readonly cards: readonly CardFace[];
  /** Under the areas. */
  readonly below?: readonly Part[];
  readonly above?: readonly Part[];
}

/** The window of a fast room, named as the lobby looks for it. */
export function fastWindow(
  name: string,
  game: FastGame,
  title: Text | undefined,
  look: FastLook,
  contentOf: (ui: FastWindow) => Content,
): FastWindow {
  const ui = new FastWindow();
  const { areas, cards, below = [], above = [] } = contentOf(ui);
  const { y, height } = look;
  const { face, Ring, Time } = clockFace({ scale: 0.65 });
  const CountDown = group('CountDown', look.clock, face);
  const Win = pill('win', '', { name: 'Win', maxWidth: 330, ...look.win });
  const Thrown = group('Thrown').attach(Flights, {
    piece: new Prefab('Chip', () => picture('', chipSize).node),
  });
  const { parts, ...foot } = footOf(ui);
  const page = group(
    'Page',
    { y: -y },
    ...below,
    ...areas.map(({ node }) => node),
    ...cards,
    CountDown,
    results(ui, game, look.results),
    group('Foot', { y: look.foot }, ...parts),
    roundButton('blue', 'minus', {
      x: 302,
      y: y + height / 2 - 16,
      width: 50,
      taps: handler(ui, 'onMinimizeClicked'),
    }),
    ...above,
    Thrown,
    Win,
  );
  const box = panel('own', { y, width: WIDTH, height, title, close: handler(ui, 'onLeaveClicked') }, page);
  const Areas = areas.map(({ area }) => area);
  const Great = greatWin();
  return script(popUp(name, {}, box, Great), ui, {
    game,
    Great,
    ...foot,
    Areas,
    Cards: cards,
    Thrown,
    CountDown,
    Ring,
    Time,
    Win: Win.node,
    WinLabel: Win.label,
  });
}

/** The balance, the chips, and the buttons that repeat the stakes: once, or round after round. */
function footOf(ui: FastWindow) {
  const Balance = purse({ x: -262, width: 172, height: 48 });
  const Chips = Array.from({ length: CHIPS }, (_, index) => chip(ui, index));
  const auto = { x: 140, width: 84, height: 58, size: 22, taps: handler(ui, 'onAutoClicked') };
  const AutoRuns = button('teal', lang('FAST_AUTO'), { ...auto, name: 'AutoRuns' }).node;
  const Repeat = button('gold', lang('FAST_REPEAT'), {
    x: 270,
    width: 152,
    height: 58,
    size: 25,
    taps: handler(ui, 'onRepeatClicked'),
  });
  const parts = [Balance, ...Chips, button('blue', lang('FAST_AUTO'), auto), AutoRuns, Repeat];
  return { parts, Balance: labelOf(Balance), Chips, AutoRuns, Repeat };
}

const chipSize = { width: 54, height: 60 };

function chip(ui: FastWindow, index: number): FastChip {
  const Light = picture('white/glow', { width: 84, height: 84, color: color.gold }).node;
  const Icon = picture('', chipSize);
  const Lift = group('Lift', {}, Light, Icon);
  const root = group(`Chip${index}`, { x: 62 * index - 134, width: 60, height: 62 }, Lift);
  pressable(root, handler(ui, 'onChipClicked', `${index}`));
  return script(root, FastChip, { Icon, Lift, Light });
}

/** The last results, with the ways to the rules and to all records at their right. */
function results(ui: FastWindow, game: FastGame, look: FastLook['results']): Node {
  const round = { width: 40 };
  const tools = group(
    'Tools',
    { x: 299 },
    roundButton('blue', 'help', { ...round, x: -23, taps: handler(ui, 'onHelpClicked') }),
    roundButton('blue', 'history', { ...round, x: 23, taps: handler(ui, 'onRecordsClicked') }),
  );
  const { width, height } = look.bead;
  const ring = () => picture('betting/cell-new', { width: width + 4, height: height + 4 });
  const { root, parts } = resultRow(-339, { gap: look.gap, item: bead(look.bead), ring });
  const ground = { width: 692, height: 48, color: color.night, opacity: 140 };
  const strip = group('Strip', { y: look.y }, picture('white/round', ground), root, tools);
  return script(strip, FastStrip, { game, ...parts, MaxCount: look.count }).node;
}

export function fastCard(at: At): CardFace {
  const { root, parts } = cardShape(at);
  return script(root, CardFace, { ...parts, ...cardFrames(false) });
}
