import { type Label, script } from '#engine';
import { color, listRow, picture, rowLooks, text } from '#kit';
import { VIPDetailItem } from '#src/Game/client/logic/ui/VIP/VIPDetailItem';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { type Column, columns } from './columns';

const cell = (column: Column): Label => text('amount', '', { ...columns[column], lines: 1 });

export default () => {
  const star = { x: columns.Level.x - 30, width: 42, height: 44 };
  const NoVip = picture('vip/star-off', star).node;
  const Vip = picture('vip/star', star).node;
  const Level = text('number', '', { x: columns.Level.x, align: 'left', color: color.money });
  const cells = {
    Exp: cell('Exp'),
    BonusReward: cell('BonusReward'),
    BonusRelease: cell('BonusRelease'),
    MinWithdraw: cell('MinWithdraw'),
    WithdrawTimes: cell('WithdrawTimes'),
  };
  const Back = listRow('plain', { width: 1118, height: 66 }, NoVip, Vip, Level, ...Object.values(cells));
  const { plain, other, picked } = rowLooks;
  const Backs = [plain, other, picked] as const;
  return asRow(script(Back.node, new VIPDetailItem(), { Back, Backs, NoVip, Vip, Level, ...cells }));
};
