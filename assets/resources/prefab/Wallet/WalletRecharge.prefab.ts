import { handler, type Node, script } from '#engine';
import { color, group, lang, list, pagePanel, popUp, text } from '#kit';
import { numericField } from '#src/Game/client/component/numericField';
import { WalletRecharge } from '#src/Game/client/logic/Wallet/WalletRecharge';
import { sumBoard } from '../ui/AddCash/sumBoard';
import { activityBar } from './activityBar';
import { gearGrid, gearPrefab } from './amountGear';
import activityCard from './WalletActItem.prefab';

/** The middle and the width of the part beside the sum. */
const [MIDDLE, WIDTH] = [-178, 788];

export default (): Node => {
  const page = new WalletRecharge();
  const { board, field, sum } = sumBoard(lang('RECHARGE_CASH_INPUT'), {
    ended: handler(page, 'onCashInputReturn'),
    order: handler(page, 'onAddCashClicked'),
  });
  const gears = gearGrid({ x: MIDDLE, y: 176, width: WIDTH, height: 136 });
  const activity = activityBar(
    { x: MIDDLE, y: 64, width: WIDTH },
    { drop: handler(page, 'onActDeselected'), select: handler(page, 'onActSelectClicked') },
  );
  const card = activityCard(WIDTH);
  const details = list({ x: MIDDLE, y: -103, width: WIDTH, height: 274 }, card);
  const phone = numericField('', { width: 260, height: 48, ended: handler(page, 'onPhoneInputReturn') });
  const phoneNode = group('Phone', { x: MIDDLE - WIDTH / 2 + 130, y: -267 }, phone);
  const hint = text('label', '', {
    x: MIDDLE + WIDTH / 2,
    y: -267,
    width: 500,
    lines: 1,
    align: 'right',
    size: 20,
    color: color.money,
  });
  const close = handler(page, 'onCloseClicked');
  const box = pagePanel(
    { title: lang('ADD_AM'), close },
    gears,
    activity.node,
    details,
    phoneNode,
    hint,
    board,
  );
  return script(popUp('WalletRecharge', {}, box), page, {
    Sum: sum,
    CashInput: field,
    RechargeLayout: gears.content,
    RechargeItem: gearPrefab(),
    PhoneNode: phoneNode,
    PhoneInput: phone,
    VIPTips: hint,
    ...activity.parts,
    ActDetailNode: details.node,
    ActItem: card,
  }).node;
};
