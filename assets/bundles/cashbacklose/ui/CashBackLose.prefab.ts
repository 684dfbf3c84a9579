import { type Node, registerClasses } from '#engine';
import {
  button,
  color,
  column,
  glyph,
  group,
  labelOf,
  lang,
  picture,
  popUp,
  roundButton,
  row,
  text,
} from '#kit';
import { CashBackLose } from '#src/Game/client/logic/ui/CashBackLose/CashBackLose';
import { offerPanel } from '../../../resources/prefab/active/offerPanel';

// The lobby adds this component as it opens the page; the component finds the parts of the page by name.
registerClasses({ CashBackLose });

/** The middles of the two halves. */
const LEFT = -214;
const RIGHT = 248;

export default () => {
  const close = roundButton('red', 'close', { name: 'CloseButton', width: 52, key: 'Escape' });
  const panel = offerPanel(
    'green',
    {
      name: 'BrokeActivePanel',
      width: 960,
      height: 560,
      title: lang('CASHBACK_TITLE'),
      close,
      rays: { x: LEFT, y: 130 },
    },
    picture('white/glow', { x: LEFT, y: 136, width: 330, height: 270, color: color.gold, opacity: 120 }),
    picture('props/cashback', { x: LEFT, y: 136, scale: 1.4 }),
    text('body', '', { name: 'desc1', x: LEFT, y: 34, width: 430, lines: 1 }),
    group('Cash', { x: LEFT, y: -32 }, picture('offers/sum', { width: 300, height: 78 }, sum())),
    text('label', lang('CASHBACK_TOMORROW'), { name: 'desc2', x: LEFT, y: -98, width: 430, lines: 1 }),
    ...claims(),
    tiers(),
  );
  return popUp(
    'CashBackLose',
    {},
    panel,
    picture('white/glow', { name: 'light', x: LEFT, active: false, color: color.gold }),
    picture('chip/rupee', { name: 'qian', x: LEFT, active: false, width: 110, height: 119 }),
  );
};

function sum(): Node {
  const number = text('money', '', { name: 'number', size: 48, weight: 800 });
  return row(
    { name: 'Layout', gap: 12, height: 70 },
    picture('chip/rupee', { width: 46, height: 46 }),
    number,
  );
}

/** The button to claim yesterday's cashback; or today's countdown, with a button to refresh the amount. */
function claims(): readonly Node[] {
  const claim = button('gold', lang('REWARD_CLAIM'), {
    name: 'btngreen',
    x: LEFT,
    y: -190,
    width: 300,
    height: 76,
    active: false,
  });
  const wait = button('blue', '', {
    name: 'btngray',
    x: LEFT - 36,
    y: -190,
    width: 270,
    height: 76,
    disabled: true,
  });
  labelOf(wait).node.name = 'timeLabel';
  const again = roundButton('teal', 'refresh', { name: 'genxin', x: LEFT + 146, y: -190, width: 56 });
  return [claim.node, wait.node, again.node];
}

/** What share of a loss comes back, by the size of the loss. */
function tiers(): Node {
  const head = group(
    'Head',
    { width: 380, height: 40 },
    text('label', lang('CASHBACK_LOSS'), { x: -92, width: 170, lines: 1, color: color.soft }),
    text('label', lang('CASHBACK_RATE'), { x: 96, width: 170, lines: 1, color: color.soft }),
  );
  const rows = [1, 2, 3, 4, 5, 6].map((n) =>
    picture(
      'offers/cell',
      { name: `item${n}`, width: 380, height: 58, active: false },
      text('number', '', { name: 'num1', x: -92, width: 170, lines: 1 }),
      glyph('right', 22, { x: 4, color: color.teal }),
      text('money', '', { name: 'num2', x: 96, width: 170, lines: 1, weight: 800 }),
    ),
  );
  return column({ x: RIGHT, y: -10, gap: 8 }, head, ...rows);
}
