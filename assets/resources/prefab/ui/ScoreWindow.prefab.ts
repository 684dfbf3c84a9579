import { handler, Prefab, script } from '#engine';
import {
  button,
  closeButton,
  color,
  column,
  frame,
  glyph,
  group,
  lang,
  list,
  listHead,
  panel,
  picture,
  pill,
  popUp,
  roundButton,
  row,
  text,
} from '#kit';
import { ScoreItem } from '#src/Game/client/component/ScoreItem';
import { ScoreWindow } from '#src/Game/client/component/ScoreWindow';
import { CARD_WIDTH, UIPath } from '#src/Game/client/global/enum/game/Const';
import { ListView } from '#src/Game/fromework/component/listView/ListView';
import { asRow } from '#src/Game/fromework/component/listView/ListViewItem';
import card from '../component/Card.prefab';
import bar from '../component/Group.prefab';
import { resultColors, resultMoney } from './game/resultMoney';
import { roundWin } from './game/roundWin';
import { windowTitle } from './game/windowTitle';

const WIDTH = 1192;
const ROW = 104;
/** The middles of the columns, and their widths; the cards begin at their left edge. */
const columns = {
  name: { x: -512, width: 150 },
  result: { x: -370, width: 124 },
  cards: { x: -300, width: 644 },
  game: { x: 398, width: 92 },
  total: { x: 518, width: 140 },
} as const;

export default () => {
  const ui = new ScoreWindow();
  const { bar: title, about, labels } = windowTitle(lang('RUMMY_SCORES'), -50);
  const rows = list({ width: WIDTH, height: 532, y: -334, gap: 2 });
  const SwitchNode = text('button', lang('ZH_SWITCH'), { width: 170, lines: 1, size: 23 });
  const SwitchLabel = text('button', '', { width: 190, lines: 1, size: 23, active: false });
  const leave = button('red', lang('MENU_LT'), { ...size, taps: handler(ui, 'onLeaveBtnClicked') });
  const change = button('blue', '', { ...size, taps: handler(ui, 'onSwitchBtnClicked') });
  for (const label of [SwitchNode, SwitchLabel]) change.node.add(label.node);
  const split = button('teal', lang('GAME_BUTTON_SPLITE'), {
    ...size,
    taps: handler(ui, 'onSplitBtnClicked'),
  });
  const ready = button('gold', lang('TABLE_READY'), { ...size, taps: handler(ui, 'onReadyBtnClicked') });
  const countDown = pill('tip', '', { left: 0, bottom: -64, anchorX: 0, maxWidth: 560 });
  const box = panel(
    'own',
    {
      y: 267,
      width: 1232,
      height: 604,
      plain: true,
      fits: rows,
      title,
      close: closeButton(handler(ui, 'onCloseBtnClicked')),
    },
    about,
    ...heads(),
    rows,
    countDown,
    row({ right: 0, bottom: -36 }, leave, change, split, ready),
  );
  const note = pill('tip', 'Cingrats!This is the best possible declaration', { active: false });
  // as high as everything that hangs on it, so that all of it slides out of sight
  const Panel = group('Panel', { width: 1232, height: 820 }, box, note);
  const Win = roundWin();
  return script(popUp('ScoreWindow', {}, Panel, Win), ui, {
    Panel,
    Win,
    ...labels,
    ListView: rows.node.attach(ListView, { DefaultItem: new Prefab('ScoreItem', item) }),
    CountDown: countDown.label,
    SwitchButton: change.node,
    SwitchNode: SwitchNode.node,
    SwitchLabel,
    LevelButton: leave.node,
    SplitButton: split.node,
    ReadyButton: ready.node,
    PrefectTips: note.node,
  });
};

const size = { width: 212, height: 54 } as const;

function heads() {
  const { name, result, cards, game, total } = columns;
  const y = -51;
  return [
    listHead(lang('END_UN'), { ...name, y }),
    listHead(lang('END_RE'), { ...result, y }),
    listHead(lang('END_CAR'), { ...cards, y, align: 'left' }),
    listHead(lang('END_GS'), { ...game, y }),
    listHead(lang('END_TS'), { ...total, y }),
  ];
}

function item() {
  const ui = new ScoreItem();
  const { name, result, cards, game, total } = columns;
  const UserName = text('label', '', { ...name, lines: 2, weight: 700 });
  const ready = picture('ui/round-teal', { x: -580, y: 34, width: 26, height: 26 }, glyph('check', 18));
  const crown = picture('props/crown', { y: 14, width: 52, height: 52 });
  const winner = text('label', lang('END_WINNER'), {
    y: -26,
    width: result.width,
    lines: 1,
    color: color.money,
  });
  const Winner = group('Winner', { x: result.x }, crown, winner);
  const WinnerLab = text('label', '', { ...result, lines: 1 });
  const CardParent = group('Cards', { x: cards.x });
  const Waiting = text('label', '', { ...cards, align: 'left', lines: 1 });
  const GameScore = text('number', '', { ...game, lines: 1 });
  const HalfBtn = roundButton('blue', 'info', {
    x: game.x + 36,
    y: 30,
    width: 28,
    taps: handler(ui, 'onHalfBtnClicked'),
  });
  const TipsBtn = roundButton('blue', 'bulb', {
    x: game.x - 44,
    width: 36,
    taps: handler(ui, 'onTipsBtnClicked'),
  });

  const money = resultMoney(total.width - 31);
  const TotalScore = text('number', '', { width: total.width, lines: 1 });
  const VIP = text('label', '', { size: 18, maxWidth: 80, color: color.win });
  const VipNode = row({ gap: 5, height: 24 }, text('caption', 'VIP'), VIP);
  const back = picture(
    'ui/score',
    { name: 'ScoreItem', width: WIDTH, height: ROW },
    UserName,
    ready,
    Winner,
    WinnerLab,
    CardParent,
    Waiting,
    GameScore,
    HalfBtn,
    TipsBtn,
    column({ x: total.x, gap: 0 }, TotalScore, money.CashNode, money.GoldNode, money.BonusNode, VipNode),
  );
  return asRow(
    script(back, ui, {
      Back: back,
      Labels: [UserName, WinnerLab, GameScore, TotalScore, Waiting],
      Back_Frames: [frame('ui/score-own'), frame('ui/score')],
      ...resultColors,
      ...money,
      Prefab_Card: new Prefab(UIPath.Card, () => card(CARD_WIDTH)),
      Prefab_Group: new Prefab('prefab/component/Group', bar),
      UserName,
      Winner,
      WinnerLab,
      GameScore,
      TotalScore,
      VipNode,
      VIP,
      ReadyIcon: ready.node,
      TipsBtn: TipsBtn.node,
      HalfBtn: HalfBtn.node,
      Waiting,
      CardParent,
    }),
  );
}
