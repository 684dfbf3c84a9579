import { type Handler, type Node, type Part, script } from '#engine';
import { type At, color, glyph, group, picture, pressable, row, seatHead, text } from '#kit';
import { LudoDice } from '#src/Game/Ludo/LudoDice';
import { LudoSeat } from '#src/Game/Ludo/LudoSeat';
import { rollingDice, sixFlash, sixRays } from './figures';

/** The four areas beside the board, and the yards on it, clockwise from the player's own. */
export const areas = [
  { x: -505, y: -244 },
  { x: -505, y: 189 },
  { x: 505, y: 189 },
  { x: 505, y: -244 },
] as const;
const yards = [
  { x: -194, y: -186 },
  { x: -194, y: 200 },
  { x: 194, y: 200 },
  { x: 194, y: -186 },
] as const;

const HEAD = 72;
const headAt = { x: -66, y: 32 } as const;
const trayAt = { x: 66, y: 18 } as const;

/** `rolls` is called by the player's dice, `throws` by a head, with the seat. */
export const seats = (rolls: Handler, throws: (seat: string) => Handler) =>
  areas.map((area, seat) => {
    const { root, dice, frame, arrow } = dicePlace(seat, seat === 0 ? rolls : undefined);
    const { root: round, head, frame: vip, turn, light } = seatHead(HEAD, headAt);
    turn.node.name = 'daojishi';
    const flash = picture('white/glow', {
      name: 'userFg',
      ...headAt,
      width: 190,
      height: 190,
      color: color.turn,
    });
    const seconds = text('label', '', { size: 21, width: 30, lines: 1, weight: 800, color: color.onGold });
    const clock = picture('seat/time', { name: 'Time', x: headAt.x + 33, y: headAt.y + 28 }, seconds);
    const auto = picture(
      'white/circle',
      {
        name: 'ai_icon',
        x: headAt.x - 31,
        y: headAt.y + 28,
        width: 31,
        height: 31,
        color: 0x0e8f8c,
        active: false,
      },
      glyph('auto', 22),
    );
    const name = text('name', '', { y: 10, width: 116, lines: 1 });
    const money = text('money', '', { size: 18, maxWidth: 88 });
    const plate = picture(
      'seat/plate',
      { name: 'Plate', x: headAt.x, y: -19, width: 122, height: 44 },
      name,
      row({ y: -11, gap: 4 }, picture('chip/rupee', { width: 16, height: 16 }), money),
    );
    const headNode = group('headNode', {}, pressable(round, throws(String(seat))), plate, clock, auto);
    const Empty = picture('seat/empty', { ...headAt, scale: 0.82, active: false }).node;
    const homeFg = lit(area, seat);
    const dabaiqi = picture('ludo/flag-blue', { name: 'dabaiqi', ...onYard(area, seat), active: false });
    const node = group(`userBg${seat}`, { ...area }, homeFg, flash, Empty, headNode, root, dabaiqi);
    return script(node, LudoSeat, {
      dice,
      kuang: frame,
      jiantou: arrow,
      homeFg,
      userFg: flash.node,
      TurnLight: light,
      daojishi: turn,
      timeLabel: seconds,
      ai_icon: auto.node,
      dabaiqi,
      headNode,
      Empty,
      playName: name,
      goldScore: money,
      img: head,
      frame: vip,
    });
  });

function onYard(area: { readonly x: number; readonly y: number }, seat: number) {
  const { x, y } = yards[seat] ?? area;
  return { x: x - area.x, y: y - area.y };
}
const lit = (area: { readonly x: number; readonly y: number }, seat: number): Node =>
  picture('ludo/lit', { name: 'homeFg', ...onYard(area, seat) }).node;

/** The two upper boxes have their arrow below them, the lower ones above. */
const isBelow = (seat: number): boolean => seat === 1 || seat === 2;
const ABOVE = 117;
const BELOW = -118;

function dicePlace(seat: number, rolls?: Handler) {
  const texiao1 = sixRays();
  const texiao2 = sixFlash();
  const ludo = rollingDice();
  const place = isBelow(seat) ? { y: BELOW, scale: 0.6, angle: 180 } : {};
  const { root, shaizi, frame, arrow } = diceBox(place, rolls, [texiao1], [ludo, texiao2]);
  const dice = script(root, LudoDice, { shaizi, ludo, texiao1, texiao2 });
  return { root, dice, frame, arrow };
}

/** `place` is that of the arrow, usually above the box; `behind` and `over` lie under and over the dice. */
export function diceBox(
  place: At,
  rolls?: Handler,
  behind: readonly Part[] = [],
  over: readonly Part[] = [],
) {
  const shaizi = picture('ludo/dice0', { name: 'shaizi' });
  const frame = picture('ludo/frame', { name: 'kuang' }).node;
  if (rolls) pressable(frame, rolls, {});
  const arrow = picture('ludo/arrow', { name: 'jiantou', anchorY: TIP, y: ABOVE, ...place }).node;
  const tray = picture('ludo/tray');
  const root = group('shaizikuang', trayAt, ...behind, tray, shaizi, frame, ...over, arrow);
  return { root, shaizi, frame, arrow };
}
/** The anchor of an arrow is its tip. */
export const TIP = 4 / 64;
