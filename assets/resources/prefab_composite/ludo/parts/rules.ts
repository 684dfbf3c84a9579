import { Graphics, type Handler, handler, type Node, PageView, type Part, type Point, script } from '#engine';
import { color, group, lang, panel, picture, popUp, text } from '#kit';
import { classic, fast, GOAL, START } from '#src/Game/Ludo/moves';
import { PageViewCtrl } from '#src/Game/Ludo/PageViewCtrl';
import { chessFirstPos1, placeOf } from '#src/Game/Ludo/paths';
import { atGoal, onOneCell, type Spread } from '#src/Game/Ludo/spreads';

const size = { width: 676, height: 250 } as const;
/** The board in the window is larger than the one that is played on. */
const ZOOM = 1.42;
const STAR = 9;
/** The x on the board that is in the middle of the window when their left edges meet. */
const LEFTMOST = -112;

interface Token extends Point {
  readonly colour?: 'red';
  readonly scale?: number;
  /** It has just moved here. */
  readonly isLit?: boolean;
}
interface Example {
  /** The place on the board that is in the middle of the window. */
  readonly middle: Point;
  readonly tokens: readonly Token[];
  /** The hops of the token that has moved. */
  readonly way?: readonly Point[];
  readonly dice?: number;
}

const cell = (index: number): Point => placeOf(0, index);
const cells = (...indexes: readonly number[]): Point[] => indexes.map(cell);
const spread = ({ x, y }: Point, places: readonly Partial<Spread>[]): Token[] =>
  places.map((place) => ({ x: x + (place.x ?? 0), y: y + (place.y ?? 0), scale: place.scale ?? 1 }));
const [yard] = chessFirstPos1;
const inYard = yard ? [yard.A, yard.C, yard.D] : [];
const [own, other] = spread(cell(STAR), onOneCell(2));

/** In the order of the texts. */
const examples: readonly Example[] = [
  {
    middle: { x: -49, y: -182 },
    tokens: [...inYard, { ...cell(START), isLit: true }],
    way: yard ? [yard.B, cell(START)] : [],
    dice: 6,
  },
  // `classicWin` and `fastWin` are added here, because the two games are won in different ways
  { middle: cell(GOAL), tokens: [] },
  {
    middle: { x: LEFTMOST, y: 30 },
    tokens: [
      { ...cell(18), colour: 'red' },
      { x: cell(18).x - 14, y: cell(18).y + 26 },
    ],
    way: cells(15, 16, 17, 18),
    dice: 3,
  },
  {
    middle: { x: LEFTMOST, y: cell(STAR).y },
    tokens: [own, other && { ...other, colour: 'red' as const }].flatMap((token) => token ?? []),
  },
  {
    middle: { x: LEFTMOST, y: 5 },
    tokens: [{ ...placeOf(1, 56), colour: 'red', isLit: true }],
    way: [55, 56, GOAL, 56].map((index) => placeOf(1, index)),
    dice: 3,
  },
];

const WINNING = 1;
const atHome = (count: number): Node =>
  group('Home', {}, ...spread(cell(GOAL), atGoal(0, count)).flatMap(drawn));

/** The panel of the rules, with a picture and a text on each page. */
export function rules(close: Handler): Node {
  const ui = new PageViewCtrl();
  const [classicWin, fastWin] = [atHome(classic.home), atHome(fast.home)];
  const winning = [classicWin, fastWin];
  const content = group(
    'Content',
    { height: size.height },
    ...examples.map((example, at) => page(example, at === WINNING ? winning : [])),
  );
  const hole = group('Hole', size).attach(Graphics);
  hole.roundRect(-size.width / 2, -size.height / 2, size.width, size.height, 18).fill(color.white);
  const view = group('View', { ...size, clip: hole }, content);
  const pages = group('Pages', { ...size, y: 82 }, view).attach(PageView, {
    content,
    turns: [handler(ui, 'onPageEvent')],
  });
  const tag_down = examples.map((_, i) =>
    picture('white/circle', {
      name: `tag_down${i}`,
      x: (i - 2) * 30,
      width: 13,
      height: 13,
      color: 0x5f93b3,
    }),
  );
  const tag_up = picture('white/pill', { name: 'tag_up', width: 30, height: 13, color: color.gold }).node;
  const info = text('body', '', { name: 'info', y: -116, width: 600, lines: 4 });
  const box = panel(
    'own',
    { width: 760, height: 548, y: -18, title: lang('LUDO_RULES'), close },
    pages,
    picture('ui/rim', { ...size, y: 82 }),
    info,
    group('indicator', { y: -240 }, ...tag_down, tag_up),
  );
  script(pages, ui, { pages, tag_down: tag_down.map(({ node }) => node), tag_up, info, classicWin, fastWin });
  return popUp('gameInfo', { active: false }, box);
}

function page({ middle, tokens, way = [], dice }: Example, others: readonly Node[]): Node {
  const board = group(
    'Board',
    { x: -middle.x * ZOOM, y: -middle.y * ZOOM, scale: ZOOM },
    picture('ludo/board-blue', { y: 5 }),
    ...way.slice(1).map((to, i) => hop(way[i] ?? to, to)),
    ...tokens.flatMap(drawn),
    ...others,
  );
  return group('Page', { ...size, clip: 'box' }, board, ...(dice ? rolled(dice) : []));
}

function drawn({ x, y, colour, scale = 1, isLit }: Token): Part[] {
  const token = picture(`ludo/token-${colour ?? 'blue'}`, { x, y, scale });
  return isLit ? [picture('ludo/mark', { x, y: y - 6 * scale, scale }), token] : [token];
}

/** The die that was rolled, at the right on a shade. */
function rolled(dice: number): Part[] {
  const shade = { height: size.height, color: color.night };
  return [
    picture('white/shade', { x: 180, angle: -90, width: size.height, height: 60, color: color.night }),
    picture('white/dot', { x: 275, width: 130, opacity: 216, ...shade }),
    picture(`ludo/dice${dice}`, { x: 258, scale: 1.15, angle: -8 }),
  ];
}

const BAND = { width: 8, color: 0x2a2420, opacity: 150 };
/** A dotted arc from one place to another; to the left it runs below. */
function hop(from: Point, to: Point): Node {
  const isBack = to.x < from.x;
  const far = Math.hypot(to.x - from.x, to.y - from.y);
  const rise = (8 + far / 2) * (isBack ? -1 : 1);
  const count = Math.round(2 + far / 10);
  const at = (share: number): Point => ({
    x: from.x + (to.x - from.x) * share,
    y: from.y + (to.y - from.y) * share + 4 * share * (1 - share) * rise,
  });
  const band = group('Way', { opacity: BAND.opacity }).attach(Graphics);
  band.moveTo(from.x, from.y);
  for (let step = 1; step <= 16; step++) band.lineTo(at(step / 16).x, at(step / 16).y);
  band.stroke(BAND.color, BAND.width);
  const dots = Array.from({ length: count }, (_, i) =>
    picture('white/circle', { ...at((i + 0.5) / count), width: 5, height: 5, color: color.money }),
  );
  return group('Hop', {}, band, ...dots);
}
