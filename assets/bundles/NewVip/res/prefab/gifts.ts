import { handler, Prefab, script } from '#engine';
import { color, glyph, list, listRow, picture, pressable, row, text } from '#kit';
import { VipGift } from '#src/Game/client/logic/ui/NewVip/VipGift';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const WIDTH = 347;

export const gifts = (): ListView =>
  list({ y: -19, width: WIDTH, height: 214 }).node.attach(ListView, {
    DefaultItem: new Prefab('VipGift', gift),
  });

function gift() {
  const ui = new VipGift();
  const Picture = picture('vip/gift2', { x: -134, width: 66, height: 66 });
  const Name = text('label', '', { x: -97, width: 122, lines: 1, align: 'left' });
  const Value = text('label', '', { size: 20, maxWidth: 124, weight: 700, color: color.money });
  const Lock = glyph('lock', 24, { color: color.soft }).node;
  const Taken = picture('ui/check-on', { width: 28, height: 28 }).node;
  const end = row({ x: 157, anchorX: 1, gap: 8, height: 30 }, Lock, Taken, Value);
  const back = listRow('other', { width: WIDTH, height: 64 }, Picture, Name, end);
  pressable(back, handler(ui, 'onClicked'), {});
  return asRow(script(back, ui, { Picture, Name, Value, Lock, Taken }));
}
