import { handler, type Node, type Part, Prefab, script } from '#engine';
import { color, glyph, group, lang, list, panel, popUp, pressable, row, text } from '#kit';
import { UIPath } from '#src/Game/client/global/enum/game/Const';
import { VIPDetail } from '#src/Game/client/logic/ui/VIP/VIPDetail';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { type Column, columns } from './columns';
import { standing } from './standing';
import item from './VIPDetailItem.prefab';

const LIST_X = -13;
const HEADS_Y = 172;

export default () => {
  const ui = new VIPDetail();
  const { LevelText, add } = standing(handler(ui, 'onRechargeClicked'));
  const levels = list({ x: LIST_X, y: -75, width: 1118, height: 434 });
  const explained = (column: Column, caption: string): Node => {
    const sign = glyph('help', 24, { color: color.teal });
    return pressable(head(column, caption, sign), handler(ui, 'onTipsClicked', column)).node;
  };
  const heads = [
    head('Level', 'VIP_LEVEL'),
    head('Exp', 'VIP_EXP'),
    explained('BonusReward', 'VIP_BONUS_REWARD'),
    explained('BonusRelease', 'VIP_BONUS_RELEASE'),
    explained('MinWithdraw', 'VIP_MIN_WITHDRAW'),
    head('WithdrawTimes', 'VIP_WITHDRAW_TIMES'),
  ];
  const box = panel(
    'list',
    { title: lang('VIP_TITLE_PRIVILEGE'), close: handler(ui, 'onCloseBtnClicked') },
    LevelText,
    add,
    group('Heads', { x: LIST_X, y: HEADS_Y }, ...heads),
    levels,
  );
  const rows = levels.node.attach(ListView, { DefaultItem: new Prefab(UIPath.VIPDetailItem, item) });
  return script(popUp('VIPDetail', {}, box), ui, { LevelText, ListView: rows });
};

function head(column: Column, caption: string, ...signs: readonly Part[]): Node {
  const { x, width } = columns[column];
  const label = text('caption', lang(caption), { maxWidth: width - 32 * signs.length });
  return group(column, { x, width, height: 52 }, row({ gap: 8 }, label, ...signs));
}
