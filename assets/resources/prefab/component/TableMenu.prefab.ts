import { handler, script } from '#engine';
import { type Glyph, glyph, group, lang, panel, picture, popUp, pressable, text } from '#kit';
import { ON, TableMenu } from '#src/Game/client/component/pop/TableMenu';

const WIDTH = 320;

const entry = (sign: Glyph, caption: string, y: number) =>
  group(
    'Entry',
    { y, width: 264, height: 76 },
    picture('ui/button-blue-tall', { name: 'Background', width: 264, height: 76, color: ON }),
    glyph(sign, 34, { x: -94, color: ON }),
    text('button', lang(caption), { name: 'Label', x: -62, width: 180, lines: 1, align: 'left', color: ON }),
  );

export default () => {
  const menu = new TableMenu();
  const leave = entry('exit', 'MENU_LT', -140);
  const change = entry('swap', 'MENU_ST', -232);
  pressable(leave, handler(menu, 'onLeaveClicked'));
  const box = panel(
    'own',
    { name: 'Panel', anchorX: 0, anchorY: 1, width: WIDTH, height: 316, plain: true },
    group(
      'Content',
      { x: WIDTH / 2 },
      text('heading', lang('MENU_ME'), { y: -60, width: 264, lines: 1, size: 34 }),
      leave,
      change,
    ),
  );
  return script(popUp('TableMenu', { outside: handler(menu, 'onBackClicked') }, box), menu, {
    Panel: box,
    SwitchButton: pressable(change, handler(menu, 'onSwitchClicked')),
  });
};
