import type { Part } from '#engine';
import { color, lang, listRow, picture, text } from '#kit';

const X = -296;
const WIDTH = 558;

/** What each list counts, and the points of each kind of game. */
export function explanations() {
  const [Rummy, rummy] = game('rummy', 'GAME_RUMMY', -2);
  const [TeenPatti, patti] = game('patti', 'GAME_3PATTI', -1);
  const [Baccarat, baccarat] = game('dt', 'CONTEST_TYPE_2', 0);
  const [Slots, slots] = game('slots', 'GAME_SLOTS', 1);
  const [Ludo, ludo] = game('ludo', 'GAME_LUDO', 2);
  const parts = [
    list(4, { y: 85, height: 248 }, rummy, patti, baccarat, slots, ludo),
    list(2, { y: -130, height: 154 }),
    list(3, { y: -265, height: 88 }),
  ];
  return { parts, labels: { Rummy, TeenPatti, Baccarat, Slots, Ludo } };
}

const TEXTS: Readonly<Record<number, string>> = { 2: 'BACCARAT', 3: 'COMPETITION', 4: 'ACTIVE' };
const LINE = 26;

interface Block {
  readonly y: number;
  readonly height: number;
}
function list(type: number, { y, height }: Block, ...parts: readonly Part[]): Part {
  const top = height / 2;
  const explanation = text('label', lang(`CONTEST_RULES_${TEXTS[type]}`), {
    x: -198,
    y: top - 45,
    anchorY: 1,
    width: 462,
    align: 'left',
    size: 19,
    weight: 500,
    color: color.soft,
  });
  explanation.lineHeight = LINE;
  return listRow(
    'plain',
    { x: X, y, width: WIDTH, height },
    picture(type === 4 ? 'contest/active' : 'contest/points', { x: -238, y: top - 43, scale: 0.82 }),
    text('row', lang(`CONTEST_TYPE_${type}`), {
      x: -198,
      y: top - 23,
      maxWidth: 440,
      align: 'left',
      weight: 700,
    }),
    explanation,
    ...parts,
  );
}

/** A kind of game, and the points that it brings. */
function game(path: string, name: string, place: number) {
  const Points = text('money', '', { y: -44, width: 90, lines: 1 });
  const tile = picture(
    'ui/well',
    { x: 107 * place, y: -51, width: 102, height: 122 },
    picture(`games/${path}`, { y: 27, width: 66, height: 56 }),
    text('label', lang(name), { y: -16, width: 96, lines: 1, size: 19 }),
    Points,
  );
  return [Points, tile] as const;
}
