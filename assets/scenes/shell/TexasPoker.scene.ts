import { handler, script } from '#engine';
import { button, labelOf, lang, picture, pill } from '#kit';
import { ShellTexasPlayer } from '#src/Shell/Script/Common/ShellTexasPlayer';
import { ShellTexasPoker } from '#src/Shell/Script/Common/ShellTexasPoker';
import { betTable } from './betTable';

/** What the computer players begin with, by seat. */
const STACKS = ['', '5600', '3500', '4500', '4000'];
/** How far below their seats the cards of this table lie. */
const LOWER = 170;

export default () => {
  const ui = new ShellTexasPoker();
  const fiveCards = [-2, -1, 0, 1, 2].map(
    (i) => picture('shell/place', { name: `Board${i + 3}`, x: 84 * i, y: 4, width: 69, height: 96 }).node,
  );
  const call = button('gold', '', { width: 200, height: 70, taps: handler(ui, 'clickCheck') });
  const raise = button('teal', '', { x: 210, width: 190, taps: handler(ui, 'clickRaise') });
  const { canvas, bound } = betTable(
    ui,
    lang('SHELL_HOLDEM'),
    LOWER,
    (root, shape, common, type) => {
      common.labNum.text = STACKS[type] ?? '';
      const labTip = pill('gold', '', { x: shape.root.x, y: 66 - LOWER, active: false });
      root.add(labTip.node);
      return script(root, ShellTexasPlayer, { ...common, spriteD: shape.dealer, labTip: labTip.label });
    },
    [button('red', lang('SHELL_FOLD'), { x: -210, width: 190, taps: handler(ui, 'clickFold') }), call, raise],
    ...fiveCards,
  );
  return script(canvas, ui, { ...bound, fiveCards, labCall: labelOf(call), labRaise: labelOf(raise) });
};
