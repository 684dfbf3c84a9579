import { Button, handler, type Part, Prefab, SkeletonPlayer, script, type Timelines } from '#engine';
import {
  button,
  closeButton,
  color,
  everywhere,
  group,
  lang,
  panel,
  picture,
  popUp,
  row,
  shine,
  text,
  titleBar,
} from '#kit';
import { SeasonDraws } from '#src/Game/client/logic/ui/TurntableActivity/SeasonDraws';
import { TurntableActivity } from '#src/Game/client/logic/ui/TurntableActivity/TurntableActivity';
import { offerPanel } from '../../active/offerPanel';
import { taskBoard, winnerBoard } from './boards';
import { choice, counter } from './middle';
import { ring } from './ring';
import { sky } from './sky';

export default () => {
  const ui = new TurntableActivity();
  const draws = new SeasonDraws();
  const { wheel, lightFrames } = ring();
  const { tasks, lab_all, haveNum, Tasks } = taskBoard(ui);
  const { Winners } = winnerBoard();
  const [Jackpot, Choice] = [counter(), choice(ui, draws)];
  const won = results(draws);
  const tips = explanation(ui);
  const page = popUp(
    'TurntableActivity',
    { clear: true },
    ...sky(),
    wheel,
    Jackpot,
    Choice,
    tasks,
    Winners,
    titleBar(lang('SEASON_TITLE'), { y: 320, maxWidth: 480 }),
    closeButton(handler(ui, 'onCloseClick'), { right: 24, top: 18 }),
    tips.node_tips,
    won.node_result,
  );
  const Draws = script(page, draws, { lab_all, Choice, Arrows: wheel, ...won });
  return script(page, ui, {
    Jackpot,
    Winners,
    Draws,
    Tasks,
    haveNum,
    ...tips,
    liangkuan: lightFrames,
    activityEnd: new Prefab('TurntableActivityClose', () => end(ui)),
  });
};

// ---- what was won

const opening: Timelines = {
  open: { length: 0.4, tracks: { Panel: { scale: { 0: 0, 0.4: [1, 'backOut'] } } } },
};

function results(draws: SeasonDraws) {
  const ResultCards = row({ y: 43, gap: 16, height: 294 });
  const box = offerPanel(
    'blue',
    { width: 760, height: 520, y: -6, title: lang('SEASON_WON'), rays: { x: 0, y: 43 } },
    picture('white/glow', { y: 43, width: 660, height: 420, color: color.gold, opacity: 120 }),
    ResultCards,
    button('gold', lang('REWARD_COLLECT'), {
      y: -182,
      width: 300,
      height: 76,
      taps: handler(draws, 'onReceiveReardClick'),
    }),
  );
  const node_result = Object.assign(popUp('node_result', {}, box), { active: false });
  return {
    node_result,
    ResultPanel: node_result.attach(SkeletonPlayer, { animations: opening }),
    ResultCards,
    Templates: group('templates', { active: false }, ...cards.map(card)),
  };
}

const cards = [
  { name: '100', path: 'prizes/notes', width: 182 },
  { name: '10', path: 'prizes/coins', width: 150 },
  { name: '2', path: 'chip/rupee', width: 112 },
  { name: 'bonus', path: 'props/bag', width: 166 },
] as const;

function card({ name, path, width }: (typeof cards)[number]): Part {
  const show = picture(path, { y: 18 });
  show.node.scale = width / show.node.width;
  const amount = text('big', '', { y: -101, size: 48, maxWidth: 190 });
  amount.gradient = shine.gold;
  return picture(`season/prize-${name}`, { name }, show, amount);
}

// ---- explanations

function explanation(ui: TurntableActivity) {
  const lab_tips = text('label', '', { width: 390, size: 20 });
  const board = picture('ui/panel-plain', { x: -92, width: 430, height: 190 }, lab_tips);
  const node_tips = group('node_tips', { ...everywhere(), active: false }, board);
  node_tips.attach(Button, { clicks: [handler(ui, 'onHideTips')], isNotPlaySound: true, key: 'Escape' });
  return { node_tips, lab_tips, TipsBoard: board.node };
}

const end = (ui: TurntableActivity) =>
  popUp(
    'TurntableActivityClose',
    {},
    panel(
      'alert',
      { title: lang('PROMPT_NOTICE') },
      text('body', lang('SEASON_OVER'), { y: 30, width: 402 }),
      button('gold', lang('SEASON_OK'), { y: -93, taps: handler(ui, 'onCloseClick') }),
    ),
  );
