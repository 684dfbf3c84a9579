import { handler, Prefab, script } from '#engine';
import { button, color, group, lang, panel, popUp, row, text, titleBar, versus } from '#kit';
import { CompateAlert } from '#src/Game/client/teenpatti/ui/game/CompateAlert';
import head from '../../component/PlayerHead_tp.prefab';

/** The size of the heads, relative to those at the table. */
const SCALE = 0.92;

export default () => {
  const ui = new CompateAlert();
  const title = titleBar('');
  const Content = text('body', '', { maxWidth: 330 });
  const Time = text('body', '', { weight: 700, color: color.money });
  const LeftHeadParent = group('Asker', { x: -132, y: 58, scale: SCALE });
  const RightHeadParent = group('Asked', { x: 132, y: 58, scale: SCALE });
  const answer = { width: 194, y: -115 };
  const Panel = panel(
    'own',
    { width: 500, height: 366, title },
    versus({ y: 68, scale: 0.72 }),
    LeftHeadParent,
    RightHeadParent,
    row({ y: -37, gap: 10 }, Content, Time),
    button('blue', lang('TP_BTN_REJECT'), { ...answer, x: -112, taps: handler(ui, 'onCancelClicked') }),
    button('gold', lang('TP_BTN_ACCEPT'), { ...answer, x: 112, taps: handler(ui, 'onAcceptClicked') }),
  );
  return script(popUp('CompareAlert', {}, Panel), ui, {
    Panel,
    Title: title.label,
    Content,
    Time,
    LeftHeadParent,
    RightHeadParent,
    PlayerHead: new Prefab('PlayerHead_tp', head),
  });
};
