import { type Handler, script } from '#engine';
import { type At, color, column, glyph, group, picture, pressable, row, text } from '#kit';
import { ShopGear } from '#src/Game/client/logic/ui/AddCash/ShopGear';
import { ShopWay } from '#src/Game/client/logic/ui/AddCash/ShopWay';
import { tick } from '../../Wallet/tick';

/** The middles of the shop's four columns. */
export const COLUMNS = [-479, -281, -83, 115] as const;
export const WIDTH = 186;

const small = { width: WIDTH - 20, lines: 1, size: 18 } as const;

/** A deposit. */
export function gearCell(at: At, taps: Handler): ShopGear {
  const icon = picture('props/treasure', { width: 104, height: 104 });
  const amount = text('money', '', { width: WIDTH - 20, lines: 1, size: 32, weight: 800 });
  const cashBack = text('caption', '', { ...small, color: color.main });
  const bonus = text('caption', '', { ...small, color: color.main });
  const total = text('caption', '', { ...small, size: 20, weight: 700, color: color.money });
  const mark = tick({ x: WIDTH / 2 - 9, y: 107 });
  const back = picture(
    'shop/gear',
    { name: 'Gear', width: WIDTH, height: 228, ...at },
    group('Ground', { y: 64 }, icon),
    group('Amount', { y: -1 }, amount),
    column({ y: -42, gap: -3 }, cashBack, bonus),
    picture('ui/well', { name: 'Total', y: -88, width: WIDTH - 20, height: 35 }, total),
    mark,
  );
  pressable(back, taps);
  return script(back, ShopGear, {
    Back: back,
    Tick: mark,
    Icon: icon,
    Amount: amount,
    CashBack: cashBack,
    Bonus: bonus,
    Total: total,
  });
}

/** A way to pay. */
export function wayCell(at: At, taps: Handler): ShopWay {
  const sign = glyph('scan', 30, { color: color.sign });
  const title = text('label', '', { maxWidth: WIDTH - 66, weight: 700 });
  const mark = tick({ x: WIDTH / 2 - 9, y: 24 });
  const back = picture(
    'shop/way',
    { name: 'Way', width: WIDTH, height: 56, active: false, ...at },
    row({ gap: 10 }, sign, title),
    mark,
  );
  pressable(back, taps);
  return script(back, ShopWay, { Back: back, Tick: mark, Sign: sign, Title: title });
}
