import { handler, type Label, type Node, script } from '#engine';
import { button, color, group, ink, inked, lang, picture, popUp, row, type Text, text, titleBar } from '#kit';
import { NewPlayerGiftLayer } from '#src/Game/client/logic/ui/NewPlayerGift/NewPlayerGiftLayer';
import { offerPanel } from '../../active/offerPanel';
import { sparkles } from '../../active/sparkles';
import { openBox } from './box';
import { day } from './day';

const FOOT = { y: -268, height: 86 };

export default () => {
  const ui = new NewPlayerGiftLayer();
  const Gift = openBox();
  const total = sum(lang('ADD_TG'), -361);
  const time = sum(lang('OFFER_EXPIRES'), 361);
  const Days = [1, 2, 3, 4, 5, 6, 7].map((number) => day(ui, number));
  const buy = buyButton(ui);
  const claim = { ...FOOT, width: 420, taps: handler(ui, 'onReceivePlayerGiftClick') };
  const ClaimButton = button('gold', lang('REWARD_CLAIM'), { ...claim, active: false }).node;
  const TomorrowButton = state(lang('GIFT_TOMORROW'));
  const DoneButton = state(lang('GIFT_DONE'));

  const box = offerPanel('blue', {
    name: 'node_panel',
    y: -74,
    width: 1000,
    height: 516,
    rays: { x: 0, y: 92 },
    close: handler(ui, 'onCloseClick'),
  });
  const root = popUp(
    'NewPlayerGift',
    {},
    box,
    total.node,
    time.node,
    Gift,
    sparkles(
      [-110, 316, 14],
      [112, 330, 12],
      [152, 276, 20],
      [-152, 262, 16],
      [-170, 164, 11],
      [182, 188, 12],
    ),
    titleBar(lang('GIFT_TITLE'), { y: 18, maxWidth: 620 }),
    group('Days', {}, ...Days),
    legend('chip/rupee', lang('ADD_CASH'), -252),
    legend('props/bag', lang('ADD_BON'), -286),
    text('label', lang('GIFT_PAID_OUT'), {
      x: 370,
      y: -269,
      width: 204,
      lines: 3,
      size: 20,
      color: 0xe6f1ff,
    }),
    buy.node,
    ClaimButton,
    TomorrowButton,
    DoneButton,
  );
  return script(root, ui, {
    Gift,
    Total: total.amount,
    Time: time.amount,
    TimeNode: time.node,
    Days,
    BuyButton: buy.node,
    ...buy.parts,
    ClaimButton,
    TomorrowButton,
    DoneButton,
  });
};

/** A large number under its heading. */
function sum(title: Text, x: number): { node: Node; amount: Label } {
  const amount = text('money', '', { width: 164, lines: 1, size: 52, weight: 800 });
  const heading = text('label', title, {
    y: 59,
    width: 206,
    lines: 1,
    size: 24,
    shadow: { color: color.night, x: 0, y: -2 },
  });
  return {
    node: group('Sum', { x, y: 85 }, heading, picture('offers/sum', { width: 206, height: 78 }, amount)),
    amount,
  };
}

function buyButton(ui: NewPlayerGiftLayer) {
  const Value = text('number', '', { size: 28, color: 0x8a4a0a });
  const ValueBar = picture('white/pill', { height: 3, color: 0xc9184f }).node;
  Value.node.add(ValueBar);
  const Price = text('number', '', { size: 36, weight: 800, maxWidth: 330, ...inked(ink.gold) });
  const whole = button('gold', '', { ...FOOT, width: 500, taps: handler(ui, 'onBuyNewPlayerGiftClick') });
  whole.node.add(row({ gap: 24, y: 2 }, Value, Price));
  return { node: whole.node, parts: { Value, ValueBar, Price } };
}

/** Stands in place of the claim when there is nothing to claim today. */
const state = (caption: Text): Node =>
  button('blue', caption, { ...FOOT, width: 420, disabled: true, active: false }).node;

const legend = (path: string, caption: Text, y: number) =>
  group(
    'Legend',
    { x: -434, y },
    picture(path, { width: 28, height: 28 }),
    text('label', caption, { x: 22, width: 110, lines: 1, align: 'left', size: 20 }),
  );
