import {
  ArmatureDisplay,
  handler,
  type Label,
  type Node,
  SkeletonPlayer,
  script,
  type Timelines,
} from '#engine';
import { button, color, group, labelOf, lang, picture, pill, richText, type Text, text } from '#kit';
import { redDotBadge } from '#src/Game/client/component/redDotBadge';
import { MonthCardItem } from '#src/Game/client/logic/ui/MonthCard/MonthCardItem';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const SIZE = { width: 1140, height: 146 };
/** Where the buttons stand. */
const END = 430;

const tickets = ['monthCards/coupon1', 'monthCards/coupon2', 'monthCards/coupon3'];
const swaying: Timelines = {
  coupons_received: { length: 1, tracks: {} },
  coupons_not_received: {
    length: 1.6,
    tracks: {
      ticket: { angle: { 0: 0, 0.1: -7, 0.2: 7, 0.3: -5, 0.4: 5, 0.5: 0 }, y: { 0: 0, 0.25: 6, 0.5: 0 } },
    },
  },
};
const pressing: Timelines = {
  shine: { length: 0.5, tracks: { '.': { scale: { 0: 1, 0.2: [1.06, 'sineOut'], 0.5: [1, 'sineIn'] } } } },
};

export default () => {
  const ui = new MonthCardItem();
  const Back = picture('monthCards/row1', SIZE);
  const Title = picture(tickets[0] ?? '', { name: 'ticket', scale: 1.15 });
  const icon = group('Icon', { x: -488 }, Title);
  const NewIcon = pill('red', lang('MONTHCARD_NEW'), { x: -540, y: 56, active: false }).node;
  const sale = saleSide(ui);
  const own = ownSide(ui);
  const Decorations = [spot(-548, 34), spot(-470, -52)];
  const root = group('MonthCardItem', SIZE, Back, icon, NewIcon, ...Decorations, sale.node, own.node);
  return asRow(
    script(root, ui, {
      Back,
      Title,
      NewIcon,
      Tinted: [...sale.captions, ...own.captions],
      Badge: own.badge,
      SaleNode: sale.node,
      ...sale.parts,
      OwnNode: own.node,
      ...own.parts,
      Icon: icon.attach(ArmatureDisplay, { animations: swaying }),
      Decorations,
      Backs: ['monthCards/row1', 'monthCards/row2', 'monthCards/row3'],
      Titles: tickets,
      Colors: [0xc6f5ec, 0xffd3df, 0xffe6bd],
      Pictures: tickets,
    }),
  );
};

const spot = (x: number, y: number): Node => group('Decoration', { x, y, width: 100, height: 20 });

function fact(
  path: string,
  caption: Text,
  x: number,
  room = 180,
): { node: Node; name: Label; amount: Label } {
  const amount = text('money', '', {
    x: -18,
    y: -18,
    width: 130,
    lines: 1,
    align: 'left',
    size: 36,
    weight: 800,
  });
  const name = text('label', caption, { x: -56, y: 30, width: room, lines: 1, align: 'left', size: 20 });
  const size = path === 'chip/rupee' ? 34 : 54;
  const sign = picture(path, { x: -40, y: -16, width: size, height: size });
  return { node: group('Fact', { x }, sign, name, amount), name, amount };
}

function saleSide(ui: MonthCardItem) {
  const cash = fact('chip/rupee', lang('ADD_CASH'), -330);
  const bonus = fact('props/bag', lang('ADD_BON'), -140);
  const daily = fact('props/calendar', '', 50, 300);
  const buy = button('gold', '', {
    x: END,
    width: 230,
    height: 76,
    taps: handler(ui, 'onBuyClicked'),
  });
  return {
    node: group('Sale', {}, cash.node, bonus.node, daily.node, buy),
    captions: [cash, bonus, daily].map(({ name }) => name.node),
    parts: {
      Cash: cash.amount,
      Bonus: bonus.amount,
      Daily: daily.amount,
      Term: daily.name,
      Price: labelOf(buy),
      BuyButton: buy.node.attach(SkeletonPlayer, { animations: pressing }),
    },
  };
}

function ownSide(ui: MonthCardItem) {
  const daily = fact('props/calendar', lang('MONTHCARD_DAILY'), -330);
  const Days = richText('label', '', { x: -170, width: 300, lines: 2, align: 'left', color: color.main });
  const renew = button('teal', lang('MONTHCARD_RENEW'), {
    x: 214,
    width: 164,
    height: 62,
    taps: handler(ui, 'onRenewClicked'),
  });
  const collect = button('gold', lang('REWARD_COLLECT'), {
    x: END,
    width: 230,
    height: 76,
    taps: handler(ui, 'onRewardClicked'),
  });
  const badge = redDotBadge([], { x: END + 106, y: 34 });
  const done = text('label', lang('REWARD_CLAIMED'), { x: 22, maxWidth: 150, align: 'left' });
  const Collected = group(
    'Collected',
    { x: END - 50 },
    picture('ui/check-on', { x: -12, width: 38, height: 38 }),
    done,
  );
  return {
    node: group('Own', { active: false }, daily.node, Days, renew, collect, Collected, badge),
    captions: [daily.name.node],
    badge,
    parts: { OwnDaily: daily.amount, Days, RenewButton: renew.node, CollectButton: collect.node, Collected },
  };
}
