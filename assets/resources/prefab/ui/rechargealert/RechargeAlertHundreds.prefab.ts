import { script } from '#engine';
import { lang, popUp } from '#kit';
import { RechargeAlertHundreds } from '#src/Game/client/logic/ui/RechargeAlert/RechargeAlertHundreds';
import { goldRate } from '../../goldRate';
import { depositPanel, line, reason } from './depositPanel';

export default () => {
  const alert = new RechargeAlertHundreds();
  const play = reason(lang('RECHARGE_ALERT_TIP_3'), 'Tips_1');
  const chip = reason(lang('RECHARGE_ALERT_CHIP'), 'Tips_2');
  const cash = line('chip/rupee', lang('ADD_CASH'));
  const { box } = depositPanel(alert, [play, chip], [cash.row], goldRate());
  return script(popUp('RechargeAlertHundreds', {}, box), alert, {
    AlertPanel: box,
    Tips_1: play.node,
    Tips_2: chip.node,
    Cash: cash.amount,
  });
};
