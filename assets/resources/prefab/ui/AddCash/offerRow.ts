import { type Handler, handler, type Label, script } from '#engine';
import { type At, color, group, ink, inked, picture, pressable, row, text } from '#kit';
import { ShopCard } from '#src/Game/client/logic/ui/AddCash/ShopCard';
import { ShopOffer } from '#src/Game/client/logic/ui/AddCash/ShopOffer';
import { ShopOffers } from '#src/Game/client/logic/ui/AddCash/ShopOffers';
import { cardPanel } from '../MonthCard/cardPanel';
import { COLUMNS, WIDTH } from './cells';

const HEIGHT = 178;
const small = { width: WIDTH - 20, lines: 1, size: 18, color: color.main } as const;

export function offerRow(y: number, screen: At): ShopOffers {
  const offers = new ShopOffers();
  const [a, b, c, last] = COLUMNS;
  const cards = [a, b, c].map((x, i) =>
    cardSlot(x, y, `monthCards/coupon${3 - i}`, handler(offers, 'onMonthCardClick', String(i))),
  );
  const slot = offerSlot(last, y, handler(offers, 'onActivityClick'));
  const panel = cardPanel();
  return script(group('Offers', screen, ...cards, slot, panel), offers, {
    Cards: cards,
    Slot: slot,
    Panel: panel,
  });
}

function cardSlot(x: number, y: number, path: string, taps: Handler): ShopCard {
  const mark = picture('records/success', { x: 46, y: 22, width: 36, height: 36 }).node;
  const ticket = group('Ticket', { width: 70, height: 56 }, picture(path, { scale: 0.74 }, mark));
  const term = text('caption', '', { maxWidth: 62, size: 18, color: color.main });
  const cash = text('caption', '', { ...small, y: 3 });
  const bonus = text('caption', '', { ...small, y: -19 });
  const days = text('label', '', { ...small, y: -8, size: 20, color: color.win });
  const price = priceLabel();
  const tag = priceTag(price);
  const back = picture(
    'shop/card',
    { name: 'Card', x, y, width: WIDTH, height: HEIGHT },
    row({ y: 49, gap: 8 }, ticket, term),
    cash,
    bonus,
    days,
    tag,
  );
  pressable(back, taps);
  return script(back, ShopCard, {
    Mark: mark,
    Term: term,
    Cash: cash,
    Bonus: bonus,
    DaysLeft: days,
    Price: price,
    Tag: tag,
  });
}

function offerSlot(x: number, y: number, taps: Handler): ShopOffer {
  const icon = picture('props/gift', { y: 49, scale: 0.7 });
  const cash = text('caption', '', { ...small, y: 3 });
  const bonus = text('caption', '', { ...small, y: -19 });
  const title = text('label', '', { ...small, y: -8, size: 20 });
  const price = priceLabel();
  const back = picture(
    'shop/offer',
    { name: 'Offer', x, y, width: WIDTH, height: HEIGHT },
    picture('white/glow', { y: 49, width: 130, height: 130, color: color.gold, opacity: 70 }),
    icon,
    cash,
    bonus,
    title,
    priceTag(price),
  );
  pressable(back, taps);
  return script(back, ShopOffer, {
    Back: back,
    Icon: icon,
    Cash: cash,
    Bonus: bonus,
    Title: title,
    Price: price,
  });
}

const priceLabel = (): Label =>
  text('label', '', { width: WIDTH - 50, lines: 1, weight: 700, ...inked(ink.teal) });
/** Only looks like a button: a tap anywhere on the cell counts. */
const priceTag = (price: Label) =>
  picture('ui/button-teal', { y: -56, width: WIDTH - 28, height: 38 }, price);
