import { handler, nodeOf, script } from '#engine';
import { divider, lang, popUp } from '#kit';
import { RechargeAlert } from '#src/Game/client/logic/ui/RechargeAlert/RechargeAlert';
import { depositPanel, line, reason } from './depositPanel';

export default () => {
  const alert = new RechargeAlert();
  const said = reason('', 'Tips_1');
  const why = reason('', 'Tips_2');
  const cash = line('chip/rupee', lang('ADD_CASH'));
  const bonus = line('props/bag', lang('ADD_BON'));
  nodeOf(bonus.row).add(divider({ y: 41, width: 364 }).node);
  const { box, pay } = depositPanel(alert, [said, why], [cash.row, bonus.row]);
  said.node.active = box.active = false;
  return script(popUp('RechargeAlert', { outside: handler(alert, 'onBackClicked') }, box), alert, {
    AlertPanel: box,
    Tips_1: said,
    Tips_2: why,
    Cash: cash.amount,
    Bonus: bonus.amount,
    PayLabel: pay,
  });
};
