import { type Handler, script } from '#engine';
import { button, color, divider, lang, picture, type Text, text, valueLine } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { ShopSum } from '#src/Game/client/logic/ui/AddCash/ShopSum';
import { goldRate } from '../../goldRate';

const WIDTH = 292;

interface Reactions {
  /** The player begins to type an amount. */
  readonly taps?: Handler;
  /** An amount has been typed. */
  readonly ended: Handler;
  readonly order: Handler;
}

/** The field for an amount, what the order brings, and the button to place it. */
export function sumBoard(hint: Text, { order, ...typing }: Reactions) {
  const field = numericField(hint, {
    y: 191,
    width: WIDTH,
    height: 60,
    leftSide: true,
    ...typing,
  });
  const line = (caption: string, y: number, ink?: number) =>
    valueLine(lang(caption), { y, width: WIDTH, room: 160, ...(ink !== undefined && { ink }) });
  const cash = line('ADD_CASH', 105);
  const cashBack = line('WALLET_CASHBACK', 63, color.win);
  const bonus = line('ADD_BON', 21, color.win);
  const total = text('money', '', { y: -100, width: WIDTH, lines: 1, size: 56, weight: 800 });
  const orderButton = button('gold', lang('DT_AC'), {
    glyph: 'plus',
    y: -207,
    width: WIDTH,
    height: 76,
    taps: order,
  });
  const board = picture(
    'ui/well',
    { name: 'Sum', x: 402, y: -21, width: 340, height: 538 },
    text('label', lang('RECHARGE_OTHER'), {
      x: -WIDTH / 2,
      y: 239,
      width: WIDTH,
      lines: 1,
      align: 'left',
      size: 20,
    }),
    field,
    divider({ y: 137, width: WIDTH }),
    cash.row,
    cashBack.row,
    bonus.row,
    picture('shop/dashes', { y: -15 }),
    text('label', lang('ADD_TG'), { y: -49, width: WIDTH, lines: 1 }),
    total,
    text('caption', goldRate() ?? '', { y: -151 }),
    orderButton,
  );
  const sum = script(board, ShopSum, {
    Cash: cash.value,
    CashBack: cashBack.value,
    Bonus: bonus.value,
    Total: total,
    OrderButton: orderButton,
  });
  return { field, sum, board };
}
