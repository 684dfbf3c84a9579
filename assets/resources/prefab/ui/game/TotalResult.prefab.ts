import { handler, Prefab, script } from '#engine';
import {
  button,
  column,
  frame,
  group,
  head,
  headFrame,
  lang,
  list,
  listHead,
  listRow,
  panel,
  popUp,
  row,
  rowLooks,
  text,
} from '#kit';
import { TotalResult } from '#src/Game/client/logic/ui/TotalResult/TotalResult';
import { TotalResultItem } from '#src/Game/client/logic/ui/TotalResult/TotalResultItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { resultColors, resultMoney } from './resultMoney';

const WIDTH = 1128;
const columns = {
  name: { x: -450, width: 420 },
  score: { x: 120, width: 220 },
  prize: { x: 400, width: 280 },
} as const;

export default () => {
  const ui = new TotalResult();
  const { name, score, prize } = columns;
  const y = -80;
  const rows = list({ width: WIDTH, height: 440, y: -322, gap: 4 });
  const box = panel(
    'list',
    { fits: rows, title: lang('TOTAL_RESULT_TOTAL_RESULT'), close: handler(ui, 'onCloseBtnClicked') },
    listHead(lang('END_UN'), { ...name, y, align: 'left' }),
    listHead(lang('TOTAL_RESULT_TOTAL_SCORE'), { ...score, y }),
    listHead(lang('TOTAL_RESULT_PRIZE'), { ...prize, y }),
    rows,
    row(
      { bottom: 62, gap: 30 },
      button('blue', lang('TOTAL_RESULT_LOBBY'), { width: 220, taps: handler(ui, 'onCloseBtnClicked') }),
      button('gold', lang('TOTAL_RESULT_CONTINUE'), {
        width: 220,
        taps: handler(ui, 'onContinueBtnClicked'),
      }),
    ),
  );
  return script(popUp('TotalResult', {}, box), ui, {
    ListView: rows.node.attach(ListView, { DefaultItem: new Prefab('TotalResultItem', item) }),
  });
};

function item() {
  const { name, score, prize } = columns;
  const Head = head(103);
  const UserName = text('row', '', { ...name, align: 'left', lines: 1 });
  const TotalScore = text('number', '', { ...score, lines: 1 });
  const OtherMoney = text('number', '', { width: prize.width, lines: 1 });
  const money = resultMoney(prize.width - 31);
  const back = listRow(
    'plain',
    { width: WIDTH, height: 69 },
    group('HeadPlace', { x: -508, scale: 0.52 }, Head, headFrame(103)),
    UserName,
    TotalScore,
    column({ x: prize.x, gap: -4 }, OtherMoney, money.CashNode, money.GoldNode, money.BonusNode),
  );
  return asRow(
    script(back, TotalResultItem, {
      Back: back,
      Labels: [UserName, TotalScore, OtherMoney, money.Cash, money.Gold],
      Back_Frames: [frame(rowLooks.picked), frame(rowLooks.plain)],
      ...resultColors,
      ...money,
      Head,
      UserName,
      TotalScore,
      OtherMoney,
    }),
  );
}
