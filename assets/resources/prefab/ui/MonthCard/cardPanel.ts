import { handler, script } from '#engine';
import { button, group, labelOf, lang, panel, picture, popUp, row, text, valueLine } from '#kit';
import { CardPanel } from '#src/Game/client/logic/ui/MonthCard/CardPanel';

/** The panel that sells a month card: part of a screen from the start, but hidden until it is shown. */
export function cardPanel(): CardPanel {
  const ui = new CardPanel();
  const pay = { y: -118, width: 240, height: 72 };
  const icon = picture('monthCards/coupon1', { y: 122, scale: 1.1 });
  const cash = fact('ADD_CASH', 50);
  const bonus = fact('ADD_BON', 16);
  const daily = fact('MONTHCARD_DAILY', -18);
  const term = fact('MONTHCARD_RUNS', -52);
  const buy = button('teal', '', { ...pay, taps: handler(ui, 'onBuyClicked') });
  const card = group(
    'Card',
    { width: 320, height: 360 },
    icon,
    cash.row,
    bonus.row,
    daily.row,
    term.row,
    buy,
  );

  const giftIcon = picture('monthCards/coupon1', { y: 110, scale: 1.1 });
  const giftText = text('body', '', { y: -8, width: 290, lines: 3 });
  const gift = button('gold', '', { ...pay, taps: handler(ui, 'onGiftClicked') });
  const giftNode = picture(
    'ui/well',
    { name: 'Gift', width: 330, height: 360 },
    picture('props/gift', { x: 84, y: 74, scale: 0.6 }),
    giftIcon,
    giftText,
    gift,
  ).node;
  const box = panel(
    'own',
    { width: 760, height: 460, title: lang('MONTHCARD_BTN_NAME'), close: handler(ui, 'close') },
    row({ gap: 24 }, card, giftNode),
  );
  const root = popUp('CardPanel', { active: false }, box);
  return script(root, ui, {
    Icon: icon,
    Cash: cash.value,
    Bonus: bonus.value,
    Daily: daily.value,
    Term: term.value,
    Price: labelOf(buy),
    GiftNode: giftNode,
    GiftIcon: giftIcon,
    GiftText: giftText,
    GiftPrice: labelOf(gift),
  });
}

const fact = (caption: string, y: number) => valueLine(lang(caption), { y, width: 280, room: 130 });
