import { Layout, type Node, Prefab, type ScrollView, script } from '#engine';
import { type ListOptions, list, picture, pressable, text } from '#kit';
import { WithdrawGear } from '#src/Game/client/logic/Wallet/WithdrawGear';
import { tick } from './tick';

/** How far the tick on the chosen amount sticks out. */
const MARK = 12;

/** A grid with as many amounts in a row as fit; `showGears` fills it. */
export function gearGrid({ x = 0, y = 0, width, height }: ListOptions): ScrollView {
  const place = { x: x + MARK / 2, y: y + MARK / 2, width: width + MARK, height: height + MARK };
  const made = list({ ...place, gap: 12 });
  const grid = made.content.get(Layout);
  if (grid) Object.assign(grid, { direction: 'grid', padding: { top: MARK } });
  return made;
}
export const gearPrefab = () => new Prefab('Gear', amountGear);

function amountGear(): Node {
  const number = text('number', '', { width: 150, lines: 1, weight: 800 });
  const mark = tick({ x: 84, y: 24 });
  const back = picture('withdraw/gear', { name: 'ToggleNode', width: 178, height: 58 }, number, mark);
  return script(back, WithdrawGear, { Back: back, Tick: mark, CashNum: number, Tap: pressable(back) }).node;
}
