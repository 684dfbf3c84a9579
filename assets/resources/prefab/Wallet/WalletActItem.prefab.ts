import { handler, Layout, script } from '#engine';
import { button, color, column, glyph, grid, group, lang, picture, pressable, row, text } from '#kit';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { WalletActItem } from '#src/Game/client/logic/Wallet/WalletActItem';

const WIDTH = 620;
const SIDE = 22;
const GAP = 24;
/** The share of the details' width that the table takes. */
const SHARE = 0.56;

/** A recharge activity, on a card that grows when its details open. */
export default (width = WIDTH): WalletActItem => {
  const item = new WalletActItem();
  const inner = width - 2 * SIDE;
  const left = { x: -inner / 2, align: 'left' } as const;
  const name = text('row', '', { ...left, y: 30, width: 360, lines: 1, weight: 700 });
  const discount = text('label', '', { ...left, y: 0, width: 360, lines: 1, color: color.win });
  const time = text('caption', '', { ...left, y: -28, width: 360, lines: 1 });
  const join = button('gold', lang('ACTIVITY_JOIN_NOW'), {
    y: 20,
    width: 190,
    height: 54,
    taps: handler(item, 'onJoinBtnClicked'),
  });
  const dot = redDotBadge([], { x: 92, y: 39 });
  const more = text('label', lang('WALLER_ITEM_MORE'), { maxWidth: 150, size: 20, color: color.teal });
  const arrow = glyph('down', 18, { color: color.teal });
  const details = pressable(
    group('Details', { y: -30, width: 190, height: 36 }, row({ gap: 8 }, more, arrow)),
    handler(item, 'onDetailBtnClicked'),
  );
  const buttons = group('Buttons', { x: inner / 2 - 95 }, join, details, dot);

  const tableWidth = Math.round(inner * SHARE);
  const table = group('Table', { width: tableWidth, anchorX: 0, anchorY: 1 });
  const room = inner - tableWidth - GAP;
  const line = { x: -room / 2, width: room, size: 19, align: 'left' } as const;
  const words = text('label', '', { ...line, color: color.soft });
  const terms = text('label', '', { ...line, color: color.white });
  const rules = column({ width: room, gap: 10 }, words, terms);
  const detail = grid({ width: inner, gap: GAP, active: false }, table, rules);

  const head = group('Head', { width, height: 94 }, name, discount, time, buttons);
  const back = picture('ui/row-0', { name: 'Activity', width }, head, detail);
  back.node.attach(Layout, { direction: 'vertical', spacingY: 2, padding: { top: 8, bottom: 14 } });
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
    TableParent: table,
    BonusDetail: words,
    Explain: terms,
  });
};
