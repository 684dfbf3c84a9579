import { handler, type SpriteFrame, script } from '#engine';
import { button, head, lang, pill, segment, segments, text } from '#kit';
import { ShellMyHead } from '#src/Shell/Script/Common/ShellMyHead';
import { ShellTeenpatti } from '#src/Shell/Script/Common/ShellTeenpatti';
import { ShellTWPlayer } from '#src/Shell/Script/Common/ShellTWPlayer';
import { betTable } from './betTable';

/** The built-in pictures by number; there is none of number 0. */
const heads = () =>
  Array.from({ length: 13 }, (_, index) => head(128, {}, Math.max(1, index)).frame as SpriteFrame);

export default () => {
  const ui = new ShellTeenpatti();
  const selfPourScore = text('money', '', { width: 90, lines: 1, size: 30 });
  const SubButton = segment('1x', { name: 'Sub', checked: true, taps: handler(ui, 'clickSeenSub') });
  const AddButton = segment('2x', { name: 'Add', taps: handler(ui, 'clickSeenAdd') });
  const stakes = segments({ x: 150, width: 150, height: 56 }, SubButton, AddButton);
  const See = button('teal', lang('SHELL_SEE'), {
    name: 'See',
    x: 70,
    y: -30,
    width: 150,
    height: 54,
    active: false,
    taps: handler(ui, 'clickSeencard'),
  });
  const { canvas, bound } = betTable(
    ui,
    lang('SHELL_TEENPATTI'),
    0,
    (root, shape, common, type) => {
      const state = pill('clock', 'Blind', { x: shape.root.x, y: 62, active: false });
      root.add(state.node);
      if (type === 0) script(root, ShellMyHead, { myHead: shape.head, myHeads: heads(), Name: shape.name });
      return script(root, ShellTWPlayer, { ...common, nodeState: state.label });
    },
    [
      button('red', lang('SHELL_PACK'), { x: -500, width: 170, taps: handler(ui, 'clickPacked') }),
      button('blue', lang('SHELL_SHOW'), { x: -310, width: 170, taps: handler(ui, 'clickShow') }),
      stakes,
      selfPourScore,
      button('gold', lang('SHELL_CHAAL'), { x: 490, width: 190, height: 76, taps: handler(ui, 'clickPour') }),
    ],
  );
  bound.xCard.parent?.add(See.node);
  selfPourScore.node.x = 300;
  return script(canvas, ui, { ...bound, SeeButton: See.node, SubButton, AddButton, selfPourScore });
};
