import { handler } from '#engine';
import { button, chooser, color, everywhere, group, lang, panel, picture, pressable, text } from '#kit';
import type { WalletRecent } from '#src/Game/client/logic/Wallet/WalletRecent';

/** By name: the text, and the code that the service has for the kind. */
const kinds = {
  All: ['TDA_ALL', '0'],
  Won: ['RECENT_FILTER_WON', '1'],
  Lost: ['END_LOST', '2'],
  MoneyAdd: ['RECENT_PAYMENT', '3'],
  Withdraw: ['RECENT_FILTER_WITHDRAW', '4'],
  Bonus: ['DE_BONUS', '7'],
  Signin: ['QIANDAO_BTN', '9'],
  Refer: ['REFER_EARN', '10'],
  MonthCard: ['MONTHCARD_BTN_NAME', '11'],
} as const;

/** What the player looks for: a kind of transaction, and the days. */
export function recordFilters(page: WalletRecent) {
  const kind = chooser('', handler(page, 'onSelectTypeClicked'), { x: -441, width: 260 });
  const from = chooser('', handler(page, 'onSelectDateClicked', '0'), {
    x: -118,
    width: 214,
    glyph: 'calendar',
  });
  const to = chooser('', handler(page, 'onSelectDateClicked', '1'), {
    x: 172,
    width: 214,
    glyph: 'calendar',
  });
  const before = { width: 90, lines: 1, align: 'right', size: 20, color: color.soft } as const;
  const node = group(
    'Filters',
    { y: 226 },
    kind.box,
    text('label', lang('RECORDS_FROM'), { x: -235, ...before, width: 70 }),
    from.box,
    text('label', lang('RECORDS_UNTIL'), { x: 53, ...before, width: 58 }),
    to.box,
    button('gold', lang('RECORDS_SEARCH'), {
      x: 442,
      width: 216,
      height: 54,
      taps: handler(page, 'onSearchClicked'),
    }),
  );
  return { node, labels: { Label_Type: kind.label, Label_DateFrom: from.label, Label_DateTo: to.label } };
}

const OPTION = { width: 244, height: 46 };
const DROP = { width: OPTION.width + 24, height: Object.keys(kinds).length * OPTION.height + 24 };

/** All kinds, below the field that shows the chosen one; a tap beside them closes it. */
export function kindList(page: WalletRecent) {
  const top = (DROP.height - OPTION.height) / 2 - 12;
  const options = Object.entries(kinds).map(([name, [id, code]], index) => {
    const label = text('row', lang(id), { width: OPTION.width - 28, lines: 1, align: 'left', size: 23 });
    label.node.x = 14 - OPTION.width / 2;
    const option = group(name, { y: top - index * OPTION.height, ...OPTION }, label);
    return pressable(option, handler(page, 'onTypeOptionsSelected', code));
  });
  const chosen = picture('white/round', { ...OPTION, color: color.teal, opacity: 70 });
  const Node_TypeFilter = group('Kinds', {}, ...options);
  const box = panel(
    'own',
    { x: -441, y: 190 - DROP.height / 2, ...DROP, plain: true },
    chosen,
    Node_TypeFilter,
  );
  const beside = pressable(group('Beside', everywhere()), handler(page, 'hideTypeFilter'), {});
  beside.key = 'Escape';
  const Node_TypeFilter_Drop = group('KindList', { ...everywhere(), active: false }, beside, box);
  return { Node_TypeFilter, Node_TypeFilter_Drop, ChosenType: chosen.node };
}
