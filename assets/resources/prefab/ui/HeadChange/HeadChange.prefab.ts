import { handler, Prefab, script } from '#engine';
import {
  button,
  color,
  frame,
  glyph,
  grid,
  group,
  head,
  lang,
  list,
  panel,
  picture,
  pill,
  popUp,
  pressable,
} from '#kit';
import { HeadChange } from '#src/Game/client/logic/ui/UserInfo/HeadChange';
import { HeadChangeItem } from '#src/Game/client/logic/ui/UserInfo/HeadChangeItem';

const CELL = 164;
const LIST = { width: 4 * CELL + 3 * 12, height: 430 };

export default () => {
  const picker = new HeadChange();
  const cells = grid({ width: LIST.width });
  const heads = list({ ...LIST, x: 150, y: -10 }, cells);
  const chosen = group('NowHeadChoose', { x: -366, y: 66, scale: 1.3 });
  const box = panel(
    'own',
    { width: 1068, height: 540, title: lang('HEAD_TITLE'), close: handler(picker, 'onCloseClicked') },
    chosen,
    button('gold', lang('HEAD_SAVE'), { x: -366, y: -140, taps: handler(picker, 'onClickeSave') }),
    heads,
  );
  return script(popUp('HeadChange', {}, box), picker, {
    HeadScrollView: heads,
    itemLay: cells,
    NowHeadChoose: chosen,
    Item: new Prefab('HeadChangeItem', cell),
  });
};

function cell() {
  const item = new HeadChangeItem();
  const shadow = picture('ui/well', { name: 'ShadowBackground', width: CELL, height: CELL });
  const shown = head(136);
  const using = pill('dark', lang('HEAD_USING'), { y: -60, maxWidth: CELL - 8 });
  const tick = group(
    'Choose',
    {},
    picture('ui/rim', { width: CELL, height: CELL }),
    picture(
      'ui/round-gold',
      { x: 58, y: 58, width: 36, height: 36 },
      glyph('check', 22, { color: color.onGold }),
    ),
  );
  const root = group('HeadChangeItem', { width: CELL, height: CELL }, shadow, shown, using, tick);
  pressable(root, handler(item, 'onClickChoose'));
  return script(root, item, {
    Head: shown,
    ShadowBackground: shadow.node,
    Choose: tick,
    Using: using.node,
    Heads_Background: Array.from({ length: 12 }, (_, i) => frame(`Texture/Head/head_portrait${i + 1}`)),
  });
}
