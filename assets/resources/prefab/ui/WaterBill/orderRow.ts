import { handler, type Node, script } from '#engine';
import { button, color, column, glyph, group, lang, listRow, picture, roundButton, row, text } from '#kit';
import { WaterBillItem } from '#src/Game/client/logic/ui/WaterBill/WaterBillItem';

const WIDTH = 1118;
const HEIGHT = 152;
/** Where the three columns begin, and where the last one ends. */
const [LEFT, MIDDLE, RIGHT] = [-457, -43, 533];

export function orderRow(): Node {
  const item = new WaterBillItem();
  const kind = picture('records/deposit', { x: -505, y: 30 });
  const title = text('row', '', { maxWidth: 220, weight: 700 });
  const tag = text('caption', '', { maxWidth: 160, color: color.money });
  const order = text('label', '', { maxWidth: 330 });
  const copy = roundButton('blue', 'copy', { width: 44, taps: handler(item, 'onCopyClicked') });
  const small = { x: LEFT, width: 360, lines: 1, align: 'left', size: 20 } as const;
  const ordered = text('label', '', { ...small, y: -24, color: color.soft });
  const paid = text('label', '', { ...small, y: -52, color: color.soft });

  const fact = { width: 340, lines: 1, align: 'left', size: 20 } as const;
  const bank = text('label', '', { ...fact, color: color.soft });
  const holder = text('label', '', { ...fact, color: color.soft });
  const hint = text('label', '', { x: 30, width: 310, lines: 2, align: 'left', size: 20 });
  hint.valign = 'top';
  const hintNode = group(
    'Hint',
    { width: 340, height: hint.node.height, anchorX: 0 },
    glyph('info', 24, { x: 10, y: hint.node.height / 2 - 15, color: color.teal }),
    hint,
  );

  const amount = text('money', '', { x: RIGHT, y: 42, width: 200, lines: 1, align: 'right', size: 32 });
  const status = text('label', '', { maxWidth: 230 });
  const sign = picture('records/success', { width: 32, height: 32 });
  const statusNode = row({ x: RIGHT, y: 3, anchorX: 1, gap: 10, height: 32 }, sign, status);
  const cancel = button('red', lang('WALLET_SEL_IMG_TITLE3'), {
    x: RIGHT - 75,
    y: -41,
    width: 150,
    height: 46,
    taps: handler(item, 'onCancelClicked'),
  });

  const back = listRow(
    'plain',
    { width: WIDTH, height: HEIGHT },
    kind,
    row({ x: LEFT, y: 44, anchorX: 0, gap: 8, height: 36 }, title, tag),
    row({ x: LEFT, y: 10, anchorX: 0, gap: 14, height: 44 }, order, copy),
    ordered,
    paid,
    picture('white/dot', { x: -66, width: 1.6, height: 104, color: color.line, opacity: 110 }),
    column({ x: MIDDLE, y: 60, anchorX: 0, anchorY: 1, gap: -1 }, bank, holder, hintNode),
    amount,
    statusNode,
    cancel,
  );
  return script(back, item, {
    Kind: kind,
    Title: title,
    Tag: tag,
    Order: order,
    OrderTime: ordered,
    SuccessTime: paid,
    Bank: bank,
    Holder: holder,
    HintNode: hintNode,
    Hint: hint,
    Amount: amount,
    StatusNode: statusNode,
    StatusSprite: sign,
    Status: status,
    CancelButton: cancel.node,
  }).node;
}
