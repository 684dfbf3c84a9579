import { handler, InputBlocker, type Node } from '#engine';
import { button, color, group, lang, panel, picture, popUp, row, Turning, text } from '#kit';
import type { TeenPattiUI } from '#src/Game/client/teenpatti/ui/game/TeenPattiUI';

/** An offer over the buttons at the left, for a player whose money runs out. */
export function depositOffer(ui: TeenPattiUI) {
  const AddCashLabel = text('caption', '', {
    x: -74,
    y: 24,
    width: 290,
    lines: 2,
    size: 17,
    color: color.main,
  });
  const AddGoldTime = text('caption', '', { x: -74, y: -32, width: 290, lines: 2, size: 16 });
  const AddCashMoney = text('money', '', { x: 150, y: 30, width: 130, lines: 1 });
  const AddGold = picture(
    'ui/tips',
    { name: 'AddGold', x: -383, y: -196, width: 466, height: 122, active: false },
    AddCashLabel,
    AddGoldTime,
    AddCashMoney,
    button('gold', lang('TP_DEPOSIT'), {
      x: 150,
      y: -24,
      width: 138,
      height: 46,
      taps: handler(ui, 'onAddCash'),
    }),
  ).node;
  AddGold.attach(InputBlocker);
  return { AddGold, AddCashLabel, AddGoldTime, AddCashMoney };
}

/** A deposit is on its way. */
export function depositNote(ui: TeenPattiUI): Node {
  return popUp(
    'RechargeTips',
    { active: false },
    panel(
      'alert',
      { title: lang('TP_DEPOSIT_TITLE') },
      text('body', lang('TP_DEPOSIT_BUSY'), { y: 24, width: 402, lines: 5, size: 22 }),
      button('gold', lang('TP_DEPOSIT_OKAY'), { y: -100, taps: handler(ui, 'onRechargeTipsOkClick') }),
    ),
  );
}

/** Everybody waits for somebody's deposit. */
export function depositWait(ui: TeenPattiUI) {
  const light = picture('ui/arc', { name: 'light', width: 84, height: 84 }).node;
  light.attach(Turning, { round: 3 });
  const RechargeLeft = text('number', '', { name: 'lab_time', weight: 800, color: color.money });
  const RechargeName = text('row', '', { name: 'lab_name', maxWidth: 200, color: color.money });
  const place = { x: 46, y: -32, width: 200, height: 46 };
  const btn_refresh = button('teal', lang('TP_DEPOSIT_UPDATE'), {
    ...place,
    name: 'btn_refresh',
    taps: handler(ui, 'onRefreshRechargeStatusClick'),
  }).node;
  const RefreshLeft = text('button', '', { name: 'lab_time', size: 22 });
  const btn_countdown = picture('ui/button-off', { ...place, name: 'btn_countdown' }, RefreshLeft).node;
  const RechargeOther = row(
    { name: 'layout', x: 46, height: 36, gap: 8 },
    RechargeName,
    text('label', lang('TP_DEPOSIT_OTHER'), { maxWidth: 340, size: 20 }),
  );
  const RechargeOwn = group(
    'Own',
    {},
    text('caption', lang('TP_DEPOSIT_DONE'), { x: 46, y: 26, width: 570, lines: 2, size: 18 }),
    btn_refresh,
    btn_countdown,
  );
  const RechargeCoutdown = picture(
    'ui/tips',
    { name: 'RechargeCoutdown', y: -10, width: 700, height: 130, active: false },
    group('Clock', { x: -288 }, light, RechargeLeft),
    RechargeOther,
    RechargeOwn,
  ).node;
  const parts = { RechargeCoutdown, RechargeOther, RechargeOwn, RechargeName, RechargeLeft };
  return { ...parts, btn_refresh, btn_countdown, RefreshLeft };
}

/** The player's winnings can be taken out. */
export function withdrawalHint(ui: TeenPattiUI): Node {
  return popUp(
    'WithDrawTips',
    { active: false },
    panel(
      'alert',
      { title: lang('PROMPT_NOTICE') },
      text('body', lang('TP_WITHDRAW'), { y: 24, width: 402, lines: 5, size: 22 }),
      button('gold', lang('WB_WITH'), { y: -100, taps: handler(ui, 'onOpenWithDrawClick') }),
    ),
  );
}
