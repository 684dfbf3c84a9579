import { type Component, type Handler, handler, Prefab, script } from '#engine';
import { button, color, lang, listRow, picture, text } from '#kit';
import { TaskItem } from '#src/Game/client/logic/ui/scripts/TaskItem';

interface RowOptions {
  readonly width: number;
  readonly height: number;
  /** The columns, from the middle of the row. */
  readonly progress: number;
  readonly reward: number;
  readonly side: number;
  /** Without it the tasks bring no experience. */
  readonly exp?: number;
  readonly taps: Handler;
}

export const taskRow = (options: RowOptions): Prefab => new Prefab('TaskItem', () => build(options));

function build({ width, height, progress, reward, side, exp, taps }: RowOptions): Component {
  const item = new TaskItem();
  const left = 24 - width / 2;
  const Desc = text('label', '', { x: left, width: progress - 68 - left, lines: 2, align: 'left' });
  const Progress = text('label', '', { x: progress, size: 21, maxWidth: 118, color: color.teal });
  const Coin = picture('chip/rupee', { x: reward, width: 36, height: 36 }).node;
  const Bag = picture('props/bag', { x: reward, width: 58, height: 58, active: false }).node;
  const Amount = text('money', '', { x: reward + 26, align: 'left', size: 25, maxWidth: 80 });
  const Exp = exp === undefined ? null : text('label', '', { x: exp + 22, align: 'left', maxWidth: 44 });
  const flower = exp === undefined ? [] : [picture('tasks/exp', { x: exp, width: 36, height: 36 })];
  const place = { x: side, width: 140, height: 58, taps: handler(item, 'onClick') };
  const off = { ...place, disabled: true, active: false };
  const Go = button('teal', lang('TASK_GO'), place).node;
  const Claim = button('gold', lang('REWARD_CLAIM'), { ...place, active: false }).node;
  const Received = button('blue', lang('TASK_RECEIVED'), { ...off, size: 21 }).node;
  const Locked = button('blue', '', { ...off, glyph: 'lock' }).node;
  const columns = [Desc, Progress, ...flower, ...(Exp ? [Exp] : []), Coin, Bag, Amount];
  const Back = listRow('plain', { width, height }, ...columns, Go, Claim, Received, Locked);
  return script(Back, item, {
    Back,
    Progress,
    Exp,
    Coin,
    Bag,
    Amount,
    Desc,
    Go,
    Claim,
    Received,
    Locked,
    taps: [taps],
  });
}
