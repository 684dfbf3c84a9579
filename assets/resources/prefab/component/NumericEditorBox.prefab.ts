import { Button, handler, script } from '#engine';
import { type ButtonKind, button, everywhere, fieldShape, type Glyph, group, picture, popUp } from '#kit';
import { NumericEditorBox } from '#src/Game/client/component/pop/NumericEditorBox';

const WIDTH = 372;
const KEY = { width: 100, height: 88, gap: 12 };
const ROWS = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['Delete', '0', 'OK'],
];
const KINDS: Record<string, ButtonKind> = { Delete: 'red', OK: 'gold' };
/** Keys that have another name on a computer's keyboard. */
const NAMES: Record<string, string> = { Delete: 'Backspace', OK: 'Enter' };
const GLYPHS: Record<string, Glyph> = { Delete: 'backspace', OK: 'check' };

export default () => {
  const keypad = new NumericEditorBox();
  const taps = (key: string) => handler(keypad, 'onClick', key);
  const keys: Button[] = ROWS.flatMap((row, down) =>
    row.map((key, across) => {
      const sign = GLYPHS[key];
      return button(KINDS[key] ?? 'blue', sign ? '' : key, {
        name: `Button_${key}`,
        x: (across - 1) * (KEY.width + KEY.gap),
        y: 96 - down * (KEY.height + KEY.gap),
        width: KEY.width,
        height: KEY.height,
        taps: taps(key),
        key: NAMES[key] ?? key,
        ...(sign && { glyph: sign }),
      });
    }),
  );
  const entry = fieldShape('', { y: 210, width: 324, height: 64 });
  const editor = picture(
    'ui/panel-plain',
    { name: 'EDITOR', anchorX: 0, width: WIDTH, height: 560 },
    group('Keys', { x: WIDTH / 2 }, entry.node, ...keys),
  );
  const panel = popUp(
    'PANEL',
    { active: false, clear: true, outside: handler(keypad, 'onBesideClicked') },
    editor,
  );
  const shield = group('Shield', { ...everywhere(), active: false });
  shield.attach(Button, { clicks: [handler(keypad, 'onShieldClicked')], isNotPlaySound: true });
  return script(group('NumericEditorBox', everywhere(), shield, panel), keypad, {
    PANEL: panel,
    Shield: shield,
    EDITOR: editor.node,
    TEXT_LABEL: entry.label,
    PLACEHOLDER_LABEL: entry.placeholder,
  });
};
