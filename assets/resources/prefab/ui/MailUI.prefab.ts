import { handler, Prefab, script } from '#engine';
import {
  color,
  emptyList,
  frame,
  glyph,
  lang,
  list,
  listRow,
  panel,
  picture,
  popUp,
  pressable,
  redDot,
  rowLooks,
  text,
} from '#kit';
import { MailItem } from '#src/Game/client/logic/ui/mail/MailItem';
import { MailUI } from '#src/Game/client/logic/ui/mail/MailUI';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const WIDTH = 1128;

export default () => {
  const ui = new MailUI();
  const rows = list({ width: WIDTH, height: 540, y: -10 });
  const empty = emptyList(lang('MAIL_NONE'));
  const box = panel('list', { title: lang('MAIL_TITLE'), close: handler(ui, 'onCloseClicked') }, rows, empty);
  return script(popUp('MailUI', {}, box), ui, {
    ListView: rows.node.attach(ListView, { DefaultItem: new Prefab('MailItem', row) }),
    EnptyNode: empty,
  });
};

function row() {
  const item = new MailItem();
  const left = { x: 104 - WIDTH / 2, width: 800, align: 'left' } as const;
  const icon = picture('ui/round-blue', { x: 52 - WIDTH / 2, width: 56, height: 56 }, glyph('mail', 32));
  const dot = redDot({ x: 72 - WIDTH / 2, y: 20 });
  const title = text('row', '', { ...left, y: 17, lines: 1, weight: 700 });
  const detail = text('label', '', { ...left, y: -18, lines: 1, size: 20, weight: 500 });
  title.fit = 'box';
  detail.fit = 'box';
  const date = text('label', '', { x: WIDTH / 2 - 28, width: 140, lines: 1, align: 'right' });
  const back = listRow('plain', { width: WIDTH }, icon, dot, title, detail, date);
  return asRow(
    script(back, item, {
      Back: back,
      Icon: icon,
      RedDot: dot,
      Title: title,
      Detail: detail,
      Date: date,
      ClickButton: pressable(back, handler(item, 'onClicked'), { scale: 0.98 }),
      Back_Frames: [frame(rowLooks.plain), frame(rowLooks.other)],
      Icon_Frames: [frame('ui/round-blue'), frame('ui/round-teal')],
      Font_Colors: [color.mute, color.main],
    }),
  );
}
