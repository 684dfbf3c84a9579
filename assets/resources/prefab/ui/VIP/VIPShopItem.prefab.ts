import { handler, type Label, script } from '#engine';
import { button, color, column, glyph, labelOf, lang, listRow, picture, pill, row, text } from '#kit';
import { VIPShopItem } from '#src/Game/client/logic/ui/VIP/VIPShopItem';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';

const END = 536;
const BUTTON = { width: 220, height: 76 };

export default () => {
  const ui = new VIPShopItem();
  const Picture = picture('vip/gift1', { x: -484, y: 10 });
  const Level = text('number', '', { color: color.money });
  const level = row({ x: -484, y: -50, gap: 6, height: 40 }, text('label', 'VIP'), Level);
  const Rewards = [reward(), reward(), reward()] as const;
  const withdraw = button('teal', '', {
    ...BUTTON,
    below: lang('WB_WIN'),
    taps: handler(ui, 'onWithdrawClicked'),
  });
  const deposit = button('gold', '', {
    ...BUTTON,
    below: lang('WALLET_DEPOSIT'),
    taps: handler(ui, 'onDepositClicked'),
  });
  const Or = text('label', lang('VIP_OR'), { color: color.soft }).node;
  const LockText = text('label', '', { maxWidth: 200 });
  const Lock = row({ gap: 8, height: 62 }, glyph('lock', 26, { color: color.gold }), LockText);
  const Bought = row(
    { gap: 10, height: 62 },
    picture('ui/check-on', { width: 38, height: 38 }),
    text('row', lang('VIP_BOUGHT'), { maxWidth: 180 }),
  );
  const OneTime = pill('red', lang('VIP_ONCE'), { x: -516, y: 58, maxWidth: 110 }).node;
  const ways = row({ x: END, anchorX: 1, gap: 14, height: 62 }, Lock, withdraw, Or, deposit, Bought);
  const lines = column({ x: -404, anchorX: 0, gap: 4 }, ...Rewards);
  const back = listRow('plain', { width: 1118, height: 148 }, Picture, level, lines, ways, OneTime);
  return asRow(
    script(back.node, ui, {
      Level,
      Picture,
      Rewards,
      WithdrawButton: withdraw,
      WithdrawPrice: labelOf(withdraw),
      DepositButton: deposit,
      DepositPrice: labelOf(deposit),
      Or,
      OneTime,
      Lock,
      LockText,
      Bought,
      Pictures: ['vip/gift1', 'vip/gift2', 'vip/gift3', 'vip/gift4'],
    }),
  );
};

const reward = (): Label => text('row', '', { width: 320, lines: 1, align: 'left', color: color.money });
