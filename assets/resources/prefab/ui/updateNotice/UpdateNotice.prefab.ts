import { handler, script } from '#engine';
import {
  button,
  closeButton,
  color,
  column,
  labelOf,
  list,
  panel,
  popUp,
  row,
  space,
  text,
  titleBar,
} from '#kit';
import { UpdateNotice } from '#src/Game/Silent/UpdateNotice';

const WIDTH = 640;
const left = { x: -WIDTH / 2, width: WIDTH, align: 'left' } as const;

export default () => {
  const ui = new UpdateNotice();
  const Title = titleBar('', { maxWidth: 680 });
  const CloseButton = closeButton(handler(ui, 'onAnswer', 'close'));
  const Content = text('body', '', { y: 180, width: WIDTH, lines: 1 });
  const sections = list({ width: WIDTH, height: 286, y: 6, gap: 18 });
  const later = button('blue', '', { width: 240, taps: handler(ui, 'onAnswer', 'later') });
  const now = button('gold', '', { width: 240, taps: handler(ui, 'onAnswer', 'yes') });
  const Buttons = row({ gap: space.buttons, y: -188 }, later, now);
  const Item = column(
    { name: 'Item', active: false, gap: 4 },
    text('row', '', { ...left, name: 'Title', color: color.gold }),
    text('body', '', { ...left, name: 'Content', active: false, size: 22 }),
  );
  const AlertPanel = panel('form', { title: Title, close: CloseButton }, Content, sections, Buttons, Item);
  return script(popUp('UpdateNotice', {}, AlertPanel), ui, {
    Title: Title.label,
    Content,
    LblLeft: labelOf(later),
    LblRight: labelOf(now),
    AlertPanel,
    ScrollContent: sections.content,
    Item,
    Buttons,
    LeftButton: later.node,
    RightButton: now.node,
    CloseButton,
  });
};
