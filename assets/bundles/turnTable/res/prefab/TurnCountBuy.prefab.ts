import { handler, type Part, script } from '#engine';
import { type At, button, color, lang, panel, picture, popUp, type Text, text } from '#kit';
import { TurnTableBuy } from '#src/Game/client/logic/ui/TurnTable/TurnTableBuy';

/** How far each half is from the middle of the panel. */
const X = 178;

export default () => {
  const ui = new TurnTableBuy();
  const [bonusValue, canBuycountValue] = [amount(), amount()];
  const buyButton1 = button('teal', '', { y: -108, width: 288, height: 76, taps: handler(ui, 'onBuy', '1') });
  const buyButton10 = button('gold', '', {
    y: -108,
    width: 288,
    height: 76,
    taps: handler(ui, 'onBuy', '10'),
  });
  const box = panel(
    'form',
    { y: -6, title: lang('WHEEL_BUY'), close: handler(ui, 'onClose') },
    balance('props/bag', lang('WHEEL_BONUS'), { x: -X }, 130, bonusValue),
    balance('props/wheel', lang('WHEEL_LEFT_TODAY'), { x: X }, 190, canBuycountValue),
    offer(1, lang('WHEEL_ONE'), { x: -X }, buyButton1),
    offer(10, lang('WHEEL_TEN'), { x: X }, buyButton10),
  );
  return script(popUp('TurnTableBuy', {}, box), ui, {
    bonusValue,
    canBuycountValue,
    buyButton1,
    buyButton10,
  });
};

const amount = () => text('money', '', { x: 148, align: 'right', maxWidth: 110 });

const balance = (path: string, caption: Text, at: At, room: number, value: Part): Part =>
  picture(
    'ui/well',
    { ...at, y: 162, width: 334, height: 72 },
    picture(path, { x: -128, width: 66, height: 66 }),
    text('label', caption, { x: -94, align: 'left', width: room, lines: 1, size: 20, color: color.soft }),
    value,
  );

const offer = (count: 1 | 10, title: Text, at: At, buy: Part): Part =>
  picture(
    `wheel/offer${count}`,
    { ...at, y: -58 },
    picture(`wheel/spin${count}`, { y: 20, scale: 1.25 }),
    text('number', title, { y: 126, size: 32, maxWidth: 300 }),
    buy,
  );
