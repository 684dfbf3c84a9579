import { handler, Prefab, script } from '#engine';
import {
  button,
  color,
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
  picture,
  popUp,
  row,
  rowLooks,
  text,
} from '#kit';
import { TotalResult } from '#src/Game/client/logic/ui/TotalResult/TotalResult';
import { TotalResultItem } from '#src/Game/client/logic/ui/TotalResult/TotalResultItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { cup, petals } from '../../../prefab_composite/ludo/parts/victory';
import { resultColors, resultMoney } from './resultMoney';

const WIDTH = 1128;
const ROW = 60;
const columns = {
  name: { x: -450, width: 300 },
  score: { x: 150, width: 220 },
  prize: { x: 400, width: 280 },
} as const;

export default () => {
  const ui = new TotalResult();
  const { name, score, prize } = columns;
  const y = -58;
  const rows = list({ width: WIDTH, height: 404, y: -280, gap: 8 });
  // stands on the panel's edge, which moves with the number of rows
  const trophy = Object.assign(cup(), { y: 74 });
  const Cup = group('CupPlace', { anchorY: 0, width: 460, height: 240, clip: 'box' }, trophy);
  const Petals = petals();
  const box = panel(
    'list',
    { height: 580, y: 222, fits: rows, title: lang('END_RE'), close: handler(ui, 'onCloseBtnClicked') },
    Cup,
    listHead(lang('END_UN'), { ...name, y, align: 'left' }),
    listHead(lang('TOTAL_RESULT_TOTAL_SCORE'), { ...score, y }),
    listHead(lang('TOTAL_RESULT_PRIZE'), { ...prize, y }),
    rows,
    row(
      { bottom: 54, gap: 30 },
      button('blue', lang('TOTAL_RESULT_LOBBY'), { width: 220, taps: handler(ui, 'onCloseBtnClicked') }),
      button('gold', lang('TOTAL_RESULT_CONTINUE'), {
        width: 220,
        taps: handler(ui, 'onContinueBtnClicked'),
      }),
    ),
  );
  return script(popUp('TotalResult', {}, Petals, box), ui, {
    Cup,
    Petals,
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
  for (const amount of [OtherMoney, money.Cash, money.Gold]) Object.assign(amount, { size: 30, weight: 800 });
  const crown = picture('props/crown', { x: -112, width: 44, height: 44 });
  const winner = text('row', lang('END_WINNER'), { x: -80, align: 'left', weight: 800, color: color.money });
  const Winner = group('Winner', {}, crown, winner);
  const back = listRow(
    'plain',
    { width: WIDTH, height: ROW },
    group('HeadPlace', { x: -508, scale: 0.48 }, Head, headFrame(103)),
    UserName,
    Winner,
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
      Winner,
      TotalScore,
      OtherMoney,
    }),
  );
}
