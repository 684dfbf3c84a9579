import { handler, Layout, script } from '#engine';
import { button, color, column, glyph, group, lang, picture, pressable, row, text } from '#kit';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { WalletActItem } from '#src/Game/client/logic/Wallet/WalletActItem';

const WIDTH = 620;
const INNER = 576;

/** The card grows with its details. */
export default (): WalletActItem => {
  const item = new WalletActItem();
  const left = { x: -INNER / 2, align: 'left' } as const;
  const name = text('row', '', { ...left, y: 30, width: 360, lines: 1, weight: 700 });
  const discount = text('label', '', { ...left, y: 0, width: 360, lines: 1, color: color.win });
  const time = text('caption', '', { ...left, y: -28, width: 360, lines: 1 });
  const join = button('gold', lang('ACTIVITY_JOIN_NOW'), {
    y: 20,
    width: 190,
    height: 54,
    taps: handler(item, 'onJoinBtnClicked'),
  });
  const dot = redDotBadge([], { x: 92, y: 46 });
  const more = text('label', lang('WALLER_ITEM_MORE'), { maxWidth: 150, size: 20, color: color.teal });
  const arrow = glyph('down', 18, { color: color.teal });
  const details = pressable(
    group('Details', { y: -30, width: 190, height: 36 }, row({ gap: 8 }, more, arrow)),
    handler(item, 'onDetailBtnClicked'),
  );
  const buttons = group('Buttons', { x: INNER / 2 - 95 }, join, details, dot);

  const offer = text('row', '', { width: INNER, lines: 1, color: color.money });
  const table = group('Table', { x: -INNER / 2, width: INNER, anchorX: 0, anchorY: 1 });
  const words = text('label', '', { ...left, width: INNER, size: 19, color: color.soft });
  const terms = text('label', '', { ...left, width: INNER, size: 19, color: color.white });
  const detail = column({ gap: 10, active: false }, offer, table, words, terms);

  const head = group('Head', { width: WIDTH, height: 96 }, name, discount, time, buttons);
  const back = picture('ui/row-0', { name: 'Activity', width: WIDTH }, head, detail);
  back.node.attach(Layout, { direction: 'vertical', spacingY: 4, padding: { top: 12, bottom: 16 } });
  return script(back, item, {
    ActName: name,
    Discount: discount,
    Time: time,
    RedDot: dot,
    Buttons: buttons,
    JoinButton: join,
    DetailButton: details,
    DetailTitle: more,
    DetailArrow: arrow.node,
    Detail: detail,
    DetailDiscount: offer,
    TableParent: table,
    BonusDetail: words,
    Explain: terms,
  });
};
