import { handler, type Node, type Part, script } from '#engine';
import {
  button,
  color,
  type FieldOptions,
  field,
  group,
  lang,
  picture,
  roundButton,
  type Text,
  text,
} from '#kit';
import { type NumericFieldOptions, numericField } from '#src/Game/client/component/numericField';
import { WithdrawBank } from '#src/Game/client/logic/Wallet/WithdrawBank';

const BOARD = { x: 198, y: -21, width: 748, height: 538 };

/** The bank account, or the way to one: beside the amounts, or in their place. */
export function withdrawBank(amounts: Node): WithdrawBank {
  const bank = new WithdrawBank();
  const number = text('row', '', { x: -242, y: -2, width: 420, lines: 1, align: 'left', weight: 700 });
  const name = text('label', '', { x: -242, y: -32, width: 420, lines: 1, align: 'left', color: color.soft });
  const bound = picture(
    'ui/row-0',
    { name: 'Bank', x: 198, y: -70, width: 748, height: 112, active: false },
    picture('withdraw/bank', { x: -308, width: 100, height: 100 }),
    text('caption', lang('WB_WTAN'), { x: -242, y: 28, width: 420, lines: 1, align: 'left' }),
    number,
    name,
    button('blue', lang('WITHDRAW_CHANGE'), {
      x: 282,
      width: 136,
      height: 54,
      taps: handler(bank, 'onChangeAccountClicked'),
    }),
  );

  const add = button('gold', lang('WITHDRAW_ADD_CARD'), {
    name: 'AccountAdd',
    glyph: 'plus',
    y: -140,
    width: 300,
    height: 76,
    taps: handler(bank, 'onAddBankClicked'),
  });
  const none = picture(
    'ui/well',
    { name: 'WithdrawNotBind', ...BOARD, active: false },
    picture('withdraw/bank', { y: 90, scale: 1.5 }),
    text('row', lang('WITHDRAW_NO_BANK'), { y: -40, width: 640, lines: 1 }),
    add,
  );
  const form = bankForm(bank);
  return script(group('Account', {}, bound, none, form.board), bank, {
    AccountAdd: add.node,
    Bank: bound.node,
    BankNumber: number,
    BankName: name,
    InputBank: form.board,
    BackButton: form.back,
    NameInput: form.holder,
    AccountInput: form.number,
    RetyoeInput: form.again,
    IFSCInput: form.ifsc,
    WithdrawNotBind: none.node,
    Amounts: amounts,
  });
}

function bankForm(bank: WithdrawBank) {
  const typed = (at: FieldOptions) => field('', { height: 64, maxLength: 60, ...at });
  const digits = (at: NumericFieldOptions) =>
    numericField('', { width: 340, height: 64, maxLength: 18, passesTap: true, ...at });
  const holder = typed({ x: -180, y: 58, width: 340 });
  const ifsc = typed({ x: 146, y: 58, width: 272, maxLength: 11, ended: handler(bank, 'onIFSCInputEnd') });
  const number = digits({ x: -180, y: -66, ended: handler(bank, 'onAccountInputEnd') });
  const again = digits({ x: 180, y: -66, leftSide: true, ended: handler(bank, 'onRetypeInputEnd') });
  const back = roundButton('blue', 'back', {
    x: 324,
    y: 222,
    active: false,
    taps: handler(bank, 'onBackClicked'),
    key: 'Escape',
  });
  const board = picture(
    'ui/well',
    { name: 'InputBank', ...BOARD, active: false },
    picture('withdraw/bank', { x: -302, y: 194, width: 106, height: 106 }),
    text('number', lang('WB_WTAN'), { x: -236, y: 210, width: 500, lines: 1, align: 'left' }),
    text('label', lang('WITHDRAW_NO_BANK'), {
      x: -236,
      y: 174,
      width: 500,
      lines: 1,
      align: 'left',
      color: color.soft,
    }),
    caption(lang('BAN_AHN'), -346, 108),
    caption(lang('BAN_IC'), 14, 108),
    caption(lang('BAN_AN'), -346, -16),
    caption(lang('BAN_RAN'), 14, -16),
    holder,
    ifsc,
    roundButton('blue', 'info', { x: 324, y: 58, width: 52, taps: handler(bank, 'onIFSCButtonClicked') }),
    number,
    again,
    button('gold', lang('WITHDRAW_CONFIRM'), {
      y: -201,
      width: 360,
      height: 76,
      taps: handler(bank, 'onConfirmClicked'),
    }),
    back,
  );
  return { board: board.node, back: back.node, holder, ifsc, number, again };
}

const caption = (content: Text, x: number, y: number): Part =>
  text('label', content, { x, y, width: 330, lines: 1, align: 'left', size: 20 });
