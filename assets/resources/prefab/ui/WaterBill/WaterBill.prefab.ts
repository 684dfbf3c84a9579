import { handler, type Node, Prefab, script } from '#engine';
import { emptyList, lang, list, panel, popUp, roundButton, waitingEye } from '#kit';
import { WaterBill } from '#src/Game/client/logic/ui/WaterBill/WaterBill';
import { orderRow } from './orderRow';

export default (): Node => {
  const bill = new WaterBill();
  const rows = list({ x: -13, y: -18, width: 1118, height: 548, gap: 12 });
  const empty = emptyList(lang('BILL_NONE'), { active: false });
  const waiting = waitingEye();
  const next = roundButton('gold', 'down', {
    y: -304,
    active: false,
    taps: handler(bill, 'onNextPageClick'),
  });
  const box = panel(
    'list',
    { title: lang('BILL_TITLE'), close: handler(bill, 'onCloseClick') },
    rows,
    empty,
    waiting,
    next,
  );
  return script(popUp('WaterBill', {}, box), bill, {
    List: rows,
    Row: new Prefab('Order', orderRow),
    Waiting: waiting,
    Empty: empty,
    Next: next.node,
  }).node;
};
