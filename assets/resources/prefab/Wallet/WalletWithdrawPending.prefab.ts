import { handler, script } from '#engine';
import { button, color, lang, panel, picture, popUp, row, space, text } from '#kit';
import { WalletWithdrawPending } from '#src/Game/client/logic/Wallet/WalletWithdrawPending';
import { factLine, factLines } from './factLine';

const WIDTH = 672;

export default () => {
  const page = new WalletWithdrawPending();
  const amount = text('money', '', {
    x: -154,
    y: -19,
    width: 360,
    lines: 1,
    align: 'left',
    size: 54,
    weight: 800,
  });
  const line = (caption: string) => factLine(lang(caption), WIDTH);
  const [id, account, time] = [line('TS_TI'), line('WITHDRAW_ACCOUNT'), line('PEN_WT')];
  const box = panel(
    'own',
    { y: -7, width: 760, height: 545, title: lang('PEN_P'), close: handler(page, 'onCloseClicked') },
    picture(
      'ui/well',
      { y: 143, width: 692, height: 145 },
      picture('white/glow', { x: -244, width: 220, height: 220, color: color.gold, opacity: 50 }),
      picture('withdraw/bank', { x: -244, width: 122, height: 122 }),
      text('label', lang('TS_AMOUNT'), {
        x: -154,
        y: 33,
        width: 300,
        lines: 1,
        align: 'left',
        color: color.soft,
      }),
      amount,
      picture('records/wait-check', { x: 268, width: 68, height: 68 }),
    ),
    factLines(-13, [id, account, time]),
    text('label', lang('PEN_AM'), { y: -123, width: WIDTH, lines: 1, color: color.soft }),
    row(
      { y: -199, gap: space.buttons },
      button('blue', lang('WB_WITH'), { width: 300, height: 72, taps: handler(page, 'onWithdrawClicked') }),
      button('gold', lang('GENGXIN_QUEDING'), {
        width: 300,
        height: 72,
        taps: handler(page, 'onCloseClicked'),
      }),
    ),
  );
  return script(popUp('WalletWithdrawPending', {}, box), page, {
    TransactionId: id.value,
    Amount: amount,
    Account: account.value,
    Time: time.value,
  });
};
