import { handler, type Label, type Part } from '#engine';
import {
  button,
  color,
  column,
  group,
  labelOf,
  lang,
  panel,
  picture,
  row,
  space,
  type Text,
  text,
} from '#kit';
import type { DepositAlert } from '#src/Game/client/logic/ui/RechargeAlert/DepositAlert';

/** The size of a line in the well. */
const LINE = { width: 364, height: 82 };

const sparkles = [
  [-296, 66, 16],
  [-104, 72, 20],
  [-92, -48, 14],
] as const;

/** The panel of both alerts. `rate` stands below the caption of the button where that shows no price. */
export function depositPanel(
  alert: DepositAlert,
  reasons: readonly Part[],
  lines: readonly Part[],
  rate?: Text,
) {
  const other = button('blue', lang('RECHARGE_OTHER'), {
    width: 300,
    height: 76,
    taps: handler(alert, 'onOtherAmountClicked'),
  });
  const add = button('gold', lang('ADD_AC'), {
    width: 336,
    height: 76,
    below: rate,
    taps: handler(alert, 'onAddCashClicked'),
  });
  const well = picture(
    'ui/well',
    { y: 26, width: 692, height: 214 },
    picture('white/glow', { x: -200, width: 290, height: 290, color: color.gold, opacity: 60 }),
    picture('shop/cash5', { x: -200, scale: 1.75 }),
    ...sparkles.map(([x, y, width]) => picture('white/sparkle', { x, y, width, height: width })),
    column({ x: 136, gap: 0 }, ...lines),
  );
  const box = panel(
    'own',
    {
      name: 'AlertPanel',
      y: -14,
      width: 760,
      height: 480,
      title: lang('ADD_AC'),
      close: handler(alert, 'onBackClicked'),
    },
    column({ y: 165, gap: -8 }, ...reasons),
    well,
    row({ y: -156, gap: space.buttons }, other, add),
  );
  return { box, pay: labelOf(add) };
}

export const reason = (content: Text, name: string): Label =>
  text('body', content, { name, width: 660, lines: 1 });

/** A kind of money and how much of it comes. */
export function line(path: string, caption: Text): { row: Part; amount: Label } {
  const amount = text('money', '', {
    x: LINE.width / 2,
    width: 184,
    lines: 1,
    align: 'right',
    size: 38,
    weight: 800,
  });
  // pictures have air round them, coins have none
  const size = path.startsWith('chip/') ? 40 : 54;
  const made = group(
    'Line',
    LINE,
    picture(path, { x: 20 - LINE.width / 2, width: size, height: size }),
    text('row', caption, { x: 52 - LINE.width / 2, width: 124, lines: 1, align: 'left', color: color.soft }),
    amount,
  );
  return { row: made, amount };
}
