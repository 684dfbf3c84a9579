import { handler, type Label, Layout, type Node, script } from '#engine';
import {
  color,
  glyph,
  group,
  labelOf,
  lang,
  picture,
  pressable,
  purse,
  roundButton,
  text,
  wayOut,
} from '#kit';
import { BlastRecordSmall } from '#src/Game/Composite/BlastSpace/BlastRecordSmall';
import { BlastSpaceUI } from '#src/Game/Composite/BlastSpace/BlastSpaceUI';
import { stripLight } from './figures';

const Y = 316;
const SHOWN = 7;
const CELL = 76;

/** Across the top: the way out, the last flights, and the player's money. */
export function topRow(): { node: Node; TotalBanlance: Label } {
  const ui = new BlastSpaceUI();
  const money = purse({ right: 148, y: Y, width: 176, height: 48 });
  const name = {
    left: 90,
    y: Y,
    width: 190,
    lines: 1,
    align: 'left',
    size: 26,
    weight: 700,
    outline: { color: color.night, width: 3 },
  } as const;
  const node = group(
    'Top',
    { left: 0, right: 0, top: 0, bottom: 0 },
    wayOut(handler(ui, 'onLeaveClicked')),
    text('row', lang('GAME_BLAST'), name),
    lastFlights(),
    money,
    roundButton('teal', 'plus', { right: 89, y: Y, taps: handler(ui, 'onRechargeClicked') }),
    roundButton('blue', 'help', { right: 25, y: Y, taps: handler(ui, 'onHelpClicked') }),
  );
  script(node, ui, {});
  return { node, TotalBanlance: labelOf(money) };
}

/** The newest flight stands at the right, in a ring. */
function lastFlights(): Node {
  const strip = new BlastRecordSmall();
  const end = { x: 300 - 44 };
  const points = text('row', '', { name: 'Points', width: CELL - 8, lines: 1, size: 24, weight: 800 });
  const TopRecordItem = group('Cell', { width: CELL, height: 44, active: false }, points);
  const TopRecordParent = group('Flights', { ...end, anchorX: 1, height: 44 });
  TopRecordParent.attach(Layout);
  const ring = picture('white/line', { x: end.x - CELL / 2, width: CELL - 4, height: 40, color: 0xffe08a });
  const Light = stripLight();
  const sign = glyph('history', 22, { x: 300 - 26 });
  const back = picture(
    'ui/purse',
    { name: 'Strip', y: Y, width: 600, height: 48 },
    ring,
    TopRecordParent,
    Light,
    sign,
    TopRecordItem,
  );
  pressable(back, handler(strip, 'onHistoryClicked'), { scale: 0.98 });
  return script(back, strip, { TopRecordParent, TopRecordItem, Light, MaxCount: SHOWN }).node;
}
