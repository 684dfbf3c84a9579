import { handler, script } from '#engine';
import { button, divider, lang, picture, text, valueLine } from '#kit';
import type { WalletWithdraw } from '#src/Game/client/logic/Wallet/WalletWithdraw';
import { WithdrawBooks } from '#src/Game/client/logic/Wallet/WithdrawBooks';
import { goldRate } from '../goldRate';

const WIDTH = 324;
const [BOARD_WIDTH, BOARD_HEIGHT] = [372, 538];

/** The player's balance, what of it may be withdrawn, and how that amount comes about. */
export function withdrawBooks(screen: WalletWithdraw): WithdrawBooks {
  const total = line('BA_TB', 237);
  const remaining = text('money', '–', { y: -18, width: 320, lines: 1, size: 50, weight: 800 });
  const plate = picture(
    'withdraw/balance',
    { y: 152, width: 348, height: 118 },
    text('label', lang('WITHDRAW_BALANCE'), { y: 33, width: 320, lines: 1 }),
    remaining,
  );
  const bets = line('WITHDRAW_BETS', 57);
  const rewards = line('WITHDRAW_REWARDS', 3);
  const amount = line('WITHDRAW_AMOUNT', -51);
  const withdrawn = line('WITHDRAW_TOTAL', -105);
  const retry = retryLayer(screen);
  const board = picture(
    'ui/well',
    { name: 'Books', x: -386, y: -21, width: BOARD_WIDTH, height: BOARD_HEIGHT },
    total.row,
    plate,
    ...[bets, rewards, amount, withdrawn].flatMap(({ row }, i) => [
      row,
      divider({ y: 30 - 54 * i, width: WIDTH }),
    ]),
    text('caption', lang('WITHDRAW_MORE'), {
      x: -WIDTH / 2,
      y: -196,
      width: WIDTH,
      lines: 3,
      align: 'left',
      size: 20,
    }),
    text('caption', goldRate() ?? '', { x: -WIDTH / 2, y: -242, align: 'left' }),
    retry,
  );
  return script(board, WithdrawBooks, {
    lab_money: total.value,
    RemainingWithdrawAmountLabel: remaining,
    TotalBetLabel: bets.value,
    TotaRewardAmountLabel: rewards.value,
    WithdrawAmountLabel: amount.value,
    TotaWithdrawalAmountLabel: withdrawn.value,
    ReAgainLayer: retry.node,
  });
}

const line = (caption: string, y: number) =>
  valueLine(lang(caption), { y, width: WIDTH, room: 116, size: 21 });

const retryLayer = (screen: WalletWithdraw) =>
  picture(
    'ui/panel-plain',
    { name: 'ReAgainLayer', width: BOARD_WIDTH, height: BOARD_HEIGHT, active: false },
    picture('withdraw/bank', { y: 110, gray: true }),
    text('body', lang('WITHDRAW_RETRY'), { width: WIDTH }),
    button('teal', lang('WITHDRAW_REFRESH'), {
      glyph: 'refresh',
      y: -110,
      width: 220,
      taps: handler(screen, 'onRefreshClicked'),
    }),
  );
