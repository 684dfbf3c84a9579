import { handler, type Node, script } from '#engine';
import { button, color, group, lang, list, pagePanel, picture, popUp, roundButton, text } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { WalletRecharge } from '#src/Game/client/logic/Wallet/WalletRecharge';
import { sumBoard } from '../ui/AddCash/sumBoard';
import { gearGrid, gearPrefab } from './amountGear';
import activityCard from './WalletActItem.prefab';

/** The part beside the sum. */
const [MIDDLE, WIDTH] = [-178, 788];

export default (): Node => {
  const page = new WalletRecharge();
  const { board, field, sum } = sumBoard(lang('RECHARGE_CASH_INPUT'), {
    ended: handler(page, 'onCashInputReturn'),
    order: handler(page, 'onAddCashClicked'),
  });
  const gears = gearGrid({ x: MIDDLE, y: 176, width: WIDTH, height: 136 });
  const activity = activityPart(page);
  const phone = numericField('', { width: 260, height: 52, ended: handler(page, 'onPhoneInputReturn') });
  const phoneNode = group('Phone', { x: MIDDLE - WIDTH / 2 + 130, y: -264 }, phone);
  const hint = text('label', '', { x: 90, y: -264, width: 500, lines: 2, size: 20, color: color.money });
  const close = handler(page, 'onCloseClicked');
  const box = pagePanel({ title: lang('ADD_AM'), close }, gears, activity.node, phoneNode, hint, board);
  return script(popUp('WalletRecharge', {}, box), page, {
    Sum: sum,
    CashInput: field,
    RechargeLayout: gears.content,
    RechargeItem: gearPrefab(),
    PhoneNode: phoneNode,
    PhoneInput: phone,
    VIPTips: hint,
    ...activity.parts,
  }).node;
};

/** The activity for which the deposit counts, and the way to others. */
function activityPart(page: WalletRecharge) {
  const bar = { width: WIDTH - 180, height: 56 };
  const name = text('row', '', { x: 20 - bar.width / 2, width: bar.width - 90, lines: 1, align: 'left' });
  const drop = roundButton('blue', 'close', {
    x: bar.width / 2 - 32,
    width: 40,
    taps: handler(page, 'onActDeselected'),
  });
  const chosen = picture('ui/field', { ...bar, active: false }, name, drop);
  const none = picture(
    'ui/field',
    bar,
    text('body', lang('WALLET_NO_ACTIVITY'), { width: bar.width - 40, lines: 1, color: color.hint }),
  );
  const ActItem = activityCard();
  const details = list({ y: -164, width: 620, height: 252 }, ActItem);
  const node = group(
    'Activity',
    { x: MIDDLE, y: 64 },
    group('Bar', { x: -90 }, none, chosen),
    button('blue', lang('WALLET_BTN_SELECT'), {
      x: WIDTH / 2 - 80,
      width: 160,
      height: 54,
      taps: handler(page, 'onActSelectClicked'),
    }),
    details,
  );
  return {
    node,
    parts: {
      Enpty: none.node,
      ActSelectItem: chosen.node,
      ActSelectItemName: name,
      ActDetailNode: details.node,
      ActItem,
    },
  };
}
