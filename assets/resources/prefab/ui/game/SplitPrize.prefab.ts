import { handler, Prefab, script } from '#engine';
import { button, color, group, lang, list, listHead, listRow, panel, popUp, row, text } from '#kit';
import { SplitPrize } from '#src/Game/client/logic/ui/SplitPrize/SplitPrize';
import { SplitPrizeItem } from '#src/Game/client/logic/ui/SplitPrize/SplitPrizeItem';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import { windowTitle } from './windowTitle';

const WIDTH = 1128;
const columns = {
  name: { x: -430, width: 240 },
  score: { x: -220, width: 150 },
  drops: { x: -20, width: 200 },
  amount: { x: 200, width: 210 },
  accepted: { x: 430, width: 210 },
} as const;

export default () => {
  const ui = new SplitPrize();
  const { bar: title, about, labels } = windowTitle(lang('GAME_BUTTON_SPLITE'), -52);
  const { name, score, drops, amount, accepted } = columns;
  const y = -84;
  const rows = list({ width: WIDTH, height: 360, y: -290, gap: 8 });
  const CountDown = text('label', '', {
    x: -564,
    bottom: 34,
    width: 690,
    lines: 1,
    align: 'left',
    color: color.mute,
  });
  const AnswerNode = group(
    'Answer',
    { bottom: 70 },
    text('body', lang('SPLIT_PRIZE_TIPS1'), { x: -564, y: 20, width: 690, lines: 1, align: 'left' }),
    row(
      { x: 361, gap: 30 },
      button('blue', lang('TABLE_BTN_NO'), { taps: handler(ui, 'onNoClicked') }),
      button('gold', lang('TABLE_BTN_YES'), { taps: handler(ui, 'onYesClicked') }),
    ),
  );
  const box = panel(
    'list',
    { height: 592, fits: rows, title, close: handler(ui, 'onCloseBtnClicked') },
    about,
    listHead(lang('END_UN'), { ...name, y }),
    listHead(lang('HELP_SCORE'), { ...score, y }),
    listHead(lang('SPLIT_PRIZE_DROPS_REMAINING'), { ...drops, y }),
    listHead(lang('TF_AMOUNT'), { ...amount, y }),
    listHead(lang('SPLIT_PRIZE_ACCEPTED'), { ...accepted, y }),
    rows,
    CountDown,
    AnswerNode,
  );
  return script(popUp('SplitPrize', {}, box), ui, {
    ...labels,
    ListView: rows.node.attach(ListView, { DefaultItem: new Prefab('SplitPrizeItem', item) }),
    CountDown,
    AnswerNode,
  });
};

function item() {
  const { name, score, drops, amount, accepted } = columns;
  const labels = {
    UserName: text('row', '', { ...name, lines: 1 }),
    Score: text('row', '', { ...score, lines: 1 }),
    Drops: text('row', '', { ...drops, lines: 1 }),
    Amount: text('money', '', { ...amount, lines: 1 }),
    Accepted: text('row', lang('SPLIT_PRIZE_STATE2'), { ...accepted, lines: 1 }),
  };
  const back = listRow('plain', { width: WIDTH, height: 56 }, ...Object.values(labels));
  return asRow(script(back, SplitPrizeItem, labels));
}
